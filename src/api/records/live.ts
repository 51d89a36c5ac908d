import { date, flag, keyed, listOrEmpty, needed, number, or, record, text } from '../shape';
import type { ProductSizeId, SizelessSku } from './catalogue';
import type { Keyed } from './common';
import { user } from './content';
import type { PostRecord } from './posts';
import { type PhoneContact, phoneContact, type UserId, type UserRecord } from './social';

export type LiveShowId = string;

export type LiveMediaStatus = 'pending' | 'transmission' | 'transcoding' | 'ready';
export type LivePublishStatus = 'draft' | 'published' | 'scheduled';
export type LiveChannelType = 'rtmp' | 'zixi';

/** Where the host's phone sends its picture. */
export type LiveChannel = {
  type: LiveChannelType;
  options?: {
    /** RTMP: the last path segment is the stream's name. */
    ingestUrl?: string;
    /** ZIXI. */
    ip?: string;
    port?: number;
    streamId?: string;
    resolutionX?: number;
    resolutionY?: number;
    fps?: number;
    /** Bits per second. */
    bitrate?: number;
    maxBitrate?: number;
    minBitrate?: number;
  };
};

export type ProductInShow = {
  id: ProductSizeId;
  sizelessSku?: SizelessSku;
  /** Each moment at which the host turned to the product, in milliseconds into the show. */
  videoTimestamps?: number[];
  videoTimestamp?: number;
  addedByAdmin?: boolean;
};

/** What a live show has besides a post's own fields: shows and looks share one table. */
export type LiveShowFields = {
  title?: string;
  /** The host's name, on a show that comes with a notification. */
  ownerName?: string;
  /** 1 while the host is live. */
  status?: number;
  viewers?: number;
  totalViews?: number;
  imageUrl?: string;
  products?: ProductInShow[];
  publishedAt?: string;
  scheduledOn?: string;
  updatedAt?: string;
  publishStatus?: LivePublishStatus;
  liveChannel?: LiveChannel;
  isHostConnected?: boolean;
  streamerStartedBroadcastAt?: string;
  /** Only in the socket's events: their moment, in milliseconds into the show. */
  videoTimestamp?: number;
};

/** A live show, or its recording. */
export type LiveShowRecord = PostRecord;

/** The show after whatever was asked of it. */
export type LiveShowAnswer = { data: LiveShowRecord };

export type LiveGroupRecord = Keyed & {
  name?: string;
  imageUrl?: string;
  blurHash?: string;
  /** One of the group's shows is on air. */
  hasShowOnline?: boolean;
};

export type LiveCommentRecord = {
  id: string;
  /** All but "Comment" are lines of the server's own. */
  type: 'Comment' | 'Joined' | 'AddedItem' | 'LiveShared';
  body?: string;
  createdAt: string;
  /** Missing for a guest. */
  user?: { name?: string; picture?: string; blurHash?: string };
  /** The product that the host added. */
  item?: { id: ProductSizeId; image?: string; sizelessSku?: SizelessSku; blurHash?: string };
  fittingRoom: { id: LiveShowId };
  /** Milliseconds into the show. */
  videoTimestamp?: number;
};

export type LiveReactionRecord = {
  id: string;
  fittingRoom: { id: LiveShowId };
  videoTimestamp?: number;
  createdAt: string;
  authorId?: UserId;
};

/** An event of a viewer's player. */
export type LiveViewActivity = {
  /** The show. */
  id: LiveShowId;
  /** The view session. */
  sid: string;
  type: 'live' | 'vod';
  event:
    | 'progress'
    | 'loadingStarted'
    | 'loadingEnded'
    | 'paused'
    | 'resumed'
    | 'resolutionChanged'
    | 'jumped';
  /** When it happened. */
  ts: number;
  /** The player's position, in milliseconds. */
  videoTs: number;
  data?: { rx?: number; ry?: number; prevVideoTs?: number };
};

export type LiveFriendsAnswer = {
  connected: UserRecord[];
  mivoUsers: UserRecord[];
  notOnPlatform: PhoneContact[];
};

export type LiveInvitation = {
  fittingRoomId: LiveShowId;
  users: UserId[];
  /** People of the phone book without an account. */
  viaSms: PhoneContact[];
};

export const onlineAnswer = record<{ hasShowOnline?: boolean }>({ hasShowOnline: flag });

export const liveGroup = keyed<LiveGroupRecord>({
  name: text,
  imageUrl: text,
  blurHash: text,
  hasShowOnline: flag,
});

const momentFields = {
  id: needed(text),
  fittingRoom: needed(record<{ id: string }>({ id: needed(text) })),
  createdAt: or(date, ''),
  videoTimestamp: number,
};

export const liveComment = record<LiveCommentRecord>({
  ...momentFields,
  type: or(text, 'Comment'),
  body: text,
  user: record({ name: text, picture: text, blurHash: text }),
  item: record({ id: needed(text), image: text, sizelessSku: text, blurHash: text }),
});

export const liveReaction = record<LiveReactionRecord>({
  ...momentFields,
  id: or(text, ''),
  authorId: text,
});

export const liveFriendsAnswer = record<LiveFriendsAnswer>({
  connected: listOrEmpty(user),
  mivoUsers: listOrEmpty(user),
  notOnPlatform: listOrEmpty(phoneContact),
});
