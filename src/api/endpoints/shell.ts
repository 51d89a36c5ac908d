import { api, path, refreshApi } from '../client';
import type { BrandId, ProductSizeId, SizelessSku } from '../records/catalogue';
import { cityAnswer, config, sizeMap } from '../records/shell';

export const getConfig = () => api.expecting(config).get('/api/config');

export const getConfigSizeMap = () => api.expecting(sizeMap).get('/api/config/size-map');

/** Fails for a ZIP code that doesn't exist. */
export const fetchCity = (zipCode: string) =>
  api.expecting(cityAnswer).get(path`/api/city/${zipCode}`);

/** Whether the server can be reached. Neither carries a token nor waits for one. */
export const checkHealth = () => refreshApi.get('/api/v1/health/check');

/** `timestamp`: when the customer saw it. */
type Seen = { timestamp: string };

export const itemLoadedStatistics = (body: {
  seenProducts: (Seen & { productId: ProductSizeId; sizelessSku?: SizelessSku })[];
}) => api.post('/api/analytics/product/seen/v2', body);

export const trackBrandSeen = (body: { brandsSeen: (Seen & { brandId: BrandId })[] }) =>
  api.post('/api/analytics/brand/seen/v1', body);

export const trackCollectionSeen = (body: {
  collectionsSeen: (Seen & { collectionId: string })[];
}) => api.post('/api/analytics/collection/seen/v1', body);
