import { weakMapMemoize } from 'reselect';
import { fetchShopGroupsSearch } from '@/api/endpoints/search';
import { type SliderEntry, toSlider } from '../discover/sections';
import { shopSliderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('shopGroupsSearch', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchShopGroupsSearch,
      schema: { _embedded: { items: [shopSliderSchema] } },
      switchMap: true,
    }),
});

const { selectData, selectError, selectLoading } = slice.selectors;

/** A group of a type that the app doesn't know was stored as it came, and is left out. */
const getGroups = weakMapMemoize((entries: readonly SliderEntry[] = []) =>
  entries
    .map(toSlider)
    .flatMap(({ type, label, data }) => (type ? [{ type, label, data: data ?? [] }] : [])),
);

const getFilledGroups = weakMapMemoize((groups: readonly SearchGroup[]) =>
  groups.filter(({ data }) => data.length > 0),
);

export type SearchGroup = ReturnType<typeof getGroups>[number];

/** After a failure these are an earlier text's: what that didn't find, the new one still may. */
const selectSections = (state: AppState) => {
  const groups = getGroups(selectData(state)?._embedded?.items ?? undefined);
  return selectError(state) ? getFilledGroups(groups) : groups;
};

/** A few results of every type, for the text in the search box. */
export const shopGroupsSearch = {
  ...slice,
  selectors: {
    selectSections,
    /** Also when only an earlier text is known to have no results. */
    selectUnfetched: (state: AppState) =>
      !selectData(state) || (!!selectError(state) && selectSections(state).length === 0),
    selectHasFailed: (state: AppState) => !!selectError(state) && !selectLoading(state),
  },
};
