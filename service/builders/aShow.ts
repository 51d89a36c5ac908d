import type { LiveCommentRecord, LiveShowRecord } from '@/api/records/live';
import { aPerson } from './aPerson';
import { clipFor } from './clip';
import { hashOf, idFor, newId } from './ids';

/** The app reads `id` in a show's events and links, and `_id` everywhere else. */
export type ShowRecord = LiveShowRecord & { _id: string; id: string };

export const playlistOf = (showId: string) => `/media/streams/${showId}/index.m3u8`;

/** A show that is on air, with a host and no products. */
export const aShow = (given: Partial<LiveShowRecord> = {}): ShowRecord => {
  const _id = idFor('show', given);
  const now = new Date().toISOString();
  const imageUrl = given.imageUrl ?? clipFor(_id)?.image;
  return {
    type: 'live',
    title: 'Trying it all on',
    user: aPerson({ _id: `host-of-${_id}` }),
    imageUrl,
    video: { hls: playlistOf(_id), thumbUrl: imageUrl },
    products: [],
    publishStatus: 'published',
    externalMediaStatus: 'transmission',
    status: 1,
    isHostConnected: true,
    viewers: 0,
    totalViews: 0,
    votedUsersSamples: [],
    createdAt: now,
    publishedAt: now,
    updatedAt: now,
    shareLink: `https://mivo.test/fr${hashOf(_id)}`,
    ...given,
    _id,
    id: _id,
  };
};

export const aRecording = (given: Partial<LiveShowRecord> = {}) =>
  aShow({ externalMediaStatus: 'ready', status: 0, isHostConnected: false, ...given });

/** A show that has not been published: a draft, or with `publishStatus` "scheduled". */
export const aPlannedShow = (given: Partial<LiveShowRecord> = {}) =>
  aShow({
    publishStatus: 'draft',
    externalMediaStatus: 'pending',
    status: 0,
    isHostConnected: false,
    publishedAt: undefined,
    video: undefined,
    ...given,
  });

export const aLiveComment = (
  showId: string,
  given: Partial<LiveCommentRecord> = {},
): LiveCommentRecord => ({
  id: newId('liveComment'),
  type: 'Comment',
  createdAt: new Date().toISOString(),
  fittingRoom: { id: showId },
  ...given,
});
