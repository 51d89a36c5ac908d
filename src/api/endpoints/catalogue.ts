/*
 * Reads brands and products, and changes what a user follows or waits for. Ids that name the
 * resource are taken out of the argument for the path, and what remains is sent as the query.
 * Lists are paged in two ways, which can't be swapped: brands and related items continue from the
 * id in `last`, while lists of posts take a page number.
 */
import { api, path } from '../client';
import {
  type BrandId,
  brand,
  brandAnswer,
  type ProductSizeId,
  productAnswer,
  type SizelessSku,
  waitListAnswer,
} from '../records/catalogue';
import { inData, listInData, page } from '../records/common';
import { product, productSizeless } from '../records/content';
import { relatedPosts } from '../records/posts';
import type { UserId } from '../records/social';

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

/** The product across its sizes. */
export const getItemSizeless = (sizelessSku: SizelessSku) =>
  api.expecting(productAnswer).get(path`/api/catalog/item/${sizelessSku}/v2`);

/**
 * `search` sends a POST with the query as its JSON body, so a long list of ids doesn't lengthen
 * the URL.
 */
export const populateProducts = (ids: readonly string[]) =>
  api.expecting(listInData(productSizeless)).search('/api/catalog/item/search/v2', { ids });

/**
 * `productId` names one size of a product, and `last` is an id of the same type; mixing them up
 * would not be caught by the compiler.
 */
export const fetchRelatedItems = ({
  productId,
  ...query
}: {
  productId: ProductSizeId;
  limit?: number;
  last?: ProductSizeId;
}) => api.expecting(page(product)).get(path`/api/item/${productId}/related`, query);

/** Posts in which others wear something like it. */
export const fetchRelatedPosts = ({
  productId,
  ...query
}: {
  productId: ProductSizeId;
  limit?: number;
  page?: number;
}) => api.expecting(relatedPosts).get(path`/api/content/similar-to-item/${productId}/v1`, query);

/** The sizes that the customer waits for. */
export const getSizesWaitList = ({ sizelessSku }: { sizelessSku: SizelessSku }) =>
  api.expecting(waitListAnswer).get(path`/api/customer/notification/wait-list/${sizelessSku}/v2`);

/**
 * The SKU travels in the body here, while `getSizesWaitList` puts it in the path. Each size is
 * wrapped in an object, as in `[{ itemId: 's1' }]`; a bare list of ids would not fit the type.
 */
export const setSizesWaitList = ({
  sizelessSku,
  sizes,
}: {
  sizelessSku: SizelessSku;
  sizes: { itemId: ProductSizeId }[];
}) => api.post('/api/customer/notification/wait-list/v1', { sizelessSku, sizes });
