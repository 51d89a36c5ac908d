import { refreshApi } from '../client';

/** Whether the server can be reached. Neither carries a token nor waits for one. */
export const checkHealth = () => refreshApi.get('/api/v1/health/check');
