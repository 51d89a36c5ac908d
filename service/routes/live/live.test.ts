/*
 * Tests live shows against a whole running service, over HTTP and sockets, with cleo as the host
 * of show `s1` and ann as a viewer. `goOnAir` takes the show through the hosting routes and
 * returns a sender for segments, and `watch` joins the room and records its events. The helpers
 * read the shared `service`, which is started anew for each test.
 */
import { io } from 'socket.io-client';
import type { LiveShowRecord } from '@/api/records/live';
import { eventually } from '../../../test/startApp';
import { aPlannedShow } from '../../builders/aShow';
import { type Service, startService } from '../../startService';
import { listPeople } from '../../world/world';

const SHOW = 'api/live-fitting-room/s1';

let service: Service;
/**
 * Sockets to close before the service stops. `splice(0)` empties the list as it is read, so
 * nothing is left over for the next test.
 */
const closers: (() => unknown)[] = [];

beforeEach(async () => {
  service = await startService();
  const { world } = service;
  const user = listPeople(world).find(({ _id }) => _id === 'cleo');
  world.shows.unshift(aPlannedShow({ _id: 's1', user, products: [{ id: 'p1' }] }));
});
afterEach(async () => {
  for (const close of closers.splice(0)) {
    close();
  }
  jest.restoreAllMocks();
  await service.close();
});

const tokenOf = (name: string) => {
  const account = service.world.accounts.find(`${name}@mivo.test`);
  return account && service.world.accounts.issue(account).access_token;
};

/**
 * Paths have no leading slash, because the service's address ends with one. Even an empty body
 * object makes the request a POST.
 */
const ask = async (name: string, path: string, body?: object) => {
  const response = await fetch(`${service.url}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { Authorization: `Bearer ${tokenOf(name)}` },
    body: body && JSON.stringify(body),
  });
  return (await response.json()) as { data: LiveShowRecord; liveFittingRoom?: string | null };
};

/**
 * Resolves a relative address from a playlist against the service and leaves an absolute one as it
 * is.
 */
const readText = async (address = '') => (await fetch(new URL(address, service.url).href)).text();

const goOnAir = async () => {
  // Publishing has to come first: the next two calls are refused for an unpublished show, and the
  // answer holds the address for segments.
  const { data } = await ask('cleo', `${SHOW}/publish/v1`, { channelType: 'rtmp' });
  await ask('cleo', `${SHOW}/will-broadcast/v1`, {});
  await ask('cleo', `${SHOW}/is-broadcasting/v1`, {});
  // The part's name is both its path and its content, so a test can read a segment back and see
  // which one it is.
  const send = async (part: string, to = data.liveChannel?.options?.ingestUrl) => {
    const request = { method: 'POST', headers: { 'Content-Type': 'video/mp4' }, body: part };
    return (await fetch(`${to}/${part}?duration=1`, request)).status;
  };
  return { send, readPlaylist: () => readText(data.video?.hls) };
};

/** Enters the show's room, and waits until what is said there is heard. */
const watch = async (name: string) => {
  const socket = io(service.url, { auth: { token: tokenOf(name) }, transports: ['websocket'] });
  const events: [string, LiveShowRecord][] = [];
  socket.onAny((event, payload) => events.push([event, payload]));
  socket.emit('joinRoom', { roomId: 's1' });
  closers.push(() => socket.close());
  // Joining gives no sign of its own here, so a greeting is repeated until one arrives. The
  // recorded events therefore begin with at least one "hello".
  await eventually(() => {
    service.tell('hello', {}, { showId: 's1' });
    expect(events).not.toEqual([]);
  });
  return { socket, events, last: (event: string) => events.findLast(([is]) => is === event)?.[1] };
};

test('segments become a playlist that marks each break and ends with the show', async () => {
  const { send, readPlaylist } = await goOnAir();
  const statuses = [];
  for (const part of ['a/init', 'a/0', 'a/0', 'a/2', 'a/1', 'b/init', 'b/0', 'a/2']) {
    statuses.push(await send(part));
  }
  // The repeated `a/0` is accepted but appears once in the playlist. `a/2` is refused first
  // because `a/1` is still to come, and at the end because take `b` has begun.
  expect(statuses).toEqual([200, 200, 200, 409, 200, 200, 200, 409]);
  expect(await send('b/1', `${service.url}ingest/guessed`)).toBe(404);

  const playlist = await readPlaylist();
  const addresses = playlist.match(/\/media\/[^"\n]+/g) ?? [];
  expect(await Promise.all(addresses.map(address => readText(address)))).toEqual([
    ...['a/init', 'a/0', 'a/1'],
    ...['b/init', 'b/0'],
  ]);
  // Each take brings its own MAP, with a DISCONTINUITY between them. There is no ENDLIST while the
  // show runs.
  expect(playlist.match(/(?<=#EXT-X-)(MAP|DISCONTINUITY|ENDLIST)/g)).toEqual([
    'MAP',
    'DISCONTINUITY',
    'MAP',
  ]);

  await ask('cleo', `${SHOW}/finish/v1`, {});
  expect(await readPlaylist()).toMatch(/#EXT-X-ENDLIST\n$/);
  // The segment would follow `b/0` correctly; it is refused because the show has ended.
  expect(await send('b/1')).toBe(409);
});

test('a mark after a break lies where the video shows it', async () => {
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start + 1000);
  const { send } = await goOnAir();
  const show = service.world.shows[0];
  // Mocking `Date.now` does not affect `new Date()`, so the start that the route recorded is
  // replaced with one that fits the mocked clock.
  Object.assign(show ?? {}, { streamerStartedBroadcastAt: new Date(start).toISOString() });
  await send('a/init');
  await send('a/0');
  // A minute passes by the clock, while the video has only one second so far.
  clock.mockReturnValue(start + 61_000);
  await send('b/init');
  await send('b/0');

  // `b/0` arrives at 61000 ms and lasts 1000, so it covers 60000 to 61000 by the clock and 1000 to
  // 2000 in the video. The mark at 60500 thus lies at 1500.
  await ask('cleo', `${SHOW}/reviewProduct/v1`, { id: 'p1', videoTimestamp: 60_500 });
  expect(show?.products).toEqual([{ id: 'p1', videoTimestamp: 1500, videoTimestamps: [1500] }]);
});

test('the room hears of viewers, a silent host and the recording, but never of the channel', async () => {
  // Shortened before the show starts, so that both timers run out within the test.
  Object.assign(service.world.live.waits, { hostSilence: 50, transcoding: 50 });
  const host = await watch('cleo');
  const ann = await watch('ann');
  // Both sockets are in the room, but the host does not count as a viewer.
  await eventually(() => expect(host.last('viewersUpdated')?.viewers).toBe(1));

  const { send } = await goOnAir();
  expect((await ask('cleo', 'api/user/me/v2')).liveFittingRoom).toBe('s1');
  await send('a/init');
  await send('a/0');
  // Nothing is sent after `a/0`, so the silence timer marks the host as gone.
  await eventually(() => expect(ann.last('isHostConnectedUpdated')?.isHostConnected).toBe(false));
  await ask('cleo', `${SHOW}/finish/v1`, {});
  await eventually(() =>
    expect(ann.last('vodReady')).toMatchObject({
      id: 's1',
      externalMediaStatus: 'ready',
      video: { hls: `${service.url}media/streams/s1/index.m3u8` },
    }),
  );
  expect((await ask('cleo', 'api/user/me/v2')).liveFittingRoom).toBeNull();
  // The segment address contains "ingest", so its absence shows that neither the events nor the
  // show's record gave it to a viewer.
  expect(JSON.stringify([ann.events, await ask('ann', `${SHOW}/v1`)])).not.toContain('ingest');

  ann.socket.close();
  await eventually(() => expect(host.last('viewersUpdated')?.viewers).toBe(0));
});
