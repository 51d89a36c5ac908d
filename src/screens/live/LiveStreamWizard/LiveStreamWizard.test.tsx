import { act, fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { pick } from '@/platform/picker';
import { goBack } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { photo } from '@/state/camera/photo';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { aPlannedShow } from '~/service/builders/aShow';
import { Blank } from '~/test/navigation';
import { openHosting, REFUSAL } from '~/test/openHosting';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import ChooseItemsForStream from '../ChooseItemsForStream';
import EditStreamItems from '../EditStreamItems';
import StartScheduledLive from '../StartScheduledLive';
import StreamScheduled from '../StreamScheduled';
import LiveStreamWizard from '.';

jest.mock('@/platform/picker', () => ({ pick: jest.fn() }));
jest.mock('@/platform/permissions', () => ({
  permissionService: { check: async () => 'granted', request: async () => 'granted' },
}));
jest.mock('expo-file-system', () => ({
  File: class {
    bytes = async () => new Uint8Array([1, 2, 3]);
  },
}));
jest.mock('@/platform/analytics/track');

const CREATE = 'POST /api/live-fitting-room/v1';
const UPDATE = 'PUT /api/live-fitting-room/:id/v1';
const PUBLISH = 'POST /api/live-fitting-room/:id/publish/v1';

const PICTURE = { uri: 'file:///A1.JPG', width: 3, height: 4 };

const open = () =>
  openHosting({
    LiveStreamWizard,
    ChooseItemsForStream,
    EditStreamItems,
    StartScheduledLive,
    StreamScheduled,
    StreamRecorder: Blank,
  });
type App = Awaited<ReturnType<typeof open>>;

const begin = async (app: App, mode: string) => {
  app.open('LiveStreamWizard');
  press(mode);
  fireEvent.changeText(await screen.findByPlaceholderText('Your Live Show name'), 'Spring looks');
  press('Next');
};
const pickPoster = async () => {
  jest.mocked(pick).mockResolvedValue({ ...PICTURE, path: PICTURE.uri, mime: '' });
  fireEvent.press(await screen.findByText('Upload from gallery'));
  await screen.findByText('Choose Items');
};
const expectBadge = (name: RegExp, badge: string) =>
  eventually(() =>
    expect(screen.getByRole('button', { name })).toHaveTextContent(badge, { exact: false }),
  );

test('a show is named, given its poster and taken live with the items at home', async () => {
  const app = await open();
  const { service, store, p1, p2, bodiesOf } = app;
  await begin(app, 'Stream now');
  await pickPoster();
  const [form] = bodiesOf(CREATE);
  expect(Object.keys(Object(form))).toEqual(['photo', 'title']);
  expect(form).toMatchObject({
    photo: { name: 'a1.jpg', type: 'image/jpeg' },
    title: 'Spring looks',
  });

  press('Choose Items');
  service.answer(PUBLISH, { ...REFUSAL, times: 1 });
  press('Go Live');
  await eventually(() => expect(app.getNotice()).toBe('Not now.'));
  expect(app.getRoutes()?.at(-1)).toBe('ChooseItemsForStream');

  // The record says "published" before this answer arrives.
  const show = service.world.shows[0];
  service.answer(PUBLISH, () => {
    Object.assign(show ?? {}, { publishStatus: 'published' });
    return { delay: 300 };
  });
  press('Go Live');
  await eventually(() =>
    expect(app.getRoutes()).toEqual(['SocialBottomNavigator', 'StreamRecorder']),
  );
  expect(app.getParams()).toMatchObject({ liveId: show?.id, liveFirstStart: true });
  const update = { products: [{ id: p1._id }, { id: p2._id }], title: 'Spring looks' };
  expect(bodiesOf(UPDATE)).toEqual([update, update]);
  expect(bodiesOf(PUBLISH).at(-1)).toEqual({ channelType: 'rtmp' });
  expect(streamWizard.selectors.selectLiveroomName(store.getState())).toBeNull();
});

test('a scheduled show takes its poster from the camera, and is announced but not published', async () => {
  const app = await open();
  const { store, service, bodiesOf } = app;
  await begin(app, 'Schedule your Stream');
  await screen.findByText('Pick date');
  press('Next');
  fireEvent.press(await screen.findByText('Open your camera'));
  expect(app.getRoutes()).toEqual(['SocialBottomNavigator']);

  app.dispatch(photo.creators.setCroppedPhoto(PICTURE));
  app.open('LiveStreamWizard');
  fireEvent.press(await screen.findByText('Schedule live'));
  await screen.findByText('Your show has been scheduled');
  const scheduledOn = streamWizard.selectors.selectDateTime(store.getState())?.getTime() ?? 1;
  expect(scheduledOn % 60_000).toBe(0);
  expect(bodiesOf(CREATE)).toMatchObject([{ scheduledOn: String(scheduledOn) }]);
  expect(bodiesOf(UPDATE)).toEqual([{ products: [], title: 'Spring looks', scheduledOn }]);
  expect(service.world.shows[0]?.publishStatus).toBe('scheduled');
  press('OK');
  expect(streamWizard.selectors.selectStep(store.getState())).toBe(0);
});

test('who leaves the confirmation by the back button finds an empty wizard too', async () => {
  const app = await open();
  app.dispatch(streamWizard.creators.setLiveroomName('Spring looks'));
  app.open('StreamScheduled', { liveId: 'A' });
  act(goBack);
  expect(streamWizard.selectors.selectLiveroomName(app.store.getState())).toBeNull();
});

test('closing tells the step that was left, and keeps all but the step', async () => {
  const app = await open();
  await begin(app, 'Schedule your Stream');
  await screen.findByText('Pick date');
  fireEvent.press(screen.getByTestId('PromptCloseButton'));
  expect(track).toHaveBeenCalledWith('live_wizard_close_tapped', { step: 'DATE' });
  expect(streamWizard.selectors.selectState(app.store.getState())).toMatchObject({
    step: 0,
    liveRoomName: 'Spring looks',
  });
});

test('a scheduled show starts with its own items, whatever other shows have left behind', async () => {
  const app = await open();
  const { service, p1, p2, bodiesOf } = app;
  await begin(app, 'Stream now');
  await pickPoster();
  act(goBack);
  app.addShow({ _id: 'A' });
  app.open('EditStreamItems', { liveId: 'A' });
  await expectBadge(/Noor/, 'Added');
  await expectBadge(/Tilda/, 'Add to Show');
  act(goBack);

  const { user } = app.addShow({});
  service.world.shows.unshift(
    aPlannedShow({ _id: 'B', user, publishStatus: 'scheduled', products: [{ id: p2._id }] }),
  );
  app.dispatch(auth.creators.fetch());
  app.dispatch(live.creators.fetch({ data: 'B' }));
  app.open('StartScheduledLive');
  await screen.findByText('Trying it all on');
  expect(screen.getByRole('button', { name: 'Start Show' })).toBeDisabled();
  press('Edit chosen items');
  await expectBadge(/Tilda/, 'Added');
  await expectBadge(/Noor/, 'Add to Show');
  expect(screen.queryByText('Go Live')).toBeNull();
  press('Back');

  app.setConnected(false);
  expect(screen.getByRole('button', { name: 'Start Show' })).toBeDisabled();
  app.setConnected(true);
  press('Start Show');
  await eventually(() => expect(service.requestsTo(PUBLISH)).toHaveLength(1));
  expect(bodiesOf(UPDATE)).toEqual([{ products: [{ id: p2._id }] }]);
  expect(([UPDATE, PUBLISH] as const).map(route => service.requestsTo(route)[0]?.path)).toEqual([
    '/api/live-fitting-room/B/v1',
    '/api/live-fitting-room/B/publish/v1',
  ]);
  expect(bodiesOf('PUT /social/live-shows/A/products/v1')).toEqual([{ products: [p1._id] }]);
});
