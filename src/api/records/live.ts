import {
  date,
  flag,
  keyed,
  listOrEmpty,
  needed,
  number,
  or,
  record,
  text,
  type ValueOf,
  word,
} from '../shape';
import { type liveChannel, type productInShow, user } from './content';
import type { PostRecord } from './posts';
import { type PhoneContact, phoneContact, type UserId } from './social';

export type LiveShowId = string;

export type LiveMediaStatus = 'pending' | 'transmission' | 'transcoding' | 'ready';
export type LivePublishStatus = 'draft' | 'published' | 'scheduled';
export type LiveChannelType = 'rtmp' | 'zixi';

/** Where the host's phone sends its picture. */
export type LiveChannel = ValueOf<typeof liveChannel>;

export type ProductInShow = ValueOf<typeof productInShow>;

/** A live show, or its recording. */
export type LiveShowRecord = PostRecord;

/** The show after whatever was asked of it. */
export type LiveShowAnswer = { data: LiveShowRecord };

export const onlineAnswer = record({ hasShowOnline: flag });

export const liveGroup = keyed({
  name: text,
  imageUrl: text,
  blurHash: text,
  /** One of the group's shows is on air. */
  hasShowOnline: flag,
});
export type LiveGroupRecord = ValueOf<typeof liveGroup>;

const momentFields = {
  /** The show. */
  fittingRoom: needed(record({ id: needed(text) })),
  createdAt: or(date, ''),
  /** Milliseconds into the show. */
  videoTimestamp: number,
};

export const liveComment = record({
  ...momentFields,
  id: needed(text),
  /** All but "Comment" are lines of the server's own. */
  type: or(word<'Comment' | 'Joined' | 'AddedItem' | 'LiveShared'>(), 'Comment'),
  body: text,
  /** Missing for a guest. */
  user: record({ name: text, picture: text, blurHash: text }),
  /** The product that the host added. */
  item: record({ id: needed(text), image: text, sizelessSku: text, blurHash: text }),
});
export type LiveCommentRecord = ValueOf<typeof liveComment>;

export const liveReaction = record({ ...momentFields, id: or(text, ''), authorId: text });
export type LiveReactionRecord = ValueOf<typeof liveReaction>;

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

export const liveFriendsAnswer = record({
  connected: listOrEmpty(user),
  mivoUsers: listOrEmpty(user),
  notOnPlatform: listOrEmpty(phoneContact),
});
export type LiveFriendsAnswer = ValueOf<typeof liveFriendsAnswer>;

export type LiveInvitation = {
  fittingRoomId: LiveShowId;
  users: UserId[];
  /** People of the phone book without an account. */
  viaSms: PhoneContact[];
};
