import { api, path } from '../client';
import type { Done, Page } from '../records/common';
import type { PostRecord } from '../records/post';
import type {
  ProductRecord,
  ProductSizeId,
  ProductSizelessRecord,
  ProductSizeRecord,
  SizelessSku,
} from '../records/product';

/** The product across its sizes. */
export const getItemSizeless = (sizelessSku: SizelessSku) =>
  api.get<{ product: ProductSizelessRecord }>(path`/api/catalog/item/${sizelessSku}/v2`);

export const populateProducts = (ids: readonly string[]) =>
  api.post<{ data: ProductSizelessRecord[] }>('/api/catalog/item/search/v2', { ids });

export const fetchRelatedItems = ({
  productId,
  ...query
}: {
  productId: ProductSizeId;
  limit?: number;
  last?: ProductSizeId;
}) => api.get<Page<ProductRecord>>(path`/api/item/${productId}/related`, query);

/** Posts in which others wear something like it. */
export const fetchRelatedPosts = ({
  productId,
  ...query
}: {
  productId: ProductSizeId;
  limit?: number;
  page?: number;
}) =>
  api.get<Page<PostRecord> & { nextPage?: number }>(
    path`/api/content/similar-to-item/${productId}/v1`,
    query,
  );

/** The sizes that the customer waits for. */
export const getSizesWaitList = ({ sizelessSku }: { sizelessSku: SizelessSku }) =>
  api.get<{ sizes: ProductSizeRecord[] }>(
    path`/api/customer/notification/wait-list/${sizelessSku}/v2`,
  );

export const setSizesWaitList = ({
  sizelessSku,
  sizes,
}: {
  sizelessSku: SizelessSku;
  sizes: { itemId: ProductSizeId }[];
}) => api.post<Done>('/api/customer/notification/wait-list/v1', { sizelessSku, sizes });
