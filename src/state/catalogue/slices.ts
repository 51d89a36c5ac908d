import type { Slice } from '../kit';
import { brand } from './brand';
import { categoryPosts } from './categoryPosts';
import { followBrand, unfollowBrand } from './followBrand';
import { populateProducts } from './populateProducts';
import { productSizeless } from './productSizeless';
import { relatedItems } from './relatedItems';
import { relatedPosts } from './relatedPosts';
import { sizesWaitList, sizesWaitListRequest } from './sizesWaitList';

export const catalogueSlices: readonly Slice[] = [
  brand,
  categoryPosts,
  followBrand,
  populateProducts,
  productSizeless,
  relatedItems,
  relatedPosts,
  sizesWaitList,
  sizesWaitListRequest,
  unfollowBrand,
];
