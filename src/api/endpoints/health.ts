import { makeApi } from '../client';
import type { Done } from '../records/common';

/** Neither carries a token nor waits for one. */
const pingApi = makeApi();

export const checkHealth = () => pingApi.get<Done>('/api/v1/health/check');
