import type { LinkedPage, NumberedPage, Page } from '@/api/records/common';
import type {
  LiveCommentRecord,
  LiveFriendsAnswer,
  LiveGroupRecord,
  LiveReactionRecord,
  LiveShowAnswer,
  LiveShowFields,
  LiveShowRecord,
  ProductInShow,
} from '@/api/records/live';
import type { PhoneContact } from '@/api/records/user';
import { aPost, type LookRecord } from '../../builders/aPost';
import { hashOf, newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { listPeople } from '../../world/world';
import { numberedPage } from '../paging';

const findShow = ({ world }: Call, isMeant: (show: LookRecord) => boolean) => {
  const show = world.shows.find(isMeant);
  if (!show) {
    throw new Refusal(404, 'LR002', 'There is no such show.');
  }
  return show;
};

/** Only the host changes a show. */
const change = (call: Call<{ id: string }>, fields: LiveShowFields): LiveShowAnswer => {
  const show = findShow(call, ({ _id }) => _id === call.values.id);
  if (show.user?._id !== signedIn(call).user._id) {
    throw new Refusal(403, 'LR003', 'This show is not yours.');
  }
  Object.assign(show, fields, { updatedAt: new Date().toISOString() });
  return { data: show };
};

/** Tells everybody in the show's room, as the real service does. */
const announce = (call: Call, event: string, { data }: LiveShowAnswer): LiveShowAnswer => {
  call.tell(event, data, { showId: data._id ?? '' });
  return { data };
};

export const liveRoutes: readonly Route[] = [
  route(
    'GET /api/live-fitting-room/:id/v1',
    (call): LiveShowAnswer => ({
      data: findShow(call, ({ _id }) => _id === call.values.id),
    }),
  ),
  route(
    'GET /api/live-fitting-room/by-hash/:hash/v1',
    (call): LiveShowAnswer => ({
      data: findShow(call, ({ _id }) => hashOf(_id) === call.values.hash),
    }),
  ),
  route(
    'POST /api/live-fitting-room/search-live-shopping-shows/v1',
    (call): NumberedPage<LiveShowRecord> => numberedPage(call, call.world.shows),
  ),
  route(
    'GET /api/live-fitting-room/group/search/v1',
    (): NumberedPage<LiveGroupRecord> => ({
      data: [],
      meta: { hasNextPage: false },
    }),
  ),
  route(
    'GET /api/live-fitting-room/by-group/:id/v1',
    (): LinkedPage<LiveShowRecord> => ({
      data: [],
      isLast: true,
    }),
  ),
  route('GET /api/live-fitting-room/feed/watch-live-for-feed/v3', ({ world }) => ({
    hasShowOnline: world.shows.some(({ status }) => status === 1),
  })),

  route('POST /api/live-fitting-room/v1', async (call): Promise<LiveShowRecord> => {
    const { world } = call;
    const host = signedIn(call).user;
    const { photo, title } = readBody<{ photo: File; title: string }>(call);
    const show = aPost({
      type: 'live',
      title,
      imageUrl: photo instanceof Blob ? await world.uploads.keep(photo) : undefined,
      publishStatus: 'draft',
      video: undefined,
      products: [],
      user: listPeople(world).find(({ _id }) => _id === host._id),
    });
    world.shows.unshift(show);
    return show;
  }),
  route('PUT /api/live-fitting-room/:id/v1', call => change(call, readBody<LiveShowFields>(call))),
  route('DELETE /api/live-fitting-room/:id/v1', call => {
    const { data } = change(call, {});
    call.world.shows = call.world.shows.filter(show => show !== data);
    return {};
  }),
  route('PUT /social/live-shows/:id/products/v1', (call): { data: ProductInShow[] } => {
    const { products: ids = [] } = readBody<{ products: string[] }>(call);
    const products = ids.map(id => ({
      id,
      sizelessSku: call.world.shop.products.find(({ _id }) => _id === id)?.sizelessSku,
    }));
    announce(call, 'productsChanged', change(call, { products }));
    return { data: products };
  }),
  route('POST /api/live-fitting-room/:id/schedule/v1', call =>
    change(call, { publishStatus: 'scheduled' }),
  ),
  route('POST /api/live-fitting-room/:id/publish/v1', call =>
    announce(call, 'transmissionPrepared', change(call, { publishStatus: 'published' })),
  ),
  route('POST /api/live-fitting-room/:id/will-broadcast/v1', call =>
    change(call, { streamerStartedBroadcastAt: new Date().toISOString() }),
  ),
  route('POST /api/live-fitting-room/:id/is-broadcasting/v1', call =>
    announce(call, 'transmissionStarted', change(call, { status: 1, isHostConnected: true })),
  ),
  route('POST /api/live-fitting-room/:id/finish/v1', call =>
    announce(call, 'transmissionFinished', change(call, { status: 2, isHostConnected: false })),
  ),
  route('POST /api/live-fitting-room/:id/reviewProduct/v1', call => {
    announce(call, 'reviewedProductUpdated', change(call, {}));
    return {};
  }),

  route('POST /api/live-fitting-room/comments/v1', (call): LiveCommentRecord => {
    const { fittingRoomId = '', body } = readBody<{ fittingRoomId: string; body: string }>(call);
    const { name, username, picture } = signedIn(call).user;
    const comment: LiveCommentRecord = {
      id: newId('liveComment'),
      type: 'Comment',
      body,
      createdAt: new Date().toISOString(),
      user: { name: name ?? username, picture: picture ?? undefined },
      fittingRoom: { id: fittingRoomId },
    };
    call.tell('liveCommentAdded', comment, { showId: fittingRoomId });
    return comment;
  }),
  route(
    'GET /api/live-fitting-room/comments/search/v1',
    (): Page<LiveCommentRecord> => ({
      data: [],
      isLast: true,
    }),
  ),
  route('POST /api/live-fitting-room/reactions/v1', () => ({})),
  route(
    'GET /api/live-fitting-room/reactions/search/v1',
    (): Page<LiveReactionRecord> => ({
      data: [],
      isLast: true,
    }),
  ),
  route(
    'POST /api/live-fitting-room/invite-friends/search/v2',
    (call): LiveFriendsAnswer => ({
      connected: [],
      mivoUsers: call.world.people.slice(0, 5),
      notOnPlatform: readBody<{ phoneBook: PhoneContact[] }>(call).phoneBook ?? [],
    }),
  ),
  route('POST /api/live-fitting-room/invite-friends/v1', () => ({})),
  route('POST /api/live-fitting-room/comments/share/v1', () => ({})),
  route('POST /social/live-shows/:id/notifications/register', () => ({})),
  route('POST /api/live-fitting-room/activities/v1', () => ({})),
];
