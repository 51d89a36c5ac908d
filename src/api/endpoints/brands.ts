import { api, path } from '../client';
import type { BrandId, BrandRecord } from '../records/brand';
import type { Page } from '../records/common';
import type { PostRecord } from '../records/post';
import type { UserId } from '../records/user';

export const fetchBrandById = (id: BrandId) =>
  api.get<{ data: BrandRecord }>(path`/api/v1/brand/${id}`);

export const fetchBrandByName = (name: string) =>
  api.get<{ data: BrandRecord }>(path`/api/v1/brand/by-name/${name}`);

export const fetchBrandByHash = (hash: string) =>
  api.get<{ data: BrandRecord }>(path`/api/v1/brand/by-hash/${hash}`);

export const followBrand = ({ brandId }: { brandId: BrandId }) =>
  api.post<{ brand: BrandRecord }>(path`/api/v1/brand/${brandId}/follow`);

export const unfollowBrand = ({ brandId }: { brandId: BrandId }) =>
  api.delete<{ brand: BrandRecord }>(path`/api/v1/brand/${brandId}/follow`);

export const fetchBrandsFollowedBy = ({
  userId,
  ...query
}: {
  userId: UserId;
  gender?: string[];
  limit?: number;
  last?: BrandId;
}) => api.get<Page<BrandRecord>>(path`/api/v1/brand/followed-by/${userId}`, query);

/** Posts about a brand, or about one category of it. */
export const fetchCategoryPosts = ({
  brandId,
  ...query
}: {
  brandId: BrandId;
  category?: string;
  limit?: number;
  page?: number;
}) =>
  api.get<Page<PostRecord> & { nextPage?: number }>(
    path`/api/v3/post/related-by-brand/${brandId}`,
    query,
  );
