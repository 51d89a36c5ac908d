import { notifyMeLive as register } from '@/api/endpoints/live';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Asks for a notification when a scheduled show starts. */
export const notifyMeLive = createFetchSlice('notifyMeLive', {
  createEpics: types => createFetchEpics({ types, endpoint: register }),
});
