import { notifyLiveShared } from '@/api/endpoints/live';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Tells a show that the customer shared it. */
export const liveNotifyShared = createFetchSlice('liveNotifyShared', {
  createEpics: types => createFetchEpics({ types, endpoint: notifyLiveShared }),
});
