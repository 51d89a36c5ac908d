/*
 * Takes comments, shares and reactions for a show that has not ended, and reads comments and
 * reactions back. Comments and shares go through `say`, while a reaction is stored on the show's
 * stage and told to its room here. Reading only needs the show to exist, so it works after the end
 * too.
 */
import type { Page } from '@/api/records/common';
import type { LiveReactionRecord } from '@/api/records/live';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route } from '../../http/route';
import type { Stage } from '../../world/live/live';
import { findPosition, say } from '../../world/live/room';
import { pageAfterLast } from '../paging';
import { needNotEnded, needShow } from './findShow';

const needRoom = (call: Call) =>
  needNotEnded(needShow(call, readBody<{ fittingRoomId: string }>(call).fittingRoomId));

/** All that falls between two times of the video or, without them, a page of the newest. */
const search = <Item extends { id: string; videoTimestamp?: number }>(
  call: Call,
  choose: (stage: Stage) => readonly Item[],
): Page<Item> => {
  const { _id } = needShow(call, readQuery(call, 'fittingRoomId'));
  const all = choose(call.world.live.stageOf(_id));
  const to = Number(readQuery(call, 'timestampTo'));
  // A missing or zero end time selects the paged list.
  if (!to) {
    return pageAfterLast(call, all);
  }
  const from = Number(readQuery(call, 'timestampFrom'));
  // Both bounds are included, and an item without a time counts as 0. `isLast` means that nothing
  // lies before `from`: with items at 5, 20 and 40, asking for 10 to 30 gives 20, and `isLast` is
  // false because of the 5.
  return {
    data: all.filter(({ videoTimestamp = 0 }) => from <= videoTimestamp && videoTimestamp <= to),
    isLast: all.every(({ videoTimestamp = 0 }) => videoTimestamp >= from),
  };
};

/** Guests take part too. */
export const chatRoutes: readonly Route[] = [
  route('POST /api/live-fitting-room/comments/v1', call => {
    const { body } = readBody<{ body: string }>(call);
    // The type given to `readBody` is not checked at run time, hence the test for a string.
    if (typeof body !== 'string' || body === '') {
      throw new Refusal(400, 'LR005', 'Please write something first.');
    }
    return say(call, needRoom(call), { type: 'Comment', body });
  }),
  route('POST /api/live-fitting-room/comments/share/v1', call => {
    say(call, needRoom(call), { type: 'LiveShared' });
    return {};
  }),
  route('GET /api/live-fitting-room/comments/search/v1', call =>
    search(call, ({ comments }) => comments),
  ),

  route('POST /api/live-fitting-room/reactions/v1', call => {
    // The request only names the show; the time and the position in the video are set here.
    const show = needRoom(call);
    const reaction: LiveReactionRecord = {
      id: newId('reaction'),
      fittingRoom: { id: show._id },
      authorId: call.account?.user._id,
      createdAt: new Date().toISOString(),
      videoTimestamp: findPosition(call.world, show),
    };
    call.world.live.stageOf(show._id).reactions.unshift(reaction);
    call.tell('liveReactionAdded.Like', reaction, { showId: show._id });
    return {};
  }),
  route('GET /api/live-fitting-room/reactions/search/v1', call =>
    search(call, ({ reactions }) => reactions),
  ),
];
