import { deleteLive, scheduleLive, updateLiveProducts } from '@/api/endpoints/live';
import type { LiveShowId } from '@/api/records/live';
import type { UserId } from '@/api/records/user';
import { liveSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Announces a planned show. */
export const liveSchedule = createFetchSlice('liveSchedule', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: scheduleLive,
      schema: { data: liveSchema },
      switchMap: true,
    }),
});

/** Replaces the products of a show. */
export const liveProducts = createFetchSlice('liveProducts', {
  createEpics: types => createFetchEpics({ types, endpoint: updateLiveProducts, switchMap: true }),
  getGroupKey: ({ liveId }) => liveId,
});

/** `userId` is not sent: it names the host's list, which drops the show. */
export const liveDelete = createFetchSlice('liveDelete', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (show: { liveId: LiveShowId; userId: UserId }) => deleteLive(show),
    }),
});
