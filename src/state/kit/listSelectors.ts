import type { NumberedPage } from '@/api/records/common';
import type { AppState } from './types';

type List = { data?: readonly string[] | null; isLast?: boolean };

const NO_ITEMS: readonly string[] = [];

/** What screens ask of one stored list of ids. Without `selectError` no failure counts as an answer. */
export const createListSelectors = <Args extends unknown[]>(
  selectList: (state: AppState, ...args: Args) => List | null | undefined,
  selectError?: (state: AppState, ...args: Args) => unknown,
) => {
  const selectItems = (state: AppState, ...args: Args) =>
    selectList(state, ...args)?.data ?? NO_ITEMS;
  return {
    selectItems,
    selectItemsLength: (state: AppState, ...args: Args) => selectItems(state, ...args).length,
    selectHasItems: (state: AppState, ...args: Args) => selectItems(state, ...args).length > 0,
    selectFirstItemId: (state: AppState, ...args: Args) => selectItems(state, ...args)[0],
    selectLastItemId: (state: AppState, ...args: Args) => selectItems(state, ...args).at(-1),
    selectIsLastPage: (state: AppState, ...args: Args) => selectList(state, ...args)?.isLast,
    selectIsUnfetched: (state: AppState, ...args: Args) =>
      !selectList(state, ...args) && !selectError?.(state, ...args),
    selectIsFetched: (state: AppState, ...args: Args) => !!selectList(state, ...args)?.data,
  };
};

type Flag<Args extends unknown[]> = (state: AppState, ...args: Args) => boolean | null | undefined;

/** What screens ask of a stored list whose pages are numbered. */
export const createPagingSelectors = <Args extends unknown[]>(
  selectPage: (state: AppState, ...args: Args) => Partial<NumberedPage<unknown>> | null | undefined,
  selectLoading: Flag<Args>,
  selectLoadingMore?: Flag<Args>,
) => {
  const selectHasNextPage = (state: AppState, ...args: Args) =>
    selectPage(state, ...args)?.meta?.hasNextPage;
  const selectHasItems = (state: AppState, ...args: Args) =>
    !!selectPage(state, ...args)?.data?.length;
  return {
    selectHasNextPage,
    selectHasItems,
    selectNextPage: (state: AppState, ...args: Args) =>
      selectPage(state, ...args)?.meta?.nextPage ?? undefined,
    selectCanFetchMore: (state: AppState, ...args: Args) =>
      !selectLoading(state, ...args) &&
      !!selectHasNextPage(state, ...args) &&
      selectHasItems(state, ...args),
    selectRefreshing: (state: AppState, ...args: Args) =>
      selectHasItems(state, ...args) &&
      !!selectLoading(state, ...args) &&
      !selectLoadingMore?.(state, ...args),
  };
};
