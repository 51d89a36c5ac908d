/*
 * Feeds a brand's page with two things: a product list searched by the brand's name under its
 * filters, and rows of trends. Both wait for the name, because the requests carry it. The query
 * built from the filters also gives the group key under which the pages are stored, so a changed
 * filter moves the screen to another list and leaves the earlier one in place.
 */
import { useMemo } from 'react';
import { useDispatch } from 'react-redux';
import type { DiscoverQuery, SortValue } from '@/api/records/discover';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useLoad, useTryAgain } from '@/hooks/core/useTryAgain';
import { useResetFilters } from '@/hooks/search/filters';
import { brand } from '@/state/catalogue/brand';
import { FETCH_ITEMS_LIMIT } from '@/state/catalogue/constants';
import { productsSearch } from '@/state/discover/productsSearch';
import { getGroupKey, isEmptyValue } from '@/state/discover/query';
import { brandTrends } from '@/state/discover/sliderLists';
import { filters } from '@/state/search/filters';

/** A brand's products until the customer sorts them: the most kept first, then the newest. */
const DEFAULT_SORT_VALUE: SortValue = [{ keptByStyleSku: 'desc' }, { createdAt: 'desc' }];

/** Undefined while a link's brand is looked up. Filters without a brand are the Shop tab's. */
type BrandId = string | undefined;

const useBrandName = (brandId: BrandId) => useSelectorFor(brand.selectors.selectName, brandId);

/** A filter other than the gender is set for the brand. */
export const useIsBrandSearch = (brandId: BrandId) =>
  useAppSelector(state => !!brandId && filters.selectors.selectIsSearchMode(state, brandId));

/**
 * The fixed fields stand after the spread of the chosen filters, so they win over a limit, stock,
 * gender or brand found there. A chosen sort stays, and an empty one gives way to the default. The
 * query is built even while the name is unknown, so whoever sends it must check for the name
 * first.
 */
const useBrandSearchData = (brandId: BrandId): DiscoverQuery => {
  const name = useBrandName(brandId) ?? '';
  const chosen = useSelectorFor(filters.selectors.selectFilters, brandId);
  const gender = useSelectorFor(filters.selectors.selectShopGender, brandId);
  // The query is a dependency of the load on focus, so it has to stay the same object until a
  // filter, the gender or the name changes.
  return useMemo(
    () => ({
      ...chosen,
      limit: FETCH_ITEMS_LIMIT,
      isInStock: { gte: 1 },
      gender,
      brand: [name],
      sort: isEmptyValue(chosen.sort) ? DEFAULT_SORT_VALUE : chosen.sort,
    }),
    [chosen, gender, name],
  );
};

/** The brand's products under its filters, which end with the screen. Each choice keeps its pages. */
export const useBrandProducts = (brandId: BrandId) => {
  const { creators, selectors } = productsSearch;
  const getState = useGetState();
  const dispatch = useDispatch();
  const isNamed = !!useBrandName(brandId);
  const query = useBrandSearchData(brandId);
  const groupKey = getGroupKey(query);
  // Without a name the group key belongs to a query for no real brand, so null is passed and no
  // list is read under that key.
  const ids = useSelectorFor(selectors.selectItems, isNamed ? groupKey : null);
  const hasItems = ids.length > 0;

  // Products already held under the key are not asked for again, so going back to an earlier
  // choice of filters shows its list without a request. An empty result doesn't count as held.
  const load = () => {
    if (isNamed && !hasItems) {
      dispatch(creators.fetch({ data: query }));
    }
  };
  useOnFocus(load, [query, hasItems]);
  useTryAgain(useSelectorFor(selectors.selectItemHasFailedToLoad, groupKey), load);
  // Whether there is more, and which page is next, is read from the store at the moment of the
  // call and not from the render, so the page number fits what has arrived by then.
  const fetchMore = useDebounceCallback(() => {
    if (selectors.selectCanFetchMore(getState(), groupKey)) {
      const page = selectors.selectNextPage(getState(), groupKey);
      dispatch(creators.fetchMore({ data: { ...query, page } }));
    }
  }, [groupKey, ids.length]);

  const resetFilters = useResetFilters(brandId);
  useUnmountEffect(() => {
    // A page may close before its brand was found. Resetting then would clear the filters of the
    // Shop tab.
    if (brandId) {
      resetFilters();
    }
  });

  // A brand without a name counts as unfetched, which lets the screen tell waiting for the name
  // from a search that found nothing.
  return {
    ids,
    groupKey,
    isUnfetched: useAppSelector(state => !isNamed || selectors.selectIsUnfetched(state, groupKey)),
    isLoadingMore: useAppSelector(state => !!selectors.selectIsMoreLoading(state, groupKey)),
    fetchMore,
  };
};

/** The brand's rows. They are fetched while no filter but the gender is set. */
export const useBrandTrends = (brandId: BrandId) => {
  const { creators, selectors } = brandTrends;
  const name = useBrandName(brandId);
  const isSearch = useIsBrandSearch(brandId);
  const gender = useSelectorFor(filters.selectors.selectFiltersGender, brandId);
  const hasBoth = useSelectorFor(brand.selectors.selectHasBothGenders, brandId);
  const fetch = useAction(creators.fetch);
  const load = () => {
    if (brandId && name && !isSearch) {
      fetch({ data: { brandId, brand: [name], gender } });
    }
  };
  const hasFailed = useSelectorFor(selectors.selectItemHasFailedToLoad, brandId);
  // `load` doesn't read `hasBoth`; it is listed so that a change of it loads the rows again.
  // `isSearch` is listed so that clearing the last filter does too.
  useLoad(load, [brandId, name, gender, hasBoth, isSearch], hasFailed);
  return {
    sections: useSelectorFor(selectors.selectSections, brandId),
    isUnfetched: useSelectorFor(selectors.selectIsUnfetched, brandId),
  };
};
