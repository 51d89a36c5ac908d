import { refreshApi } from '../client';
import type { Done } from '../records/common';

/** Whether the server can be reached. Neither carries a token nor waits for one. */
export const checkHealth = () => refreshApi.get<Done>('/api/v1/health/check');
