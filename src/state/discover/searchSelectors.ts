/*
 * Builds the selectors with which screens read one stored search by its group key. Each read goes
 * through the base `selectItem`, and most of the added ones fall back to an empty page, so a key
 * without a result gives empty values instead of failing. Lists and pagination objects are
 * memoized, so unchanged state gives the same references.
 */
import { weakMapMemoize } from 'reselect';
import type { AppState } from '../kit';
import { createPagingSelectors } from '../kit/listSelectors';
import { DEFAULT_LIMIT } from './constants';
import type { SearchPage } from './sections';

type Key = string | null | undefined;
type OfGroup<Value> = (state: AppState, groupKey: Key) => Value | undefined;

type BaseSelectors = {
  selectItem: OfGroup<SearchPage>;
  selectItemLoading: OfGroup<boolean>;
  selectItemLoadingMore: OfGroup<boolean>;
};

/**
 * One shared object, because `getPagination` is memoized by the page's identity.
 */
const NO_PAGE: SearchPage = {};
const NO_ITEMS: readonly string[] = [];

/** Results move while the customer pages, so an item may come twice. */
export const dropRepeats = weakMapMemoize(
  (ids: readonly string[] | null | undefined): readonly string[] =>
    ids?.length ? [...new Set(ids)] : NO_ITEMS,
);

/**
 * A list that is short enough is returned as it is, not copied.
 */
const takeFirst = weakMapMemoize((ids: readonly string[], count: number) =>
  ids.length > count ? ids.slice(0, count) : ids,
);

/**
 * `page` is undefined when the stored page names no next one; the limit and order still have their
 * defaults.
 */
const getPagination = weakMapMemoize(({ meta }: SearchPage, page: number | undefined) => ({
  page,
  limit: meta?.limit ?? DEFAULT_LIMIT,
  order: meta?.order ?? 'desc',
}));

/** How the app reads a search whose results are kept by `getGroupKey`. */
export const createShopSearchSelectors = <Base extends BaseSelectors>(base: Base) => {
  const { selectItem, selectItemLoading, selectItemLoadingMore } = base;
  // Turns a reader of a page into a selector by group key.
  const from =
    <Result>(read: (page: SearchPage) => Result) =>
    (state: AppState, groupKey: Key) =>
      read(selectItem(state, groupKey) ?? NO_PAGE);

  const added = {
    ...createPagingSelectors(selectItem, selectItemLoading, selectItemLoadingMore),
    selectItems: from(({ data }) => dropRepeats(data)),
    selectItemsForSlider: from(({ data, meta }) =>
      takeFirst(dropRepeats(data), Math.min(meta?.limit ?? DEFAULT_LIMIT, DEFAULT_LIMIT)),
    ),
    selectFirstPostId: from(({ data }) => data?.[0]),
    selectItemsLength: from(({ data }) => dropRepeats(data).length),
    /** False after any answer, also one without a list, but not after a failure. */
    selectIsUnfetched: (state: AppState, groupKey: Key) => !selectItem(state, groupKey),
    selectLoading: selectItemLoading,
    selectIsMoreLoading: selectItemLoadingMore,
    selectStartPagination: from(page => getPagination(page, 1)),
    selectNextPagination: from(page => getPagination(page, page.meta?.nextPage ?? undefined)),
    selectTitle: from(({ label, name }) => label || name),
    selectMoreText: from(({ totalLabel }) => totalLabel),
    selectSort: from(({ sort }) => sort),
  };
  // Names in `added` replace those of the base, so the type leaves them out here and the spread
  // reports the new signatures.
  const kept: Omit<Base, keyof typeof added> = base;
  return { ...kept, ...added };
};
