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
