/*
 * Runs the whole live page against a simulated service and checks what the viewer sees and which
 * requests go out. `open` seeds the service's world, signs in `me` and renders `Page`; `openOnAir`
 * and `openRecording` build on it and wait until the record has reached the page. The native
 * player is replaced by a stub, so time moves when a test calls `playTo`, and the socket by `room`
 * and `setConnected`. `surface` and `setConnected` are filled in by rendering, so they work once a
 * page has been opened.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, useState } from 'react';
import { AppState, Keyboard, View } from 'react-native';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import type { LiveShowRecord } from '@/api/records/live';
import { AppStateProvider } from '@/hooks/core/appState';
import { SocketContext } from '@/hooks/shell/socket';
import { track } from '@/platform/analytics/track';
import { permissionService } from '@/platform/permissions';
import { VideoSurface, type VideoSurfaceProps } from '@/platform/video';
import { liveComments } from '@/state/live/liveComments';
import { liveReactions } from '@/state/live/liveReactions';
import { post } from '@/state/posts/post';
import { network } from '@/state/shell/network';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aLiveComment, aPlannedShow, aRecording, aShow } from '~/service/builders/aShow';
import type { World } from '~/service/world/world';
import { answerAlert } from '~/test/alerts';
import { scrollListToEnd } from '~/test/lists';
import { openScreen } from '~/test/openScreen';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import { HeartPair } from '../Hearts/HeartPair';
import { LivePost } from './LivePost';

jest.mock('@/platform/video', () => ({ VideoSurface: jest.fn() }));
jest.mock('@/platform/permissions', () => ({
  permissionService: { check: jest.fn(), request: jest.fn() },
}));
jest.mock('@/platform/analytics/track');
// Tests usually run without the wait between taps.
jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  DEBOUNCE_TIME: 1000,
}));

const SHOW = 'GET /api/live-fitting-room/s1/v1';
const COMMENTS = 'GET /api/live-fitting-room/comments/search/v1';
const REACTIONS = 'GET /api/live-fitting-room/reactions/search/v1';

const player = { seek: jest.fn(), seekBy: jest.fn(), goLive: jest.fn() };
let surface: VideoSurfaceProps;
// `clearAllMocks` forgets calls but keeps implementations, so this one, set once, serves every
// test. It stores the props of the latest render, which keeps `playTo` from calling an outdated
// callback.
jest.mocked(VideoSurface).mockImplementation(function Surface(props) {
  surface = props;
  useImperativeHandle(props.ref, () => player);
  return <View />;
});
/**
 * Time is in seconds here, while `videoTimestamp` and the requested windows are in milliseconds:
 * `playTo(4)` stands at 4000.
 */
const playTo = (currentTime: number) =>
  act(() => surface.onProgress?.({ currentTime, seekableDuration: 90 }));

const room = { joinRoom: jest.fn(), leaveRoom: jest.fn() };
let setConnected: (isConnected: boolean) => void;

const Page = () => {
  const [isConnected, setIsConnected] = useState(true);
  setConnected = next => act(() => setIsConnected(next));
  return (
    <AppStateProvider>
      <SocketContext value={{ ...room, isConnected }}>
        <LivePost liveId="s1" />
      </SocketContext>
    </AppStateProvider>
  );
};

beforeEach(() => {
  // Also empties the listeners recorded by `AppState.addEventListener`, which one test calls by
  // hand; those of earlier pages would otherwise be called as well.
  jest.clearAllMocks();
  AppState.currentState = 'active';
});

const me = aCustomer({ _id: 'me', name: 'Me' });

/**
 * `make` may fill the world before it returns the show. Returning undefined leaves the service
 * without shows: `[[]].flat()` is `[]`, while a show gives `[show]`.
 */
const open = async (make: (world: World) => ReturnType<typeof aShow> | undefined) => {
  const app = await openScreen(<Page />, {
    route: 'StreamViewer',
    signedInAs: me,
    before: ({ service: { world } }) => {
      world.shows = [make(world) ?? []].flat();
    },
  });
  return {
    ...app,
    dispatch: (action: { type: string }) => act(() => void app.store.dispatch(action)),
    queriesTo: (route: Parameters<typeof app.service.requestsTo>[0]) =>
      app.service.requestsTo(route).map(({ query }) => query),
  };
};
const openOnAir = async (given: Partial<LiveShowRecord> = {}) => {
  const app = await open(() => aShow({ _id: 's1', ...given }));
  // The field is drawn for a show on air, so its presence tells that the record has arrived.
  await screen.findByLabelText('Your comment');
  return app;
};

describe('a show on air', () => {
  test('is fetched and joined, and again after a reconnect; meanwhile comments are polled', async () => {
    const { service, queriesTo, unmount } = await openOnAir();
    // Opening alone asks for the show twice. The 4 after the reconnect is a total since the start,
    // not a second count.
    await eventually(() => expect(service.requestsTo(SHOW)).toHaveLength(2));
    await eventually(() =>
      expect(queriesTo(COMMENTS)).toEqual([{ fittingRoomId: 's1', limit: '10' }]),
    );
    expect(room.joinRoom.mock.calls).toEqual([['s1']]);

    // With the socket connected, progress sends no comment request. The query list below proves
    // it: after the first page there is one poll, and it found a comment added after these two
    // steps.
    playTo(2);
    playTo(3);
    setConnected(false);
    const missed = aLiveComment('s1', { body: 'Missed', videoTimestamp: 3500 });
    service.world.live.stageOf('s1').comments.unshift(missed);
    playTo(4);
    await screen.findByText('Missed');
    expect(queriesTo(COMMENTS).map(query => query['timestampFrom'])).toEqual([undefined, '1']);

    // No `playTo` follows this comment, so it has to come in through the fetch that the reconnect
    // starts.
    const last = aLiveComment('s1', { body: 'Since the last poll', videoTimestamp: 4500 });
    service.world.live.stageOf('s1').comments.unshift(last);
    setConnected(true);
    await screen.findByText('Since the last poll');
    await eventually(() => expect(service.requestsTo(SHOW)).toHaveLength(4));
    expect(room.joinRoom).toHaveBeenCalledTimes(2);
    unmount();
    expect(room.leaveRoom).toHaveBeenCalledTimes(2);
  });

  test('plays again when the app comes back, and never starts over', async () => {
    await openOnAir();
    for (const state of ['background', 'active'] as const) {
      act(() => {
        for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
          if (event === 'change') {
            listener(state);
          }
        }
      });
      expect(surface).toMatchObject({ paused: state === 'background', repeat: false });
    }
  });

  test('a comment stays in the field until it is accepted, and is listed once', async () => {
    const { service, dispatch, getNotice } = await openOnAir();
    const POST = 'POST /api/live-fitting-room/comments/v1';
    const field = screen.getByLabelText('Your comment');
    service.answer(POST, { status: 400, body: { message: 'Slow down' } });
    fireEvent.changeText(field, 'Nice!');
    // Two ways to submit in a row count as one: `bodiesOf` ends with two requests, this failed one
    // and the later one that is accepted.
    press('Send');
    fireEvent(field, 'submitEditing');
    await eventually(() => expect(getNotice()).toBe('Slow down'));
    expect(field).toHaveDisplayValue('Nice!');

    service.clearAnswers();
    press('Send');
    await eventually(() => expect(field).toHaveDisplayValue(''));
    // Plays the part of the socket's echo. It is the comment the service has just stored, so it
    // must merge with the listed one instead of adding a second.
    dispatch(liveComments.creators.addComment(service.world.live.stageOf('s1').comments[0] ?? {}));
    expect(await screen.findAllByText('Nice!')).toHaveLength(1);
    const sent = { fittingRoomId: 's1', body: 'Nice!' };
    expect(service.bodiesOf(POST)).toEqual([sent, sent]);
    expect(track).toHaveBeenCalledWith('live_commented', {
      liveId: 's1',
      isOnline: 'yes',
      streamer: 'no',
      predefined: 'no',
    });
  });

  test('a reader who has scrolled back is told of new comments, but not of older pages', async () => {
    const { dispatch, queriesTo, store } = await open(({ live }) => {
      for (let count = 0; count < 40; count++) {
        // `unshift` puts the newest first: c39 leads and c0 is last. A page of ten thus runs from
        // c39 to c30, which makes c30 the cursor of the next request.
        live.stageOf('s1').comments.unshift(aLiveComment('s1', { id: `c${count}`, body: 'Hi' }));
      }
      return aShow({ _id: 's1' });
    });
    await screen.findAllByText('Hi');
    await scrollListToEnd('liveChat');
    await eventually(() => expect(queriesTo(COMMENTS)[1]).toMatchObject({ last: 'c30' }));
    // Waits until the older page is in the list. Without this, the check for no "New comments"
    // could pass just because nothing had arrived yet.
    await eventually(() => {
      expect(liveComments.selectors.selectLoading(store.getState(), 's1')).toBe(false);
      const [chat] = screen.UNSAFE_getAllByProps({ testID: 'liveChat' });
      expect(chat?.props['data'].length).toBeGreaterThan(10);
    });
    expect(screen.queryByText('New comments')).toBeNull();

    dispatch(liveComments.creators.addComment(aLiveComment('s1', { body: 'Late' })));
    fireEvent.press(await screen.findByText('New comments'));
    expect(screen.queryByText('New comments')).toBeNull();
  });

  test('hearts: one sent a second, none for the own echo, and at most ten of others', async () => {
    const { service, dispatch } = await openOnAir();
    const countIncoming = () =>
      screen.getByTestId('incomingHearts').findAllByType(HeartPair.type).length;
    const receive = (createdAt: string, authorId: string) =>
      dispatch(
        liveReactions.creators.addReaction({ fittingRoom: { id: 's1' }, createdAt, authorId }),
      );
    // Time stands still from here, so the three taps fall within one second and no heart can
    // finish its flight before it is counted.
    jest.useFakeTimers();
    for (let taps = 0; taps < 3; taps++) {
      press('Send a heart');
    }
    receive('own', 'me');
    expect(countIncoming()).toBe(0);
    // Twelve reactions with different `createdAt` values, "0" to "11", leave ten hearts: the two
    // over the limit are not drawn.
    for (let count = 0; count < 12; count++) {
      receive(`${count}`, 'other');
    }
    expect(countIncoming()).toBe(10);
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(countIncoming()).toBe(0);
    jest.useRealTimers();

    press('Send a heart');
    // Two in all: one from the three quick taps and one from the tap just made. The received
    // reactions went to the store alone.
    await eventually(() => expect(service.world.live.stageOf('s1').reactions).toHaveLength(2));
  });

  test('hearts also fly on a phone that reduces motion', async () => {
    // Reanimated warns that the device's setting is overwritten.
    jest.spyOn(console, 'warn').mockReturnValueOnce();
    // A tree of its own, rendered first: the mode applies beyond it, and `screen` then follows the
    // page rendered after it.
    render(<ReducedMotionConfig mode={ReduceMotion.Always} />);
    const { dispatch } = await openOnAir();
    jest.useFakeTimers();
    const reaction = { fittingRoom: { id: 's1' }, createdAt: '1', authorId: 'other' };
    dispatch(liveReactions.creators.addReaction(reaction));
    // Two seconds in, the heart must still be there; the test above shows it gone after five. An
    // animation cut short by the setting would have ended by now.
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(screen.getByTestId('incomingHearts').findAllByType(HeartPair.type)).toHaveLength(1);
    jest.useRealTimers();
  });
});

describe('a recording', () => {
  const openRecording = async (given: Partial<LiveShowRecord> = {}) => {
    const app = await open(({ shop, live }) => {
      const [marked, unmarked] = [shop.products[0]?._id ?? '', shop.products.at(-1)?._id ?? ''];
      live.stageOf('s1').comments = [70, 60, 30].map(second =>
        aLiveComment('s1', { body: `At ${second}`, videoTimestamp: 1000 * second }),
      );
      // The first product carries a mark at 5000 milliseconds, so a hold on it seeks to 5; the
      // last has none and gets a notice instead.
      const products = [
        { id: marked, videoTimestamp: 5000, videoTimestamps: [5000] },
        { id: unmarked },
      ];
      return aRecording({ _id: 's1', products, ...given });
    });
    await screen.findByText('All items');
    const { products } = app.service.world.shop;
    return { ...app, marked: products[0], unmarked: products.at(-1) };
  };

  test('replays its chat in windows, whatever the player steps over, and after a jump', async () => {
    const { queriesTo, service } = await openRecording();
    const listWindows = (route: typeof COMMENTS | typeof REACTIONS) =>
      queriesTo(route).map(query => `${query['timestampFrom']}-${query['timestampTo']}`);
    // Each row adds one window to both routes, however many progress reports it holds: 1, 2 and
    // 2.9 give 2001-4000, and 5.9 with 7.1 give 6001-8000. From 7.1 to 61 is a jump, so the chat
    // is fetched from the start up to 62000, the end of the two-second window around 61.
    const expected: string[] = [];
    for (const [seconds, stretch] of [
      [[1, 2, 2.9], '2001-4000'],
      [[4], '4001-6000'],
      [[5.9, 7.1], '6001-8000'],
      [[61], '1-62000'],
    ] as const) {
      // This fixed answer ignores the query and includes the comment at 70 seconds, beyond the
      // window. With the player at 61 the page must hold it back, which is why two of the three
      // are counted below.
      if (stretch === '1-62000') {
        service.answer(COMMENTS, { data: service.world.live.stageOf('s1').comments });
      }
      seconds.forEach(playTo);
      expected.push(stretch);
      await eventually(() =>
        expect([listWindows(COMMENTS), listWindows(REACTIONS)]).toEqual([expected, expected]),
      );
    }
    await screen.findByText('At 60');
    expect(screen.getAllByText(/^At /)).toHaveLength(2);
    expect(screen.queryByLabelText('Your comment')).toBeNull();
    expect(room.joinRoom).not.toHaveBeenCalled();
  });

  test('its rail is explained once, seeks on a hold and opens products', async () => {
    const { marked, unmarked, getNotice, opened } = await openRecording();
    const findRow = (name = '') => screen.findByRole('button', { name });
    expect(screen.getByText('Got it')).toBeOnTheScreen();

    fireEvent(await findRow(unmarked?.description), 'longPress');
    expect(getNotice()).toBe('This item was not tagged during the live show');
    expect(screen.queryByText('Got it')).toBeNull();
    fireEvent(await findRow(marked?.description), 'longPress');
    expect(player.seek.mock.calls).toEqual([[5]]);
    for (let taps = 0; taps < 3; taps++) {
      press('Skip forward 15 seconds');
    }
    expect(player.seekBy.mock.calls).toEqual([[15]]);

    expect(screen.queryByRole('button', { name: /^Buy/ })).toBeNull();
    playTo(5);
    press(/^Buy/);
    expect(opened).toMatchObject([
      {
        name: 'Product',
        params: {
          routeKey: 's1Product',
          productId: marked?._id,
          context: 'live_viewer_reviewing_now',
          source: [{ sourceType: 'vod', sourceId: 's1' }],
        },
      },
    ]);
    expect(screen.queryByLabelText('Delete show')).toBeNull();
  });

  test('its host can delete it', async () => {
    const { service, getNotice } = await openRecording({ user: aPerson({ _id: 'me' }) });
    press('Delete show');
    await answerAlert('Delete');
    await eventually(() => expect(getNotice()).toBe('Live was deleted'));
    expect(service.world.shows).toEqual([]);
  });
});

describe('status overlays', () => {
  const LOST = 'It looks like your connection was lost';
  const ENDED = /^The live show has just ended/;

  test('follow the record, and a lost connection hides them all', async () => {
    const { dispatch, service } = await openOnAir();
    await eventually(() => expect(service.requestsTo(COMMENTS)).toHaveLength(1));
    await act(() => service.vanish());
    const dismiss = jest.spyOn(Keyboard, 'dismiss');
    const texts = /will continue soon|did not start|has just ended|connection was lost/;
    for (const [change, text] of [
      [{ isHostConnected: false }, 'Live show will continue soon'],
      [{ status: 0 }, 'The live show did not start'],
      [{ externalMediaStatus: 'transcoding' }, ENDED],
      [{ externalMediaStatus: 'ready' }, null],
    ] as const) {
      // The round before ended offline, so the connection comes back first; otherwise the new
      // status would stay hidden behind the lost-connection overlay.
      dispatch(network.creators.connectionChanged(true));
      dispatch(post.creators.updateData({ s1: change }));
      expect(screen.queryAllByText(texts)).toEqual(text ? [screen.getByText(text)] : []);
      dispatch(network.creators.connectionChanged(false));
      // `getByText` throws on more than one match, so this also proves that the status overlay has
      // gone.
      expect(screen.getByText(texts)).toHaveTextContent(LOST);
    }
    expect(dismiss).toHaveBeenCalled();
    expect(track).toHaveBeenCalledWith('live_viewer_will_continue_ended', {
      duration: expect.any(Number),
    });
  });

  test('a show that is gone has ended, and offers no host to follow or visit', async () => {
    await open(() => undefined);
    await screen.findByText(ENDED);
    expect(screen.getAllByRole('button').map(({ props }) => props['accessibilityLabel'])).toEqual([
      'Back',
    ]);
  });

  test('a show that the server failed to send can be asked for again', async () => {
    // `open` is not used, since the failing answer has to be in place before the page's first
    // request.
    const { service } = await openScreen(<Page />, {
      route: 'StreamViewer',
      before: ({ service }) => {
        service.world.shows = [aShow({ _id: 's1' })];
        service.answer(SHOW, { status: 500, body: {} });
      },
    });
    await screen.findByText('Something went wrong. Please try again.');
    service.clearAnswers();
    press('Try again');
    await screen.findByLabelText('Your comment');
  });

  test('"Notify me" needs the permission, and comes back when the request fails', async () => {
    // That is one day, one hour and two and a half minutes ahead. The spare half minute keeps the
    // label at "2 mins" while the page opens.
    const scheduledOn = new Date(Date.now() + 25 * 3_600_000 + 150_000).toISOString();
    const { service, opened, getNotice } = await open(() =>
      aPlannedShow({ _id: 's1', publishStatus: 'scheduled', scheduledOn }),
    );
    const findButton = (name: string) => screen.findByLabelText(name);
    await screen.findByLabelText(/^1 day, 1 hour, 2 mins/);

    jest.mocked(permissionService.check).mockResolvedValue('blocked');
    fireEvent.press(await findButton('Notify me'));
    await eventually(() => expect(opened).toMatchObject([{ name: 'NotificationsBlocked' }]));

    // Unlike "blocked", "denied" leads to a request for the permission. Even when that ends in
    // "denied" the registration is sent, as the notice is the service's own message.
    jest.mocked(permissionService.check).mockResolvedValue('denied');
    jest.mocked(permissionService.request).mockResolvedValue('denied');
    service.answer('POST /social/live-shows/s1/notifications/register', {
      status: 400,
      body: { message: 'Not now' },
    });
    fireEvent.press(await findButton('Notify me'));
    await eventually(() => expect(getNotice()).toBe('Not now'));

    service.clearAnswers();
    // The button came back after the failure, so it can be pressed again. The permission mocks
    // still answer "denied".
    fireEvent.press(await findButton('Notify me'));
    await eventually(() => expect([...service.world.live.stageOf('s1').waiting]).toEqual(['me']));
    expect(await findButton('You Got it :)')).toBeDisabled();
  });
});
