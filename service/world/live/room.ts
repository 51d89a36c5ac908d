import type { ProductRecord } from '@/api/records/catalogue';
import type { LiveCommentRecord, LiveShowRecord } from '@/api/records/live';
import type { SourceFrame } from '@/api/records/posts';
import { aLiveComment, type ShowRecord } from '../../builders/aShow';
import type { Tell } from '../../sockets';
import type { Account } from '../accounts';
import type { World } from '../world';
import { findShow, getHasEnded, getIsHost, showShow } from './shows';

/** Who does something in a show. */
type Actor = { world: World; tell: Tell; account: Account | null };

/** Where a moment of the clock lies in a show's video, in milliseconds. For the app, 0 is none. */
export const findPosition = ({ live }: World, show: ShowRecord, time = Date.now()) => {
  const start = Date.parse(show.streamerStartedBroadcastAt ?? '') || time;
  const position = live.stageOf(show._id).stream.findPosition(time) ?? time - start;
  return Math.max(1, Math.round(position));
};

/** Each change gets a later `updatedAt`, by which the app drops an event that was overtaken. */
export const changeShow = (show: ShowRecord, fields: Partial<LiveShowRecord>) => {
  const time = Math.max(Date.now(), (Date.parse(show.updatedAt ?? '') || 0) + 1);
  return Object.assign(show, fields, { updatedAt: new Date(time).toISOString() });
};

/**
 * Changes a show and tells its room. Viewers hold an event back until their picture has reached its
 * moment, so each carries the whole record: the one that overtakes another says all that it said.
 */
export const announce = (
  { world, tell }: Omit<Actor, 'account'>,
  event: string,
  show: ShowRecord,
  fields: Partial<LiveShowRecord>,
) => {
  changeShow(show, fields);
  const videoTimestamp = findPosition(world, show);
  tell(event, { ...showShow(null, show), videoTimestamp }, { showId: show._id });
  return show;
};

/** Writes a line into a show's chat. */
export const say = (
  { world, tell, account }: Actor,
  show: ShowRecord,
  line: Pick<LiveCommentRecord, 'type' | 'body' | 'item'>,
) => {
  const author = account?.user;
  const comment = aLiveComment(show._id, {
    ...line,
    user: author && {
      name: author.name ?? author.username,
      picture: author.picture ?? undefined,
      blurHash: author.blurHash ?? undefined,
    },
    videoTimestamp: findPosition(world, show),
  });
  world.live.stageOf(show._id).comments.unshift(comment);
  const hasOwnEvent = line.type === 'AddedItem' || line.type === 'LiveShared';
  const event = hasOwnEvent ? `liveCommentAdded.${line.type}` : 'liveCommentAdded';
  tell(event, comment, { showId: show._id });
  return comment;
};

/** An item went into a cart: the show that led to it, if one is on air, says so. */
export const tellOfAddedItem = (actor: Actor, item: ProductRecord, source?: SourceFrame[]) => {
  const frames = Array.isArray(source) ? source : [];
  const show = findShow(actor.world, frames.find(frame => frame.sourceType === 'live')?.sourceId);
  if (show && !getHasEnded(show)) {
    const { _id = '', image, sizelessSku, blurHash } = item;
    say(actor, show, { type: 'AddedItem', item: { id: _id, image, sizelessSku, blurHash } });
  }
};

export const enterRoom = (actor: Actor, showId: string, socketId: string) => {
  const show = findShow(actor.world, showId);
  if (!show || getHasEnded(show) || getIsHost(actor.account, show)) {
    return;
  }
  const { watchers, visitors } = actor.world.live.stageOf(showId);
  const visitor = actor.account?.user._id ?? socketId;
  const isNew = !visitors.has(visitor);
  watchers.add(socketId);
  visitors.add(visitor);
  announce(actor, 'viewersUpdated', show, {
    viewers: watchers.size,
    totalViews: (show.totalViews ?? 0) + Number(isNew),
  });
  if (isNew && show.status === 1) {
    say(actor, show, { type: 'Joined' });
  }
};

export const leaveRoom = (actor: Actor, showId: string, socketId: string) => {
  const show = findShow(actor.world, showId);
  const watchers = show && actor.world.live.stageOf(showId).watchers;
  if (show && watchers?.delete(socketId)) {
    announce(actor, 'viewersUpdated', show, { viewers: watchers.size });
  }
};
