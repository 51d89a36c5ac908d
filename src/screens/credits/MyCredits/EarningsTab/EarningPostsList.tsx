import { useLayout } from '@/hooks/core/layout';
import { useOnFocus } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { postsSeen } from '@/state/credits/postsSeen';
import { EarningPostsGrid } from './EarningPostsGrid';
import { useSelectedPostsList } from './EarningPostsSortSwitch';
import { useIsAwaited } from './useIsAwaited';

const {
  selectItems,
  selectUnfetched,
  selectLoading,
  selectMoreLoading,
  selectHasNextPage,
  selectPagination,
} = postsSeen.selectors;

/** Fetches and pages the posts of the chosen order. */
export function EarningPostsList() {
  const sort = useSelectedPostsList();
  const getState = useGetState();
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  const [fetch, fetchMore] = useActions([postsSeen.creators.fetch, postsSeen.creators.fetchMore]);
  const canAsk = () => isCreator && !selectLoading(getState(), sort);

  useOnFocus(() => {
    if (canAsk()) {
      fetch({ data: { sort } });
    }
  }, [sort, isCreator]);

  return (
    <EarningPostsGrid
      data={useSelectorFor(selectItems, sort)}
      isUnfetched={useIsAwaited(state => selectUnfetched(state, sort))}
      isLoadingMore={useAppSelector(state => !!selectMoreLoading(state, sort))}
      bottomInset={useLayout().bottomInset}
      onEndReached={() => {
        if (canAsk() && selectHasNextPage(getState(), sort)) {
          fetchMore({ data: selectPagination(getState(), sort) });
        }
      }}
    />
  );
}
