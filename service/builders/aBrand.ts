import type { BrandRecord } from '@/api/records/catalogue';
import { hashOf, idFor } from './ids';

export type FullBrandRecord = BrandRecord & { _id: string; name: string };

export const aBrand = (given: Partial<BrandRecord> = {}): FullBrandRecord => {
  const _id = idFor('brand', given);
  return {
    active: true,
    isCompleted: true,
    followers: 0,
    isFollowing: false,
    itemsNo: 0,
    categories: [],
    shareLink: `https://mivo.test/br${hashOf(_id)}`,
    ...given,
    _id,
    name: given.name ?? `Brand ${_id}`,
  };
};
