import { api, path } from '../client';
import type { CityAnswer, ConfigRecord, SizeMap } from '../records/config';

export const getConfig = () => api.get<ConfigRecord>('/api/config');

export const getConfigSizeMap = () => api.get<SizeMap>('/api/config/size-map');

/** Fails for a ZIP code that doesn't exist. */
export const fetchCity = (zipCode: string) => api.get<CityAnswer>(path`/api/city/${zipCode}`);
