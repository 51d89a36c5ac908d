import type { LinkedPage, NumberedPage } from '@/api/records/common';
import type {
  LiveGroupRecord,
  LiveShowAnswer,
  LiveShowRecord,
  LiveViewActivity,
} from '@/api/records/live';
import { hashOf } from '../../builders/ids';
import { type Call, type Route, readBody, route } from '../../http/route';
import { listLiveGroups, listShows, showShow } from '../../world/live/shows';
import { numberedPage, pageWithNext } from '../paging';
import { findShows } from '../search/find';
import { readSearch } from '../search/query';
import { needNotEnded, needShow } from './findShow';

const answerWithShow = (call: Call, id: string | undefined): LiveShowAnswer => ({
  data: showShow(call.account, needShow(call, id)),
});

export const watchingRoutes: readonly Route[] = [
  route('GET /api/live-fitting-room/:id/v1', call => answerWithShow(call, call.values.id)),
  route('GET /api/live-fitting-room/by-hash/:hash/v1', call =>
    answerWithShow(call, call.world.shows.find(({ _id }) => hashOf(_id) === call.values.hash)?._id),
  ),
  route(
    'POST /api/live-fitting-room/search-live-shopping-shows/v1',
    (call): NumberedPage<LiveShowRecord> => numberedPage(call, findShows(call, readSearch(call))),
  ),
  route(
    'GET /api/live-fitting-room/group/search/v1',
    (call): NumberedPage<LiveGroupRecord> => numberedPage(call, listLiveGroups(call.world)),
  ),
  route('GET /api/live-fitting-room/by-group/:id/v1', (call): LinkedPage<LiveShowRecord> => {
    const group = call.world.live.groups.find(({ id }) => id === call.values.id);
    const shows = listShows(call.world).filter(({ _id }) => group?.showIds.includes(_id));
    const { data, isLast, nextPage } = pageWithNext(call, shows);
    return { data, isLast, nextPageParams: isLast ? '' : `page=${nextPage}` };
  }),
  route('GET /api/live-fitting-room/feed/watch-live-for-feed/v3', ({ world }) => ({
    hasShowOnline: world.shows.some(({ status }) => status === 1),
  })),

  route('POST /social/live-shows/:id/notifications/register', call => {
    const { _id } = needNotEnded(needShow(call, call.values.id));
    // A guest is known by their phone.
    const receiver = call.account?.user._id ?? String(call.headers['device-id']);
    call.world.live.stageOf(_id).waiting.add(receiver);
    return {};
  }),
  route('POST /api/live-fitting-room/activities/v1', call => {
    for (const activity of readBody<{ activities: LiveViewActivity[] }>(call).activities ?? []) {
      call.world.live.activities.push(activity);
    }
    return {};
  }),
];
