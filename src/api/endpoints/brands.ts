/*
 * Looks up brands, follows them and lists what belongs to them. The three lookups differ in the
 * key alone and expect the same brand inside `data`; following and unfollowing share one path and
 * differ by method, POST or DELETE.
 */
import { api, path } from '../client';
import type { BrandId } from '../records/brand';
import type { UserId } from '../records/user';
import { brand, brandAnswer } from '../shapes/catalogue';
import { inData, page } from '../shapes/common';
import { relatedPosts } from '../shapes/posts';

export const fetchBrandById = (id: BrandId) =>
  api.expecting(inData(brand)).get(path`/api/v1/brand/${id}`);

export const fetchBrandByName = (name: string) =>
  api.expecting(inData(brand)).get(path`/api/v1/brand/by-name/${name}`);

export const fetchBrandByHash = (hash: string) =>
  api.expecting(inData(brand)).get(path`/api/v1/brand/by-hash/${hash}`);

export const followBrand = ({ brandId }: { brandId: BrandId }) =>
  api.expecting(brandAnswer).post(path`/api/v1/brand/${brandId}/follow`);

export const unfollowBrand = ({ brandId }: { brandId: BrandId }) =>
  api.expecting(brandAnswer).delete(path`/api/v1/brand/${brandId}/follow`);

/**
 * `userId` is taken out for the path, and the rest becomes the query. `last` is a brand id, so
 * paging continues from a brand, not from a page number as in `fetchCategoryPosts`.
 */
export const fetchBrandsFollowedBy = ({
  userId,
  ...query
}: {
  userId: UserId;
  gender?: string[];
  limit?: number;
  last?: BrandId;
}) => api.expecting(page(brand)).get(path`/api/v1/brand/followed-by/${userId}`, query);

/** Posts about a brand, or about one category of it. */
export const fetchCategoryPosts = ({
  brandId,
  ...query
}: {
  brandId: BrandId;
  category?: string;
  limit?: number;
  page?: number;
}) => api.expecting(relatedPosts).get(path`/api/v3/post/related-by-brand/${brandId}`, query);
