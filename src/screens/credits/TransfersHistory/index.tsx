import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { payoutsList } from '@/state/credits/payoutsList';
import { TransfersHistoryList } from './TransfersHistoryList';

const { selectors, creators } = payoutsList;

/** A creator's past payouts. */
export default function TransfersHistory() {
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const limit = useAppSelector(selectors.selectLimit);
  const nextPage = useAppSelector(selectors.selectNextPage);
  const isLast = useAppSelector(selectors.selectIsLast);
  const isLoading = useAppSelector(selectors.selectPositiveLoading) !== false;
  useMountEffect(() => fetch({ data: { limit, page: 1 } }));
  return (
    <TransfersHistoryList
      data={useAppSelector(selectors.selectData)}
      isLoading={isLoading}
      bottomInset={useLayout().bottomInset}
      onEndReached={
        isLoading || isLast ? undefined : () => fetchMore({ data: { limit, page: nextPage } })
      }
    />
  );
}
