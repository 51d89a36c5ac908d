import {
  followBrand as requestFollow,
  unfollowBrand as requestUnfollow,
} from '@/api/endpoints/catalogue';
import { brandSchema } from '../entities/schemas';
import { actionType, createFetchEpics, createFetchSlice, makeRefusedEpic } from '../kit';
import type { FetchTypes } from '../kit/fetchState';

/** `myUserId`: whose list of followed brands the brand leaves at once. */
export type BrandFollow = { brandId: string; myUserId?: string };

/** A follow and an unfollow replace each other while they wait, so that the last tap is sent. */
const MANNERS = {
  changes: ({ brandId }: BrandFollow) => `brandFollow/${brandId}`,
  replaces: ['followBrand', 'unfollowBrand'],
  records: ({ brandId }: BrandFollow) => [`brand/${brandId}`],
};

const makeBrandRefusedEpic = (types: FetchTypes) =>
  makeRefusedEpic(types, ({ brandId }: BrandFollow) => [
    { type: actionType('brand', 'fetch'), payload: { data: brandId } },
  ]);

const follow = createFetchSlice('followBrand', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ brandId }: BrandFollow) => requestFollow({ brandId }),
      schema: { brand: brandSchema },
      ...MANNERS,
    }),
});
export const followBrand = {
  ...follow,
  epics: [...follow.epics, makeBrandRefusedEpic(follow.types)],
};

const unfollow = createFetchSlice('unfollowBrand', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: ({ brandId }: BrandFollow) => requestUnfollow({ brandId }),
      schema: { brand: brandSchema },
      ...MANNERS,
    }),
});
export const unfollowBrand = {
  ...unfollow,
  epics: [...unfollow.epics, makeBrandRefusedEpic(unfollow.types)],
};
