import type { LiveShowRecord } from '@/api/records/live';
import type { Action, AppState } from '@/state/kit';
import {
  broadcastStarted,
  liveCreate,
  liveDelete,
  liveFinish,
  liveProducts,
  livePublish,
  liveReviewProduct,
  liveSchedule,
  liveUpdate,
  willBroadcast,
} from '@/state/live/hostRequests';
import { liveInviteFriends } from '@/state/live/invitations';
import { live } from '@/state/live/live';
import { liveCommentAdd, liveComments, liveCommentsList } from '@/state/live/liveComments';
import { liveNotifyShared } from '@/state/live/liveNotifyShared';
import { liveReactionAdd } from '@/state/live/liveReactions';
import { notifyMeLive } from '@/state/live/notifyMeLive';
import { userPosts } from '@/state/social/userPosts';
import { aPerson } from '../../service/builders/aPerson';
import { aPlannedShow, aRecording, aShow } from '../../service/builders/aShow';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

jest.mock('expo-file-system', () => ({
  File: jest.fn(() => ({ bytes: async () => Buffer.from('a picture') })),
}));

const ID = 's1';
const data = { liveId: ID };
const host = { _id: 'me', streamingEnabled: true };

const findShow = ({ service }: WeatherApp) => service.world.shows.find(({ _id }) => _id === ID);

const listMarks = ({ products = [] }: Pick<LiveShowRecord, 'products'>) =>
  products.flatMap(({ id, videoTimestamps = [] }) => videoTimestamps.map(() => id));

const FETCH_SHOW = live.creators.fetch({ data: ID });

type Fields = Partial<LiveShowRecord>;

/** What host and viewers see of a show. */
const describeShow = (show: Fields = {}) => ({
  title: show.title,
  products: show.products?.map(({ id }) => id),
  marks: listMarks(show),
  published: show.publishStatus,
  media: show.externalMediaStatus,
  isOnAir: show.status === 1,
  hasBegun: !!show.streamerStartedBroadcastAt,
});

const hosted = (
  make: (given: Fields) => ReturnType<typeof aShow>,
): Pick<Row, 'customer' | 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> => ({
  customer: host,
  prepare: ({ service: { world } }) => {
    const user = aPerson({ _id: 'me' });
    const products = [{ id: 'a' }, { id: 'b' }];
    world.shows = [make({ _id: ID, title: 'Before', user, products })];
  },
  read: [FETCH_SHOW],
  readRoute: 'GET /api/live-fitting-room/:id/v1',
  seen: state => describeShow(live.selectors.selectItem(state, ID) as Fields),
  held: app => describeShow(findShow(app)),
});

const onAir = hosted(aShow);
const planned = hosted(aPlannedShow);
const waiting = hosted(given => aShow({ status: 0, ...given }));

const shown = (fields: Partial<ReturnType<typeof describeShow>>) => ({
  ...{ title: 'Before', products: ['a', 'b'], marks: [] },
  ...{ published: 'published', media: 'transmission', isOnAir: false, hasBegun: false },
  ...fields,
});
const draft = { published: 'draft', media: 'pending' } as const;

const present =
  (...products: string[]) =>
  () => [liveProducts.creators.fetch({ data: { ...data, products } }), FETCH_SHOW];
const mark = (id: string) => () => [
  liveReviewProduct.creators.fetch({ data: { ...data, payload: { id, videoTimestamp: 5 } } }),
  FETCH_SHOW,
];

const room = { fittingRoomId: ID };
const FETCH_CHAT = liveComments.creators.fetch({ data: { ...room, limit: 10 } });

const chat: Pick<Row, 'customer' | 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> = {
  customer: { name: 'Mia' },
  prepare: ({ service: { world } }) => {
    world.shows = [aShow({ _id: ID })];
  },
  read: [FETCH_CHAT],
  readRoute: 'GET /api/live-fitting-room/comments/search/v1',
  seen: (state: AppState) =>
    liveCommentsList.selectors.selectItems(state, ID).map(({ body, type }) => body ?? type),
  held: app => app.service.world.live.stageOf(ID).comments.map(({ body, type }) => body ?? type),
};

const write = (body: string) => () => [liveCommentAdd.creators.fetch({ data: { ...room, body } })];
const sendHeart = () => [liveReactionAdd.creators.fetch({ data: { ...room, type: 'Like' } })];
const share = (): Action[] => [liveNotifyShared.creators.fetch({ data: room }), FETCH_CHAT];

testInAllWeathers([
  {
    ...chat,
    name: 'a comment is written, and the same again',
    act: write('Nice!'),
    route: 'POST /api/live-fitting-room/comments/v1',
    next: write('Nice!'),
    expected: ['Nice!'],
    expectedNext: ['Nice!', 'Nice!'],
  },
  {
    ...chat,
    name: 'a show is shared',
    act: share,
    route: 'POST /api/live-fitting-room/comments/share/v1',
    expected: ['LiveShared'],
  },
  {
    ...chat,
    name: 'a heart is sent',
    act: sendHeart,
    route: 'POST /api/live-fitting-room/reactions/v1',
    seen: undefined,
    held: app => app.service.world.live.stageOf(ID).reactions.length,
    expected: 1,
  },
  {
    ...chat,
    name: 'friends are invited, one of them by a text message',
    act: () => [
      liveInviteFriends.creators.fetch({
        data: { ...room, users: ['zora'], viaSms: [{ phoneNumber: '555' }] },
      }),
    ],
    route: 'POST /api/live-fitting-room/invite-friends/v1',
    seen: undefined,
    held: ({ service: { world } }) => [
      [...world.live.stageOf(ID).invited],
      world.outbox.letters.map(({ to }) => to),
    ],
    expected: [['zora'], ['555']],
  },
  {
    ...chat,
    name: 'the customer wants to hear of the start',
    act: () => [notifyMeLive.creators.fetch({ data: ID })],
    route: 'POST /social/live-shows/:id/notifications/register',
    seen: undefined,
    held: app => [...app.service.world.live.stageOf(ID).waiting],
    expected: ['me'],
  },
  {
    ...chat,
    name: 'a show is created',
    customer: host,
    act: () => [
      liveCreate.creators.fetch({
        data: { photo: { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }, title: 'New' },
      }),
    ],
    route: 'POST /api/live-fitting-room/v1',
    seen: undefined,
    held: app => app.service.world.shows.map(({ title }) => title),
    expected: ['New', 'Trying it all on'],
  },
  {
    ...planned,
    name: "a show's name and its products are saved, and other products",
    act: () => [
      liveUpdate.creators.fetch({ data: { ...data, products: [{ id: 'a' }], title: 'After' } }),
    ],
    route: 'PUT /api/live-fitting-room/:id/v1',
    next: () => [liveUpdate.creators.fetch({ data: { ...data, products: [{ id: 'b' }] } })],
    expected: shown({ ...draft, title: 'After', products: ['a'] }),
    expectedNext: shown({ ...draft, title: 'After', products: ['b'] }),
  },
  {
    ...planned,
    name: 'a show is announced',
    act: () => [liveSchedule.creators.fetch({ data })],
    route: 'POST /api/live-fitting-room/:id/schedule/v1',
    expected: shown({ ...draft, published: 'scheduled' }),
  },
  {
    ...planned,
    name: 'a show is published',
    act: () => [livePublish.creators.fetch({ data: { ...data, channelType: 'rtmp' } })],
    route: 'POST /api/live-fitting-room/:id/publish/v1',
    expected: shown({}),
  },
  {
    ...waiting,
    name: 'a broadcast is announced, and has started',
    act: () => [willBroadcast.creators.fetch({ data: ID })],
    route: 'POST /api/live-fitting-room/:id/will-broadcast/v1',
    next: () => [broadcastStarted.creators.fetch({ data: { ...data, connectionDeltaInMs: 5 } })],
    expected: shown({ hasBegun: true }),
    expectedNext: shown({ hasBegun: true, isOnAir: true }),
  },
  {
    ...onAir,
    name: "a show's products are changed, and changed again",
    act: present('a'),
    route: 'PUT /social/live-shows/:id/products/v1',
    next: present('b', 'a'),
    expected: shown({ isOnAir: true, products: ['a'] }),
    expectedNext: shown({ isOnAir: true, products: ['b', 'a'] }),
  },
  {
    ...onAir,
    name: "a show's products are changed, and it is ended",
    act: present('a'),
    route: 'PUT /social/live-shows/:id/products/v1',
    next: () => [liveFinish.creators.fetch({ data: ID }, { retry: true }), FETCH_SHOW],
    expected: shown({ isOnAir: true, products: ['a'] }),
    expectedNext: shown({ media: 'transcoding', products: ['a'] }),
  },
  {
    ...onAir,
    name: 'the host turns to a product',
    act: mark('a'),
    route: 'POST /api/live-fitting-room/:id/reviewProduct/v1',
    expected: shown({ isOnAir: true, marks: ['a'] }),
  },
  {
    ...onAir,
    name: 'a show is ended',
    act: () => [liveFinish.creators.fetch({ data: ID }, { retry: true })],
    route: 'POST /api/live-fitting-room/:id/finish/v1',
    expected: shown({ media: 'transcoding' }),
  },
  {
    ...hosted(aRecording),
    name: 'a recording is deleted',
    act: () => [liveDelete.creators.fetch({ data: { ...data, userId: 'me' } })],
    route: 'DELETE /api/live-fitting-room/:id/v1',
    read: [userPosts.creators.fetch({ data: { userId: 'me' } })],
    readRoute: 'GET /api/user-content/mixed/v2',
    seen: state => userPosts.selectors.selectItems(state, 'me').includes(ID),
    held: app => !!findShow(app),
    expected: false,
  },
]);
