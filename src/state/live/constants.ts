import type { LiveChannelType, LiveMediaStatus, LivePublishStatus } from '@/api/records/live';

type Table<Value extends string> = { readonly [Name in Value]: Name };

/** In the order of a show's life. A show is "ready" once its recording can be played. */
export const MEDIA_STATUSES: Table<LiveMediaStatus> = {
  pending: 'pending',
  transmission: 'transmission',
  transcoding: 'transcoding',
  ready: 'ready',
};

export const PUBLISH_STATUSES: Table<LivePublishStatus> = {
  draft: 'draft',
  published: 'published',
  scheduled: 'scheduled',
};

export const CHANNEL_TYPE: Table<LiveChannelType> = { rtmp: 'rtmp', zixi: 'zixi' };
