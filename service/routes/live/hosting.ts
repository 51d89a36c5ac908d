/*
 * Takes a host's show from planning to its recording. Publishing prepares the channel and the
 * playlist, `will-broadcast` notes the start, `is-broadcasting` sets the show live, and finishing
 * ends it and later reports the recording as ready. The guards keep that order: changes need an
 * open show of the caller's own, and the broadcasting steps need a published one. `announce`
 * changes the show and tells its room, while `changeShow` is used where no event is named.
 */
import { randomUUID } from 'node:crypto';
import type { LiveShowAnswer, LiveShowRecord, ProductInShow } from '@/api/records/live';
import { aPlannedShow, playlistOf, type ShowRecord } from '../../builders/aShow';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { announce, changeShow, findPosition } from '../../world/live/room';
import { getHasEnded } from '../../world/live/shows';
import { findSize } from '../../world/shop';
import { listPeople } from '../../world/world';
import { needNotEnded, needOwnShow } from './findShow';

type ShowCall = Call<{ id: string }>;

const now = () => new Date().toISOString();

/** Milliseconds, which a form sends as text. */
const toDate = (time: unknown) => (Number(time) ? new Date(Number(time)).toISOString() : undefined);

/**
 * Ownership is checked first, so a stranger learns that the show is not theirs even when it has
 * ended.
 */
const needOpenShow = (call: ShowCall) => needNotEnded(needOwnShow(call));

const needPublishedShow = (call: ShowCall) => {
  const show = needOpenShow(call);
  if (show.publishStatus !== 'published') {
    throw new Refusal(409, 'LR006', 'This show is not published yet.');
  }
  return show;
};

/** A product that stays in the show keeps its marks. */
const toProducts = ({ world }: Call, show: ShowRecord, ids: readonly string[]): ProductInShow[] =>
  [...new Set(ids)].map(
    id =>
      show.products?.find(product => product.id === id) ?? {
        id,
        sizelessSku: findSize(world.shop, id)?.sizelessSku,
      },
  );

const tellOfStart = ({ world }: Call, { _id, title, shareLink = '' }: ShowRecord) => {
  // `waiting` holds user ids. Clearing it at the end means that a repeated `is-broadcasting` call
  // does not write to the same people again.
  const { waiting } = world.live.stageOf(_id);
  for (const { user } of world.accounts.all.filter(({ user }) => waiting.has(user._id))) {
    world.outbox.send({ to: user.email, text: `"${title}" is live now`, code: shareLink });
  }
  waiting.clear();
};

export const hostingRoutes: readonly Route[] = [
  route('POST /api/live-fitting-room/v1', async (call): Promise<LiveShowRecord> => {
    const { world } = call;
    const host = signedIn(call).user;
    if (!host.streamingEnabled) {
      throw new Refusal(403, 'LR001', 'Your account cannot host live shows.');
    }
    const { photo, title, scheduledOn } = readBody<{
      photo: File;
      title: string;
      scheduledOn: string;
    }>(call);
    // Only a real upload is kept as the image. Any other `photo` value leaves the show without
    // one.
    const show = aPlannedShow({
      title,
      imageUrl: photo instanceof Blob ? await world.uploads.keep(photo) : undefined,
      scheduledOn: toDate(scheduledOn),
      user: listPeople(world).find(({ _id }) => _id === host._id),
    });
    world.shows.unshift(show);
    return show;
  }),
  route('PUT /api/live-fitting-room/:id/v1', (call): LiveShowAnswer => {
    const show = needOpenShow(call);
    const { products, title, scheduledOn } = readBody<{
      products: { id: string }[];
      title: string;
      scheduledOn: number;
    }>(call);
    // Without a product list the current one stays, whereas an empty list removes all products.
    const ids = (products ?? show.products ?? []).map(({ id }) => id);
    // An empty title or a time that is missing, zero or not a number keeps the old value.
    const data = announce(call, 'productsChanged', show, {
      products: toProducts(call, show, ids),
      title: title || show.title,
      scheduledOn: toDate(scheduledOn) ?? show.scheduledOn,
    });
    return { data };
  }),
  route('PUT /social/live-shows/:id/products/v1', (call): { data: ProductInShow[] } => {
    const show = needOpenShow(call);
    // Here a missing list counts as empty, unlike in the route above. Repeated ids are merged by
    // `toProducts`.
    const products = toProducts(call, show, readBody<{ products: string[] }>(call).products ?? []);
    announce(call, 'productsChanged', show, { products });
    return { data: products };
  }),
  route('DELETE /api/live-fitting-room/:id/v1', call => {
    const { world } = call;
    // An ended show can be deleted too, so this does not ask for an open one.
    const show = needOwnShow(call);
    if (!getHasEnded(show)) {
      announce(call, 'transmissionFinished', show, {
        status: 0,
        externalMediaStatus: 'transcoding',
      });
    }
    // The room is told before this point, while the show and its stage are still there.
    world.shows = world.shows.filter(other => other !== show);
    world.live.remove(show._id);
    return {};
  }),

  route(
    'POST /api/live-fitting-room/:id/schedule/v1',
    (call): LiveShowAnswer => ({
      data: changeShow(needOpenShow(call), { publishStatus: 'scheduled' }),
    }),
  ),
  // Whichever channel is asked for, the only one here takes segments over HTTP.
  route('POST /api/live-fitting-room/:id/publish/v1', (call): LiveShowAnswer => {
    const show = needOpenShow(call);
    // This new address is used only if the show has no channel yet. Publishing again keeps the old
    // channel and the first `publishedAt`, so a publisher that already sends can go on.
    const ingestUrl = `http://${call.headers.host}/ingest/${randomUUID()}`;
    const data = announce(call, 'transmissionPrepared', show, {
      publishStatus: 'published',
      publishedAt: show.publishedAt ?? now(),
      externalMediaStatus: 'transmission',
      liveChannel: show.liveChannel ?? { type: 'rtmp', options: { ingestUrl } },
      video: { hls: playlistOf(show._id), thumbUrl: show.imageUrl },
    });
    return { data };
  }),
  route('POST /api/live-fitting-room/:id/will-broadcast/v1', (call): LiveShowAnswer => {
    const show = needPublishedShow(call);
    // A repeated call keeps the first start, since the marks of products are counted from it.
    const streamerStartedBroadcastAt = show.streamerStartedBroadcastAt ?? now();
    return { data: changeShow(show, { streamerStartedBroadcastAt }) };
  }),
  route('POST /api/live-fitting-room/:id/is-broadcasting/v1', (call): LiveShowAnswer => {
    const show = needPublishedShow(call);
    tellOfStart(call, show);
    return {
      data: announce(call, 'transmissionStarted', show, { status: 1, isHostConnected: true }),
    };
  }),
  route('POST /api/live-fitting-room/:id/reviewProduct/v1', call => {
    const show = needPublishedShow(call);
    const { id, videoTimestamp = 0 } = readBody<{ id: string; videoTimestamp: number }>(call);
    const product = show.products?.find(entry => entry.id === id);
    if (!product) {
      throw new Refusal(404, 'LR007', 'This item is not in the show.');
    }
    // The host counts from the start by the clock, but the video has no breaks.
    const start = Date.parse(show.streamerStartedBroadcastAt ?? '');
    // `findPosition` turns the clock time of the mark into a place in the video. A start at
    // 12:00:00 and a `videoTimestamp` of 60500 ask for the place of 12:01:00.5. Without a start,
    // `Date.parse` gives NaN and the number is used as sent.
    const mark = start ? findPosition(call.world, show, start + videoTimestamp) : videoTimestamp;
    product.videoTimestamps = [...(product.videoTimestamps ?? []), mark];
    // Keeps the first mark, while the list above collects them all: marks at 1500 and 4000 leave
    // 1500 here.
    product.videoTimestamp ??= mark;
    // The product was changed in place, so there is nothing to pass on and the call only tells the
    // room.
    announce(call, 'reviewedProductUpdated', show, {});
    return {};
  }),
  // The channel stays in the record: without it the host's screen would wait for one.
  route('POST /api/live-fitting-room/:id/finish/v1', (call): LiveShowAnswer => {
    const { live } = call.world;
    // Does not demand an open show, so finishing twice returns the show again without a second
    // announcement or timer.
    const show = needOwnShow(call);
    if (!getHasEnded(show)) {
      announce(call, 'transmissionFinished', show, {
        status: 0,
        isHostConnected: false,
        externalMediaStatus: 'transcoding',
      });
      // The answer goes out before this runs, so the caller still sees "transcoding" and hears of
      // the recording through the room.
      live.later(show._id, live.waits.transcoding, () =>
        announce(call, 'vodReady', show, { externalMediaStatus: 'ready' }),
      );
    }
    return { data: show };
  }),
];
