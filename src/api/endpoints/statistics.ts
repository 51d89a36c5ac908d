/*
 * Reports which products, brands and collections the customer saw. Each call takes a list, so
 * sightings can be gathered and sent together, each with its own time.
 */
import { api } from '../client';
import type { BrandId } from '../records/brand';
import type { ProductSizeId, SizelessSku } from '../records/product';

/** `timestamp`: when the customer saw it. */
type Seen = { timestamp: string };

export const itemLoadedStatistics = (body: {
  /**
   * `sizelessSku` may be missing; `productId` may not.
   */
  seenProducts: (Seen & { productId: ProductSizeId; sizelessSku?: SizelessSku })[];
}) => api.post('/api/analytics/product/seen/v2', body);

export const trackBrandSeen = (body: { brandsSeen: (Seen & { brandId: BrandId })[] }) =>
  api.post('/api/analytics/brand/seen/v1', body);

export const trackCollectionSeen = (body: {
  collectionsSeen: (Seen & { collectionId: string })[];
}) => api.post('/api/analytics/collection/seen/v1', body);
