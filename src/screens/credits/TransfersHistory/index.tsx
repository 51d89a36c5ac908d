import { View } from 'react-native';
import type { PayoutRecord } from '@/api/records/credits';
import { useLayout } from '@/hooks/core/layout';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { payoutsList } from '@/state/credits/payoutsList';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Divider } from '@/ui/Divider/Divider';
import { List, type ListEntry } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { Info } from '@/ui/Text/Text';
import { indexKeyExtractor } from '@/utils/lists';
import { page } from '../looks';
import { TransferRow } from './TransferRow';

const renderRow = ({ item }: ListEntry<PayoutRecord>) => <TransferRow payout={item} />;

const Separator = () => <Divider style={useStyles().separator} />;

const TransfersHistoryEmpty = () => (
  <View style={useStyles().empty}>
    <Info>{t('payout.empty')}</Info>
  </View>
);

const { selectors, creators } = payoutsList;

/** A creator's past payouts. */
export default function TransfersHistory() {
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const limit = useAppSelector(selectors.selectLimit);
  const nextPage = useAppSelector(selectors.selectNextPage);
  const isLast = useAppSelector(selectors.selectIsLast);
  const hasFailed = useAppSelector(selectors.selectHasFailedToLoad);
  const isLoading = useAppSelector(selectors.selectPositiveLoading) !== false || hasFailed;
  useLoad(() => fetch({ data: { limit, page: 1 } }), [], hasFailed);
  return (
    <View style={useStyles().page}>
      <ScreenHeader title={t('transfersHistory.history')} headerLeft={BackButton}>
        <List
          testID="transfers"
          data={useAppSelector(selectors.selectData)}
          renderItem={renderRow}
          keyExtractor={indexKeyExtractor}
          isLoading={isLoading}
          onEndReached={
            isLoading || isLast ? undefined : () => fetchMore({ data: { limit, page: nextPage } })
          }
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={TransfersHistoryEmpty}
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: useLayout().bottomInset }}
        />
      </ScreenHeader>
    </View>
  );
}

const useStyles = createStyles({
  page,
  separator: { backgroundColor: setTheme(COLORS.lightGray, COLORS.grey22) },
  empty: { flex: 1, justifyContent: 'center', paddingTop: 32 },
});
