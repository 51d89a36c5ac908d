import { fetchBrandById } from '@/api/endpoints/catalogue';
import type { BrandRecord } from '@/api/records/catalogue';
import { capitalize } from '@/utils/capitalize';
import type { Brand } from '../entities/records';
import { brandSchema } from '../entities/schemas';
import {
  type AppState,
  batch,
  createFetchEpics,
  createTableSlice,
  type FetchAction,
  getIsReplayed,
} from '../kit';
import { getTableUpdates } from '../kit/fetchEpics';
import { mergeMapsOfRecords } from '../kit/immutable';
import { normalize } from '../kit/normalize';
import { createBrandSelectors } from './brandSelectors';
import type { BrandFollow } from './followBrand';
import { followBrand, unfollowBrand } from './followBrand';

type State = { data?: Readonly<Record<string, Brand>> | null };

const write = ({ data }: State, id: string, changes: Brand) => ({
  data: mergeMapsOfRecords(data, { [id]: changes }),
});

/** Shows a follow, or its end, before the server answers. */
const showFollow = (state: State, action: FetchAction<BrandFollow>, isFollowing: boolean) => {
  const id = action.payload?.data.brandId;
  if (!id || getIsReplayed(action)) {
    return undefined;
  }
  const followers = (state.data?.[id]?.followers ?? 0) + (isFollowing ? 1 : -1);
  return write(state, id, { followers: Math.max(0, followers), isFollowing });
};

const table = createTableSlice('brand', {
  schema: brandSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchBrandById,
      schema: { data: brandSchema },
      entity: true,
    }),
  actions: {
    setActiveCategory: (state, { brandId, category }: { brandId: string; category: string }) =>
      write(state, brandId, { activeCategory: capitalize(category) }),
  },
  extendReducer: () => ({
    [followBrand.types.FETCH]: (state, action: FetchAction<BrandFollow>) =>
      showFollow(state, action, true),
    [unfollowBrand.types.FETCH]: (state, action: FetchAction<BrandFollow>) =>
      showFollow(state, action, false),
  }),
});

/** Stores a brand that came outside any slice. Its posts and similar brands go to their tables. */
export const storeBrand = (record: BrandRecord) =>
  batch(table.types.UPDATE_DATA, getTableUpdates(normalize(record, brandSchema)));

const selectors = {
  ...table.selectors,
  ...createBrandSelectors(table.selectors.selectItem),
};

/** Every brand that the app has received, by id. */
export const brand = {
  ...table,
  selectors: {
    ...selectors,
    /** The brand has failed to load: it isn't known to have no followers and votes. */
    selectIsAwaited: (state: AppState, id: string | null | undefined) =>
      selectors.selectIsIncomplete(state, id) && !!selectors.selectItemError(state, id),
  },
};
