import type { Slice } from '../kit';
import { brand } from './brand';
import { followBrand, unfollowBrand } from './followBrand';
import { productSizeless } from './productSizeless';

export const catalogueSlices: readonly Slice[] = [
  brand,
  followBrand,
  productSizeless,
  unfollowBrand,
];
