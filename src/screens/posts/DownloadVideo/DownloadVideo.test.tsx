import { act, render } from '@testing-library/react-native';
import { download } from '@/platform/download';
import { captureException } from '@/platform/errorReporting/report';
import { mediaLibrary } from '@/platform/mediaLibrary';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { noticeOf } from '~/test/notice';
import { eventually, startApp } from '~/test/startApp';
import DownloadVideo from '.';

jest.mock('@/platform/download', () => ({ download: jest.fn() }));
jest.mock('@/platform/mediaLibrary', () => ({ mediaLibrary: { save: jest.fn() } }));
jest.mock('@/platform/errorReporting/report', () => ({ captureException: jest.fn() }));

const remove = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  remove.mockResolvedValue(undefined);
  jest.mocked(mediaLibrary.save).mockResolvedValue();
  jest
    .mocked(download)
    .mockImplementation(async ({ name }) => ({ uri: `file:///cache/${name}`, name, remove }));
});

const openCard = async (postId = 'clip') => {
  const { store, wrapper } = await startApp();
  store.dispatch(
    post.creators.updateData({
      clip: { _id: 'clip', user: 'anna', item: 'dress' },
      'a/../b': { _id: 'a/../b', user: 'anna' },
    }),
  );
  store.dispatch(user.creators.updateData({ anna: { _id: 'anna', username: 'Anna.B' } }));
  store.dispatch(productSize.creators.updateData({ dress: { description: 'Red Silk  Dress' } }));
  const onClosePress = jest.fn();
  const view = render(<DownloadVideo params={{ postId }} onClosePress={onClosePress} />, {
    wrapper,
  });
  return {
    ...view,
    ended: async () => {
      await eventually(() => expect(onClosePress).toHaveBeenCalledTimes(1));
      return noticeOf(store)?.title;
    },
  };
};

const SAVED = 'Video saved successfully!';
const FAILED = 'Something went wrong. Please try again.';

test.each([
  ['clip', 'clip', 'anna_b_red_silk_dress.mp4'],
  ['a/../b', 'a%2F..%2Fb', 'anna_b_.mp4'],
])('the video of %s is asked for as %s and saved as %s', async (postId, segment, name) => {
  const { ended } = await openCard(postId);
  expect(await ended()).toBe(SAVED);
  const [{ url }] = jest.mocked(download).mock.lastCall ?? [{ url: '' }];
  expect(url).toContain(`api/advice/posts/video/${segment}/watermarked/v1`);
  expect(mediaLibrary.save).toHaveBeenCalledWith(expect.objectContaining({ name }));
  expect(remove).toHaveBeenCalledTimes(1);
});

test('the card shows how far the download is', async () => {
  const { getByText } = await openCard();
  getByText('0%');
  act(() => jest.mocked(download).mock.lastCall?.[0].onProgress(42));
  getByText('42%');
});

const failure = new Error('no');

test.each<[string, () => unknown, string]>([
  ['download', () => jest.mocked(download).mockRejectedValue(failure), FAILED],
  ['save', () => jest.mocked(mediaLibrary.save).mockRejectedValue(failure), FAILED],
  // The video was saved: a leftover in the cache is no failure.
  ['clean-up', () => remove.mockRejectedValue(failure), SAVED],
])(
  'a failed %s is reported, and the customer learns what it means for them',
  async (_, fail, title) => {
    fail();
    const { ended } = await openCard();
    expect(await ended()).toBe(title);
    expect(captureException).toHaveBeenCalledTimes(1);
    expect(captureException).toHaveBeenCalledWith(failure);
  },
);
