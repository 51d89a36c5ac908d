import { act, renderHook } from '@testing-library/react-native';
import { NetInfoContext } from '@/hooks/core/network';
import { captureException } from '@/platform/errorReporting/report';
import { deleteFile } from '@/platform/mediaFiles';
import { transfer } from '@/platform/upload/transfer';
import type { Upload } from '@/platform/upload/types';
import { auth } from '@/state/account/auth';
import { createReview } from '@/state/camera/createReview';
import { orderReview } from '@/state/camera/orderReview';
import { reviewUpload } from '@/state/camera/reviewUpload';
import type { Action } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { modal } from '@/state/shell/modal';
import { network } from '@/state/shell/network';
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { useCallOffReview } from './publishing';
import { useReviewUpload } from './useReviewUpload';

jest.mock('@/platform/upload/transfer', () => ({ transfer: jest.fn() }));
jest.mock('@/platform/mediaFiles', () => ({ deleteFile: jest.fn(async () => {}) }));
jest.mock('@/platform/videoTools', () => ({ VideoTools: { getVideoMetadata: async () => ({}) } }));
jest.mock('@/platform/errorReporting/report');

/** Some networks let the app through to its service, but not the phone to Google's own check. */
const NETWORK = { type: 'wifi', isConnected: true, isInternetReachable: false };

const CUSTOMER = aCustomer();
const PUBLISH = 'POST /api/advice/reviews/v1';
const { creators, selectors } = reviewUpload;

type Answer = Awaited<ReturnType<typeof transfer>>;

/** An upload that the phone has begun. It goes on until the test ends it. */
type Running = {
  upload: Upload;
  signal: AbortSignal;
  end: (answer?: Answer) => Promise<void>;
  break: () => void;
};

/** What the phone's uploader does, with a few bytes for the clip. */
const post = async (serviceUrl: string, { field, headers, parameters }: Upload) => {
  const { video: _, ...texts } = parameters;
  const part = (name: string, value: string, file = '') =>
    `--cut\r\nContent-Disposition: form-data; name="${name}"${file}\r\n\r\n${value}\r\n`;
  const parts = Object.entries(texts).map(([name, value]) => part(name, value));
  const response = await fetch(`${serviceUrl}advice/posts/video/v3`, {
    method: 'POST',
    headers: { ...headers, 'Content-Type': 'multipart/form-data; boundary=cut' },
    body: `${parts.join('')}${part(field, 'frames', '; filename="clip.mp4"')}--cut--\r\n`,
  });
  return { status: response.status, body: await response.text() };
};

const aClip = (itemId: string, uri = `file:///${itemId}.mp4`) =>
  creators.addToUpload({ itemId, uri, size: 1048576, duration: 12.5, audioChannel: false });

const start = async (...before: Action[]) => {
  jest.clearAllMocks();
  const { store, service, wrapper, getNotice } = await startApp({ signedInAs: CUSTOMER });
  const uploads: Running[] = [];
  jest.mocked(transfer).mockImplementation(
    (upload, _, signal) =>
      new Promise((resolve, reject) => {
        signal.addEventListener('abort', () => reject(new Error('Cancelled')));
        const end = (answer?: Answer) =>
          act(async () => resolve(answer ?? (await post(service.url, upload))));
        uploads.push({ upload, signal, end, break: () => reject(new Error('No answer')) });
      }),
  );
  const ready = [
    gates.creators.setIsSplashVisible(false),
    gates.creators.setIsBootSplashVisible(false),
  ];
  [...ready, ...before].forEach(store.dispatch);
  const { result } = renderHook(
    () => {
      useReviewUpload();
      return useCallOffReview();
    },
    {
      wrapper: ({ children }) =>
        wrapper({ children: <NetInfoContext value={NETWORK}>{children}</NetInfoContext> }),
    },
  );
  return {
    store,
    service,
    uploads,
    getNotice,
    dispatch: (action: Action) => act(async () => void store.dispatch(action)),
    pressPublish: () =>
      act(async () => void store.dispatch(orderReview.creators.schedulePublish())),
    callOff: () => act(async () => result.current()),
    getQueue: () => selectors.selectList(store.getState()),
    waitForUpload: async (index: number) => {
      await eventually(() => expect(uploads[index]).toBeDefined());
      return uploads[index] as Running;
    },
  };
};

test('clips go up one after the other, and are then published as one review', async () => {
  const app = await start();
  await app.dispatch(aClip('20'));
  await app.dispatch(aClip('3'));
  await app.pressPublish();

  const first = await app.waitForUpload(0);
  expect(first.upload.parameters).toMatchObject({
    mediaSize: '1048576',
    mediaDuration: '12.5',
    audioChannel: 'false',
    items: '[{"item":"20"}]',
  });
  expect(app.uploads).toHaveLength(1);
  await first.end();
  await (await app.waitForUpload(1)).end();

  await eventually(() => expect(app.getNotice()).toMatch(/^Your video has been published/));
  const posts = app.service.world.looks.slice(0, 2).map(({ _id }) => _id);
  expect(app.service.bodiesOf(PUBLISH)).toEqual([{ posts }]);
  expect(app.getQueue()).toEqual([]);
  expect(jest.mocked(deleteFile).mock.calls).toEqual([['file:///20.mp4'], ['file:///3.mp4']]);
});

test('a stored review is offered again, and a clip has only the tries that it had left', async () => {
  const app = await start(
    aClip('a'),
    creators.setUploaded({ itemId: 'a', postId: 'pa' }),
    aClip('b'),
    creators.tryReupload({ itemId: 'b' }),
  );
  expect(modal.selectors.selectModalName(app.store.getState())).toBe('ResumePublish');

  await (await app.waitForUpload(0)).end({ status: 201, body: '{"posts":[]}' });
  await (await app.waitForUpload(1)).end({ status: 500, body: '' });

  await eventually(() => expect(app.getQueue()).toMatchObject([{ itemId: 'a' }]));
  expect(app.uploads).toHaveLength(2);
  expect(app.getNotice()).toBe('Upload Error');
  expect(captureException).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(jest.mocked(captureException).mock.calls)).not.toMatch(/Bearer/);
  expect(app.service.requestsTo(PUBLISH)).toEqual([]);
});

test('a review that is called off is not sent, and the next clip waits for its own tap', async () => {
  const app = await start(aClip('a'));
  await app.pressPublish();
  const cancelled = await app.waitForUpload(0);
  await app.dispatch(creators.reset());
  expect(cancelled.signal.aborted).toBe(true);
  expect(deleteFile).toHaveBeenCalledWith('file:///a.mp4');

  await app.dispatch(aClip('b'));
  await (await app.waitForUpload(1)).end();
  await eventually(() => expect(app.getQueue()[0]?.postId).toBeDefined());
  expect(orderReview.selectors.selectPublishing(app.store.getState())).toBeNull();
  expect(createReview.selectors.selectLoading(app.store.getState())).toBeFalsy();
  expect(app.service.requestsTo(PUBLISH)).toEqual([]);
});

test.each<[string, object]>([
  ['that never arrived', { connection: 'lost' }],
  ['whose answer is late', { delay: 300 }],
])('a review %s is not published after "Cancel Upload"', async (_, weather) => {
  const app = await start(aClip('a'));
  app.service.answer(PUBLISH, { ...weather, times: 1 });
  await app.pressPublish();
  await (await app.waitForUpload(0)).end();
  await eventually(() => expect(app.service.requestsTo(PUBLISH)).toHaveLength(1));
  await app.callOff();
  await eventually(() => expect(app.service.world.drafts).toEqual([]));
  await act(() => new Promise(resolve => setTimeout(resolve, 1200)));
  expect(app.service.world.looks.filter(({ user }) => user?._id === CUSTOMER._id)).toEqual([]);
  expect(app.getNotice()).toBeUndefined();
});

test('a new clip is published too when "Publish" is pressed while the last review is sent', async () => {
  const app = await start(aClip('a'));
  const release = hold(app, PUBLISH);
  await app.pressPublish();
  await (await app.waitForUpload(0)).end();
  await eventually(() => expect(app.service.requestsTo(PUBLISH)).toHaveLength(1));
  await app.dispatch(aClip('b'));
  await app.pressPublish();
  await (await app.waitForUpload(1)).end();
  release();
  await eventually(() => expect(app.getQueue()).toEqual([]));
  const [newest, first] = app.service.world.looks;
  expect(app.service.bodiesOf(PUBLISH)).toEqual([
    { posts: [first?._id] },
    { posts: [newest?._id] },
  ]);
});

test("the end of an old clip's upload leaves the item's new clip alone", async () => {
  const app = await start(aClip('a'));
  await app.waitForUpload(0);
  await app.dispatch(aClip('a', 'file:///again.mp4'));

  const { upload } = await app.waitForUpload(1);
  expect(upload.uri).toBe('file:///again.mp4');
  expect(app.getQueue()).toMatchObject([{ uri: 'file:///again.mp4', uploadId: upload.id }]);
  expect(jest.mocked(deleteFile).mock.calls).toEqual([['file:///a.mp4']]);
});

test('Publish sends a refused review again, and a clip recorded meanwhile stays', async () => {
  const app = await start(aClip('a'));
  app.service.answer(PUBLISH, { status: 400, body: { message: 'Not now' }, times: 1 });
  await app.pressPublish();
  await (await app.waitForUpload(0)).end();
  await eventually(() => expect(app.getNotice()).toBe('Not now'));

  await app.pressPublish();
  await app.dispatch(aClip('b'));
  await eventually(() => expect(app.getQueue()).toMatchObject([{ itemId: 'b' }]));
  expect(app.service.requestsTo(PUBLISH)).toHaveLength(2);
});

test('without a token a clip keeps its tries, and goes up once there is one', async () => {
  const app = await start();
  const setUser = (user: object) =>
    app.dispatch({ type: auth.types.SET_DATA, payload: { data: { user } } });
  await setUser({ ...CUSTOMER, email: '' });
  await app.dispatch(aClip('a'));
  await act(() => new Promise(resolve => setTimeout(resolve)));
  expect(app.uploads).toEqual([]);

  await setUser(CUSTOMER);
  await (await app.waitForUpload(0)).end();
  await eventually(() => expect(app.getQueue()[0]?.postId).toBeDefined());
  expect(app.getQueue()[0]?.attempt).toBeUndefined();
});

test('a clip keeps its tries while the service cannot be reached', async () => {
  const app = await start(aClip('a'));
  const first = await app.waitForUpload(0);
  await app.service.vanish();
  first.break();
  const isConnected = () => network.selectors.selectIsConnected(app.store.getState());
  await eventually(() => expect(isConnected()).toBe(false));
  expect(app.uploads).toHaveLength(1);

  await app.service.comeBack();
  await app.dispatch(network.creators.connectionChanged(true));
  const again = await app.waitForUpload(1);
  expect(again.upload.id).toBe(first.upload.id);
  again.break();
  await (await app.waitForUpload(2)).end();
  await eventually(() => expect(app.getQueue()[0]?.postId).toBeDefined());
  expect(app.getQueue()[0]?.attempt).toBeUndefined();
});
