/*
 * Plays the host's part on the recorder screen inside a started app with a fake server. The
 * publisher, permissions, alerts, tracking and error reports are mocked, while the store and the
 * screens are real. `commands` records what the publisher is told, and `publisher` holds its
 * latest props, so a test can call the callbacks as the device would. The opening helpers build on
 * each other, from `open` to `openReady` to `openOnAir`. Time is moved by pinning `Date.now`,
 * while timers keep running.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { track } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { LiveStreamer } from '@/platform/publisher';
import type { PublisherProps } from '@/platform/publisher/types';
import { goBack } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { defaultRetryStrategy } from '@/state/kit';
import { connectionChanged } from '@/state/kit/network';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { network } from '@/state/shell/network';
import { Blank } from '~/test/navigation';
import { openHosting, REFUSAL } from '~/test/openHosting';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import ChooseItemToTalk from '../ChooseItemToTalk';
import EditStreamItems from '../EditStreamItems';
import StreamRecorder from '.';

jest.mock('@/platform/publisher', () => ({ LiveStreamer: jest.fn() }));
jest.mock('@/platform/permissions', () => ({ permissionService: { check: jest.fn() } }));
jest.mock('@/platform/alert');
jest.mock('@/platform/analytics/track');
jest.mock('@/platform/errorReporting/report');

const { selectIsQueueEmpty: getIsQueueEmpty } = network.selectors;

// Three tries would take three seconds.
defaultRetryStrategy.scalingDuration = 20;

const SHOW = '/api/live-fitting-room/L1';
/**
 * A show with this date takes the direct route in `StartStreamButton`, without an announcement.
 * The date is set once, when the tests load, and the test of marks measures from it.
 */
const STARTED = { streamerStartedBroadcastAt: new Date().toISOString() };

const commands = { start: jest.fn(), stop: jest.fn() };
let publisher: PublisherProps;
// The props are stored on each render, so tests call the newest callbacks. The ref receives the
// shared `commands`, whose counts go on if the publisher is mounted again.
jest.mocked(LiveStreamer).mockImplementation(function Publisher(props) {
  publisher = props;
  useImperativeHandle(props.ref, () => commands);
  return <View testID="publisher" />;
});
/**
 * `act` lets the store's change reach the screen before the next expectation.
 */
const report = (status: string) => act(() => publisher.onStatus({ status }));

const eventsOf = (part: string) =>
  jest.mocked(track).mock.calls.filter(([name]) => name.includes(part));

/** Moves the clock on, and none of the timers. */
const skip = (milliseconds: number) => {
  // The clock is pinned, not shifted: it stands still until the next call. Calls add up, since
  // `Date.now` already returns the pinned time, so `skip(0)` followed by `skip(3000)` gives
  // exactly 3 seconds between two taps.
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + milliseconds);
};

beforeEach(() => {
  // This clears the recorded calls but keeps implementations, so the mocked `LiveStreamer` set up
  // above still works in each test.
  jest.clearAllMocks();
  jest.mocked(permissionService.check).mockResolvedValue('granted');
});
// Spying again on a method that is already spied on returns the same spy, so this restores the
// real clock, also after a test that never pinned it.
afterEach(() => jest.spyOn(Date, 'now').mockRestore());

type App = Awaited<ReturnType<typeof openHosting>>;

/**
 * `show` is the server's own record. Tests change it to alter later answers, and read it to see
 * what the server has carried out.
 */
const open = async (given: Parameters<App['addShow']>[0] = {}) => {
  const app = await openHosting({
    StreamRecorder,
    ChooseItemToTalk,
    EditStreamItems,
    ShareMedia: Blank,
  });
  const show = app.addShow({ _id: 'L1', ...given });
  app.open('StreamRecorder', { liveId: 'L1', liveFirstStart: true });
  return { ...app, show };
};
/**
 * The publisher appears once the show has a channel and the wait for the transition is over, so
 * the controls can be used from here on.
 */
const openReady = async (given?: Parameters<typeof open>[0]) => {
  const app = await open(given);
  await screen.findByTestId('publisher');
  return app;
};
/**
 * `STARTED` makes the tap set the stream flag at once, so there is no answer to wait for.
 */
const openOnAir = async () => {
  const app = await openReady(STARTED);
  press('Start Show');
  return app;
};
/**
 * The pattern fits both the long and the short label of the header's button. The second press
 * confirms in the overlay.
 */
const endShow = () => {
  press(/^End/);
  press('End now');
};

describe('starting', () => {
  test('is announced once, and reported when the stream really runs', async () => {
    const { service, bodiesOf } = await openReady();
    // Pins the clock at the tap, so that the 1500 below is exact and does not include the time the
    // test itself takes.
    skip(0);
    press('Start Show');
    expect(screen.getByRole('button', { name: 'Start Show' })).toBeBusy();
    expect(screen.getByLabelText('Switch the camera')).toBeDisabled();
    // The start waits for the answer to the announcement. Its argument is the last part of the
    // ingest URL.
    await eventually(() => expect(commands.start.mock.calls).toEqual([['abc123']]));
    expect(service.requestsTo(`POST ${SHOW}/will-broadcast/v1`)).toHaveLength(1);
    expect(publisher.src).toBe('rtmp://ingest.test/live/abc123');

    skip(1500);
    report('didStart');
    expect(screen.getByLabelText('Switch the camera')).toBeEnabled();
    await eventually(() =>
      expect(bodiesOf(`POST ${SHOW}/is-broadcasting/v1`)).toEqual([{ connectionDeltaInMs: 1500 }]),
    );

    // An interruption sets the flag to undefined, so no stop is sent. The show has its start date
    // by now, so the next tap starts the publisher directly and the number of announcements stays
    // at one.
    act(() => publisher.onInterruption());
    expect(commands.stop).not.toHaveBeenCalled();
    press('Start Show');
    expect(commands.start).toHaveBeenCalledTimes(2);
    press('Stop streaming');
    expect(commands.stop).toHaveBeenCalledTimes(1);
    expect(service.requestsTo(`POST ${SHOW}/will-broadcast/v1`)).toHaveLength(1);
  });

  test('reaches a publisher that is mounted only after the tap', async () => {
    const app = await openHosting({ StreamRecorder });
    app.addShow({ _id: 'L1', ...STARTED });
    // The show is loaded before the screen opens, so the button is there at once and can be tapped
    // while the publisher still waits for the transition.
    app.dispatch(live.creators.fetch({ data: 'L1' }));
    await eventually(() =>
      expect(live.selectors.selectIsFetched(app.store.getState(), 'L1')).toBe(true),
    );
    app.open('StreamRecorder', { liveId: 'L1' });
    press('Start Show');
    expect(screen.queryByTestId('publisher')).toBeNull();
    await eventually(() => expect(commands.start.mock.calls).toEqual([['abc123']]));
  });

  test('is forgotten when the host leaves before the answer', async () => {
    const { service, store, show, dispatch } = await openReady();
    service.answer(`POST ${SHOW}/will-broadcast/v1`, { delay: 200 });
    press('Start Show');
    await eventually(() =>
      expect(service.requestsTo(`POST ${SHOW}/will-broadcast/v1`)).toHaveLength(1),
    );
    press('Back');
    // The date on the server's record shows that the announcement was carried out, although its
    // answer is still on the way.
    await eventually(() => expect(show.streamerStartedBroadcastAt).toBeDefined());
    // Its answer comes after the one that must be ignored.
    service.answer(`GET ${SHOW}/v1`, { delay: 400 });
    dispatch(live.creators.fetch({ data: 'L1' }));
    await eventually(() =>
      expect(live.selectors.selectStreamerStartedBroadcastAt(store.getState(), 'L1')).toBeDefined(),
    );
    // Undefined, where `true` would mean that the late answer had started a stream for a host who
    // is gone.
    expect(streamRecorder.selectors.selectIsStreaming(store.getState())).toBeUndefined();
  });

  test('fails on a ZIXI channel, and is offered again', async () => {
    const options = {
      ingestUrl: 'zixi://ingest.test/s',
      ip: '10.0.0.1',
      port: 2088,
      streamId: 's',
    };
    // `openReady` would wait in vain here, since a ZIXI channel does not render the mocked
    // `LiveStreamer`.
    const { store } = await open({ ...STARTED, liveChannel: { type: 'zixi', options } });
    await screen.findByText('Start Show');
    press('Start Show');
    await screen.findByText('Start Show');
    expect(streamRecorder.selectors.selectStreamStatus(store.getState())).toBe('connectionFailed');
  });
});

test('the controls reach the publisher; an error is reported without the key to the channel', async () => {
  await openReady();
  press('Switch the light on or off');
  press('Switch the camera');
  press('Turn the microphone off');
  expect(publisher).toMatchObject({ flash: true, camera: 'front', muted: true });
  expect(eventsOf('switched').map(([, properties]) => properties)).toEqual([
    { enabled: 'no' },
    { isFrontCamera: 'no' },
    { muted: 'yes' },
  ]);

  // The message quotes the whole ingest URL, and the expected report has `***` in place of its
  // last part.
  publisher.onError({ error: new Error('Cannot reach rtmp://ingest.test/live/abc123') });
  expect(captureException).toHaveBeenLastCalledWith(
    expect.objectContaining({ name: 'VideoStreamerError', message: 'onError' }),
    {
      extra: expect.objectContaining({ error: 'Error: Cannot reach rtmp://ingest.test/live/***' }),
    },
  );
});

test('a blocked microphone is told of, and cannot be switched on', async () => {
  jest.mocked(permissionService.check).mockResolvedValue('blocked');
  const { getNotice } = await openReady();
  expect(getNotice()).toBe("We can't use your microphone");
  // The label already shows the microphone as off although `muted` is false. The press must change
  // neither that prop nor the list of tracked events.
  press('Turn the microphone on');
  expect([publisher.muted, eventsOf('switched')]).toEqual([false, []]);
});

test('a start that fails for a refused device says which', async () => {
  const { getNotice } = await openOnAir();
  // The two devices are told of in different ways: the microphone by a notice, the camera by an
  // alert. The microphone goes first so that the absence of an alert can be checked.
  act(() => publisher.onRefused('microphone'));
  expect(getNotice()).toBe("We can't use your microphone");
  expect(showAlert).not.toHaveBeenCalled();
  act(() => publisher.onRefused('camera'));
  expect(showAlert).toHaveBeenCalledWith(
    'Permission denied',
    expect.stringContaining('enable camera permissions'),
    expect.anything(),
  );
});

describe('ending', () => {
  test('asks first, and a deleted show leads to the tabs', async () => {
    const { service, show, getRoutes } = await openOnAir();
    // Pinned before the question opens, so that the tracked duration is exactly 3, in seconds.
    skip(0);
    press(/^End/);
    skip(3000);
    press('Cancel');
    const counts = { liveId: 'L1', reviewed: 0, itemsInLive: 1 };
    expect(eventsOf('end_cancel')).toEqual([
      ['live_recorder_end_cancel_tapped', { ...counts, duration: 3 }],
    ]);

    endShow();
    // The end shows at once, without waiting for the server. The next wait lets the server finish
    // the show before it is deleted.
    expect(screen.getByText('Live show ended')).toBeTruthy();
    expect(screen.queryByTestId('publisher')).toBeNull();
    await eventually(() => expect(show.externalMediaStatus).toBe('transcoding'));
    press('Delete show');
    await eventually(() => expect(getRoutes()).toEqual(['SocialBottomNavigator']));
    expect(service.world.shows).not.toContain(show);
    // Deleting also closes the screen, so one press is tracked as two events, in this order.
    expect(eventsOf('finished').map(([name]) => name)).toEqual([
      'live_recorder_finished_delete_tapped',
      'live_recorder_finished_close_tapped',
    ]);
  });

  test('that the server refuses is told, and nothing brings the camera back on air', async () => {
    const { service, store, getNotice, setConnected, connectManually } = await openOnAir();
    // `refresh` restarts a stream only if it is connected. With this status the later press really
    // tests the condition on ended shows.
    report('connectionSuccess');
    service.answer(`POST ${SHOW}/finish/v1`, REFUSAL);
    endShow();
    await eventually(() => expect(getNotice()).toBe('Not now.'));
    expect(screen.queryByText('Start Show')).toBeNull();

    // The loss is passed on only after `SOCKET_PATIENCE`, so the ended view is still there right
    // after it. The return further down is passed on at once.
    setConnected(false);
    expect(screen.getByText('Live show ended')).toBeTruthy();
    await screen.findByText('Refresh');
    press('Refresh');
    expect(connectManually).toHaveBeenCalledWith(true);
    expect(streamRecorder.selectors.selectIsStreaming(store.getState())).toBe(false);
    setConnected(true);
    expect(screen.getByText('Live show ended')).toBeTruthy();
  });

  test('without a connection ends the show once there is one, though a deletion fails before', async () => {
    const { service, store, show, dispatch, getNotice } = await openOnAir();
    service.answer(`POST ${SHOW}/finish/v1`, { connection: 'lost' });
    service.answer(`DELETE ${SHOW}/v1`, { connection: 'lost' });
    endShow();
    // The request to finish must be waiting in the queue before the deletion is tried; otherwise
    // the test would not show that it outlives the failed deletion.
    await eventually(() => expect(getIsQueueEmpty(store.getState())).toBe(false));
    press('Delete show');
    await eventually(() => expect(getNotice()).toBeTruthy());
    // The server answers normally again before the connection is announced, because that
    // announcement makes the queue send what it holds.
    service.clearAnswers();
    dispatch(connectionChanged(true));
    await eventually(() => expect(show.externalMediaStatus).toBe('transcoding'));
    expect(screen.getByText('Live show ended')).toBeTruthy();
    // Or the Share tab would offer to continue it.
    await eventually(() =>
      expect(auth.selectors.selectUser(store.getState()).liveFittingRoomId).toBeFalsy(),
    );
  });

  test('that a server in trouble does not carry out is asked for again', async () => {
    const { service, show } = await openOnAir();
    service.answer(`POST ${SHOW}/finish/v1`, { status: 503, body: 'Busy' });
    endShow();
    // After a refusal the show stays ended on the screen, but after a 503 the question comes back,
    // so the host can confirm once more.
    await screen.findByText('End now');
    service.clearAnswers();
    press('End now');
    await eventually(() => expect(show.externalMediaStatus).toBe('transcoding'));
  });
});

test('a weak stream is warned of after a while, and "Reconnect" offers the start again', async () => {
  await openOnAir();
  report('NetStream.Publish');
  // A rate of 14 already counts as trouble, though the warning waits for `NO_FPS_OVERLAY_TIMEOUT`.
  // The drop to 0 then changes the title at once, because the overlay is already open.
  act(() => publisher.onStreamStatus({ currentFps: 14 }));
  expect(screen.queryByText(/connection is weak/)).toBeNull();
  await screen.findByText(/connection is weak/);
  act(() => publisher.onStreamStatus({ currentFps: 0 }));
  expect(screen.getByText(/connection was lost/)).toBeTruthy();

  // The press stops the publisher and starts nothing. The end of the reconnecting is tracked once,
  // although the overlay disappears with the same press.
  press('Reconnect');
  expect(commands.stop).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Reconnect')).toBeNull();
  expect(screen.getByText('Start Show')).toBeTruthy();
  expect(eventsOf('reconnect_ended')).toHaveLength(1);
});

test('a host whose connection stays away can leave', async () => {
  const { setConnected, getRoutes } = await openReady();
  setConnected(false);
  await screen.findByText('Refresh');
  // The button is awaited separately because it comes `CLOSE_AFTER` later than the overlay itself.
  fireEvent.press(await screen.findByLabelText('Close'));
  expect(getRoutes()).toEqual(['SocialBottomNavigator']);
});

test('a show without a channel is fetched again, until it has one', async () => {
  const { show, service } = await open({ liveChannel: undefined });
  await screen.findByText('Preparing your Live Show');
  // Nothing is pressed in this test, so the second request is made by the screen on its own.
  await eventually(() => expect(service.requestsTo(`GET ${SHOW}/v1`)).toHaveLength(2));
  // The channel is added to the server's record alone. The screen learns of it with a later fetch,
  // which also needs no press.
  show.liveChannel = { type: 'rtmp', options: { ingestUrl: 'rtmp://ingest.test/live/late' } };
  await screen.findByText('Start Show');
  expect(eventsOf('prepare_ended')).toHaveLength(1);
});

test('a mark counts from the start of the broadcast; one that fails is told, and stays', async () => {
  const { service, p1, bodiesOf, getNotice, getRoutes } = await openOnAir();
  const MARK = `POST ${SHOW}/reviewProduct/v1` as const;
  await screen.findByText('All items');
  service.answer(MARK, REFUSAL);
  // The distance is worked out from the current time so that the clock lands exactly 200.5 seconds
  // after the start, which makes `videoTimestamp` 200500 however long the steps before took.
  skip(Date.parse(STARTED.streamerStartedBroadcastAt) + 200_500 - Date.now());
  const videoTimestamp = Date.now() - Date.parse(STARTED.streamerStartedBroadcastAt);
  press('All items');
  await screen.findByText('$132.00');
  press(/Select/);
  // The choice leads back to the recorder before the server has answered. The refusal then brings
  // a notice, and the chosen product stays on the screen.
  expect(getRoutes()?.at(-1)).toBe('StreamRecorder');
  await eventually(() => expect(getNotice()).toBe('Not now.'));
  expect(bodiesOf(MARK)).toEqual([{ id: p1._id, videoTimestamp }]);
  expect(screen.getByLabelText(/^Buy Noor/)).toBeTruthy();
});

test('the item editor keeps the last item, and sends plain ids when it closes', async () => {
  const { p2, bodiesOf } = await openReady();
  press('Edit chosen items');
  // Noor is the only item at first and cannot be taken off. Once Tilda is added there are two, so
  // the next press removes Noor and leaves `p2` alone.
  expect(await screen.findByRole('button', { name: /Noor/ })).toBeDisabled();
  press(/Tilda/);
  press(/Noor/);
  // The list is sent when the editor closes, so the request is expected only after going back.
  act(goBack);
  await eventually(() =>
    expect(bodiesOf('PUT /social/live-shows/L1/products/v1')).toEqual([{ products: [p2._id] }]),
  );
});
