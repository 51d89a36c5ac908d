import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { track } from '@/platform/analytics/track';
import { GestureRoot } from '@/platform/gestures';
import { deleteFile } from '@/platform/mediaFiles';
import { VideoTools } from '@/platform/videoTools';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { aCustomer } from '~/service/builders/aCustomer';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Trimming from '.';

jest.mock('@/config/screen', () => ({
  ...jest.requireActual('@/config/screen'),
  screenWidth: 400,
}));
jest.mock('@/platform/analytics/track');
jest.mock('@/platform/video', () => ({ VideoSurface: () => null }));
jest.mock('@/platform/videoTools/VideoThumbnails', () => ({ VideoThumbnails: () => null }));
jest.mock('@/platform/videoTools', () => ({
  VideoTools: { trimVideo: jest.fn(), getVideoMetadata: async () => ({ duration: 8, bytes: 9 }) },
}));
jest.mock('@/platform/mediaFiles', () => ({
  ...jest.requireActual('@/platform/mediaFiles'),
  deleteFile: jest.fn(async () => {}),
}));
jest.mock('@/platform/errorReporting/report');

const SOURCE = 'file:///source.mp4';
const CUT = 'file:///cut.mp4';
const trimVideo = jest.mocked(VideoTools.trimVideo);

const open = async () => {
  jest.clearAllMocks();
  trimVideo.mockResolvedValue(CUT);
  const app = await openScreen(
    <GestureRoot>
      <Trimming />
    </GestureRoot>,
    {
      signedInAs: aCustomer(),
      route: 'Trimming',
      params: { itemId: 'a', uri: SOURCE, duration: 34 },
    },
  );
  return { ...app, getQueue: () => reviewUpload.selectors.selectList(app.store.getState()) };
};

const pressNext = () => fireEvent.press(screen.getByText('Next'));

test('the handle stops at the shortest cut, and two taps on Next cut and queue it once', async () => {
  const { getQueue, opened, unmount } = await open();
  await act(async () =>
    fireGestureHandler(getByGestureTestId('trimmer-left'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { translationX: 400 },
      { state: State.END, translationX: 400 },
    ]),
  );
  await eventually(() =>
    expect(screen.getByLabelText('Start of the video').props['aria-valuenow']).toBe(76),
  );
  pressNext();
  pressNext();

  await eventually(() => expect(getQueue()).toMatchObject([{ itemId: 'a', uri: CUT, size: 9 }]));
  expect(trimVideo.mock.calls).toEqual([
    [SOURCE, { start: expect.closeTo(25.8), end: 34, audio: true }],
  ]);
  expect(jest.mocked(track).mock.calls).toEqual([
    ['record_trimmed', { itemId: 'a', originalDuration: 34, trimmedDuration: expect.closeTo(8.2) }],
  ]);
  expect(opened).toMatchObject([{ name: 'PhotoStack' }]);
  unmount();
  await eventually(() => expect(jest.mocked(deleteFile).mock.calls).toEqual([[SOURCE]]));
});

test('a cut that fails says so, and Next tries again', async () => {
  const { store, getQueue } = await open();
  trimVideo.mockRejectedValueOnce(new Error('No space left'));
  pressNext();
  await eventually(() => expect(noticeOf(store)?.icon).toBe('FAILED'));

  pressNext();
  await eventually(() => expect(getQueue()).toHaveLength(1));
});

test('a cut that ends after the screen closed is thrown away, and only then its source', async () => {
  const { getQueue, opened, unmount } = await open();
  let endCut = (_: string) => {};
  trimVideo.mockReturnValueOnce(
    new Promise(resolve => {
      endCut = resolve;
    }),
  );
  pressNext();
  unmount();
  await act(async () => {});
  expect(deleteFile).not.toHaveBeenCalled();

  endCut(CUT);
  await eventually(() => expect(jest.mocked(deleteFile).mock.calls).toEqual([[CUT], [SOURCE]]));
  expect(getQueue()).toEqual([]);
  expect(opened).toEqual([]);
});
