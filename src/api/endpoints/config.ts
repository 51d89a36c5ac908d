import { api, path } from '../client';
import { cityAnswer, config, sizeMap } from '../shapes/config';

export const getConfig = () => api.expecting(config).get('/api/config');

export const getConfigSizeMap = () => api.expecting(sizeMap).get('/api/config/size-map');

/** Fails for a ZIP code that doesn't exist. */
export const fetchCity = (zipCode: string) =>
  api.expecting(cityAnswer).get(path`/api/city/${zipCode}`);
