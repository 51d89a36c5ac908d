import { act, fireEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { track } from '@/platform/analytics/track';
import { VideoSurface, type VideoSurfaceProps } from '@/platform/video';
import { auth } from '@/state/account/auth';
import { feed } from '@/state/feed/feed';
import { video } from '@/state/feed/video';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { events } from '~/test/events';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { PostVideoLayer } from './PostVideoLayer';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/video', () => ({ VideoSurface: jest.fn() }));

let player: VideoSurfaceProps;
jest.mocked(VideoSurface).mockImplementation(props => {
  player = props;
  return <View testID="video" />;
});

const VIEWS = 'POST /api/advice/views/v2';

const openVideo = async (options: Parameters<typeof openScreen>[1] = {}) => {
  jest.mocked(track).mockClear();
  const app = await openScreen(<PostVideoLayer postId="look" />, {
    ...options,
    before: ({ store }) => {
      const look = { _id: 'look', mediaType: 'video', video: { hls: '/look.m3u8' } } as const;
      store.dispatch(post.creators.updateData({ look }));
      const page = { id: 'today', meta: { kind: 'fresh', version: '7' }, data: ['look'] };
      store.dispatch({ type: feed.types.SET_DATA, payload: { data: page, groupKey: 'public' } });
    },
  });
  return {
    ...app,
    playTo: (currentTime: number) =>
      act(() => player.onProgress?.({ currentTime, seekableDuration: 10 })),
    tap: () => fireEvent.press(app.getByTestId('video')),
    getReports: () => app.service.bodiesOf(VIEWS),
    getKept: () => video.selectors.selectViewsProgress(app.store.getState(), 'look'),
    getEvents: events,
  };
};

const view = (progressInSec: number) => ({
  id: 'look',
  progress: 10 * progressInSec,
  progressInSec,
  viewTimestamp: expect.any(Number),
  sources: [{ sourceType: 'feed', sourceId: 'today', sourceMeta: { kind: 'fresh', version: '7' } }],
});

test('each stretch of watching is reported once: at a pause, and when the page goes', async () => {
  const { playTo, tap, getReports, getKept, unmount } = await openVideo({
    signedInAs: aCustomer(),
  });
  playTo(3);
  tap();
  await eventually(() => expect(getReports()).toHaveLength(1));
  expect(getReports()[0]).toEqual([view(3)]);
  expect(getKept()).toEqual([]);

  tap();
  playTo(5);
  unmount();
  await eventually(() => expect(getReports()).toHaveLength(2));
  expect(getReports()[1]).toEqual([view(5)]);
});

test('what a guest watches waits on the phone', async () => {
  const { playTo, tap, getReports, getKept } = await openVideo();
  playTo(3);
  tap();
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getReports()).toEqual([]);
  expect(getKept()).toMatchObject([{ progressInSec: 3 }]);
});

test('what was watched before the sign-in is left to the app, which tells it all', async () => {
  const ann = aCustomer();
  const { playTo, tap, getReports, getKept, store } = await openVideo({ signedInAs: ann });
  const setUser = (user: typeof ann | null) =>
    act(() => store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user } } }));
  setUser(null);
  playTo(3);
  tap();
  setUser(ann);
  tap();
  playTo(5);
  tap();
  expect(getKept()).toMatchObject([{ progressInSec: 3 }]);
  await eventually(() => expect(getReports()).toEqual([[view(5)]]));
});

test('analytics hears of a visit when it is over, and of pauses', async () => {
  const { playTo, tap, getEvents, unmount } = await openVideo();
  playTo(10);
  tap();
  tap();
  expect(getEvents('video_pause_pressed')).toMatchObject([{ postId: 'look' }]);
  expect(getEvents('video_resume_pressed')).toMatchObject([{ paused: expect.any(Number) }]);
  expect(getEvents('video_viewed')).toEqual([]);
  unmount();
  const visit = { feed: 'public', postId: 'look', views: 1, endAtTime: 10, endAtPercentage: 100 };
  expect(getEvents('video_viewed')).toMatchObject([{ ...visit, totalPercentage: 105 }]);
  expect(getEvents('video_viewed_mobile')).toHaveLength(1);
});
