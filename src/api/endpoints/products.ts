/*
 * Builds the requests for a product, what is related to it, and its wait list. Some calls identify
 * a product across its sizes by `SizelessSku`, others one size by `ProductSizeId`, and the two are
 * not interchangeable.
 */
import { api, path } from '../client';
import type { ProductSizeId, SizelessSku } from '../records/product';
import { productAnswer, waitListAnswer } from '../shapes/catalogue';
import { listInData, page } from '../shapes/common';
import { product, productSizeless } from '../shapes/content';
import { relatedPosts } from '../shapes/posts';

/** The product across its sizes. */
export const getItemSizeless = (sizelessSku: SizelessSku) =>
  api.expecting(productAnswer).get(path`/api/catalog/item/${sizelessSku}/v2`);

/**
 * Takes many ids in one request, sent in the body.
 */
export const populateProducts = (ids: readonly string[]) =>
  api.expecting(listInData(productSizeless)).post('/api/catalog/item/search/v2', { ids });

/**
 * Continues from the `last` product's id, while `fetchRelatedPosts` counts pages; `productId` goes
 * into the path, the rest into the query.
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
 * The SKU goes in the body here, but in the path when `getSizesWaitList` reads the list.
 */
export const setSizesWaitList = ({
  sizelessSku,
  sizes,
}: {
  sizelessSku: SizelessSku;
  sizes: { itemId: ProductSizeId }[];
}) => api.post('/api/customer/notification/wait-list/v1', { sizelessSku, sizes });
