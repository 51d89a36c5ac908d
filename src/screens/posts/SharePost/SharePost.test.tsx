import { fireEvent, screen } from '@testing-library/react-native';
import { shareText } from '@/platform/share';
import { sharePost } from '@/state/camera/sharePost';
import { aPost } from '~/service/builders/aPost';
import { events } from '~/test/events';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import SharePost from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/share');

test('the photo is announced, and its link is shared', async () => {
  const look = aPost({ _id: 'photo' });
  jest.mocked(shareText).mockResolvedValue({ kind: 'shared', channel: 'pigeon' });
  const { store } = await openScreen(<SharePost />, {
    route: 'SharePost',
    before: app => app.store.dispatch(sharePost.creators.setData({ posts: [look] })),
  });
  expect(noticeOf(store)?.title).toBe('Your photo was posted!');
  fireEvent.press(screen.getByText('Share With Friends'));
  expect(shareText).toHaveBeenCalledWith(
    `Hey, vote for me and help me decide what to keep ${look.shareLink}`,
  );
  expect(events('post_shared_tapped')).toMatchObject([{ postId: 'photo' }]);
  await eventually(() => expect(events('post_shared')).toMatchObject([{ channel: 'pigeon' }]));
});
