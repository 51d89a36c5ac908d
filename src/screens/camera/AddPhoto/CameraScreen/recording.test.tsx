import { act, fireEvent, screen } from '@testing-library/react-native';
import { VideoTools } from '@/platform/videoTools';
import { orderReview } from '@/state/camera/orderReview';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { ReviewRecordButton } from './review/ReviewRecordButton';
import { useTrimmingVideo } from './useTrimmingVideo';

jest.mock('@/platform/videoTools', () => ({ VideoTools: { getVideoMetadata: jest.fn() } }));

const { creators, selectors } = orderReview;

let take: ReturnType<typeof useTrimmingVideo>;
const Camera = () => {
  take = useTrimmingVideo();
  return null;
};

test.each([
  [4.9, 'Your video is too short'],
  [5, undefined],
  [60.9, undefined],
  [61, 'Your video is too long'],
])('a clip of %d s is trimmed, unless "%s"', async (duration, refusal) => {
  jest.mocked(VideoTools.getVideoMetadata).mockResolvedValue({ duration, bytes: 1 });
  const { store, opened } = await openScreen(<Camera />);
  await act(() => take('file:///clip.mp4'));

  expect(noticeOf(store)?.title).toBe(refusal);
  expect(opened).toMatchObject(refusal ? [] : [{ name: 'Trimming', params: { duration } }]);
});

test('after a hold that was never let go, a paused recording still offers Next', async () => {
  const { store, unmount } = await openScreen(<ReviewRecordButton />, {
    before: app => app.store.dispatch(creators.setActiveItem('a')),
  });
  fireEvent(screen.getByRole('button'), 'longPress');
  expect(selectors.selectIsSingleRecording(store.getState())).toBe(true);
  unmount();

  store.dispatch(creators.onPressRecordButton());
  store.dispatch(creators.onPressRecordButton());
  expect(selectors.selectShowNext(store.getState())).toBe(true);
});
