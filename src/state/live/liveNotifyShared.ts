/*
 * Sends the notice through the kit's fetch epics. Called without a body, findOwnLine looks in the
 * chat for a line of sharing, not for a comment.
 */
import { notifyLiveShared } from '@/api/endpoints/live';
import { createFetchEpics, createFetchSlice } from '../kit';
import { findOwnLine } from './liveComments';
import { getChatSubject } from './subjects';

/** Tells a show that the customer shared it. */
export const liveNotifyShared = createFetchSlice('liveNotifyShared', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: notifyLiveShared,
      changes: getChatSubject,
      findOutcome: findOwnLine,
    }),
});
