import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { viewing } from '@/hooks/posts/videoTracking';
import { tick } from '@/platform/haptics';
import { post } from '@/state/posts/post';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { events } from '~/test/events';
import { openScreen } from '~/test/openScreen';
import { swipeTo } from '~/test/pager';
import Review from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/haptics', () => ({ tick: jest.fn() }));
jest.mock('@/platform/pager', () => jest.requireActual('~/test/pager'));
/** Like a video that has played before, a page counts as seen as soon as it is there. */
const MockPage = ({ postId }: { postId: string }) => {
  useMountEffect(viewing.addSeen);
  return <Text testID="page">{postId}</Text>;
};
jest.mock('@/components/posts/PostPreviewItem/PostPreviewItem', () => ({
  PostPreviewItem: (props: { postId: string }) => MockPage(props),
}));
beforeEach(() => jest.clearAllMocks());

const open = (postIndex: number) =>
  openScreen(<Review />, {
    route: 'Review',
    params: { reviewId: 'box', postId: `look${postIndex}` },
    before: ({ service, store }) => {
      service.world.looks = [0, 1, 2, 3].map(i =>
        aPost({
          _id: `look${i}`,
          reviewId: 'box',
          item: aProduct({ _id: `product-of-look${i}`, description: `Item ${i}` }),
        }),
      );
      const review = { size: 4, postIndex };
      store.dispatch(post.creators.updateData({ [`look${postIndex}`]: { review } }));
    },
  });

const shown = () => screen.getByTestId('page').props.children;
const findStrip = () => screen.findByTestId('ReviewItemsCarousel');

test('the opened post shows before the review is there, and counts as watched', async () => {
  viewing.addSeen();
  const { unmount } = await open(2);
  expect(shown()).toBe('look2');
  expect(screen.queryByText('Add')).toBeNull();
  await findStrip();
  expect(shown()).toBe('look2');
  act(unmount);
  expect(events('review_viewed')).toMatchObject([{ reviewId: 'box', videos: 4, views: 1 }]);
});

test('the strip follows the deck without choosing what it passes, and leads it by hand', async () => {
  await open(0);
  const strip = await findStrip();
  const scroll = (x: number) => fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x } } });
  swipeTo(3);
  for (const x of [64, 128, 192]) {
    scroll(x);
    expect(shown()).toBe('look3');
  }
  expect(tick).not.toHaveBeenCalled();
  scroll(120);
  expect(shown()).toBe('look2');
  expect(tick).toHaveBeenCalledTimes(1);
});

test('a thumbnail shows its post, then its product; "Add" asks for the size', async () => {
  const { opened } = await open(0);
  const thumbnail = await screen.findByLabelText('Item 1');
  fireEvent.press(thumbnail);
  expect(shown()).toBe('look1');
  expect(events('review_item_switched')).toEqual([{ itemId: 'product-of-look1' }]);
  fireEvent.press(thumbnail);
  fireEvent.press(screen.getByText('Add'));
  const params = { postId: 'look1', context: 'review', sizelessSku: expect.any(String) };
  expect(opened).toMatchObject([
    { name: 'Product', params: { ...params, productId: 'product-of-look1' } },
    { name: 'ProductSizeSelect', params },
  ]);
});
