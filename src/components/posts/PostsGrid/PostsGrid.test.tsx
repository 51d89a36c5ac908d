/*
 * Runs the grid over two stored posts and checks its loading states, where a press and a long
 * press lead, and how a deck can scroll the grid back up. `openGrid` seeds the store: `look` has
 * an author and a product, `stray` has neither. The route and its parameters vary by test, since
 * the tracking contexts and the related product depend on them.
 */
import { fireEvent } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { track } from '@/platform/analytics/track';
import { navigator } from '@/routes/service';
import { post } from '@/state/posts/post';
import { ACCESSIBILITY } from '@/theme/ids';
import { openScreen } from '~/test/openScreen';
import { PlaceholderItem } from './PlaceholderItems';
import { PostsGrid } from './PostsGrid';

// Jest hoists this above the imports, so the grid's own code gets the mocked `track` too.
jest.mock('@/platform/analytics/track');
beforeEach(() => jest.clearAllMocks());

type Options = Pick<NonNullable<Parameters<typeof openScreen>[1]>, 'route' | 'params'>;

/** What the deck does after a vote on its last post. */
const scrollUp = (params?: { rootScrollToTop?: () => void }) => params?.rootScrollToTop?.();

const openGrid = async (props: Parameters<typeof PostsGrid>[0] = {}, options: Options = {}) => {
  const app = await openScreen(<PostsGrid data={['look', 'stray']} {...props} />, {
    route: 'Brand',
    ...options,
    before: ({ store }) =>
      store.dispatch(
        post.creators.updateData({
          look: { _id: 'look', mediaType: 'image', user: 'ann', item: 'dress' },
          stray: { _id: 'stray', mediaType: 'image' },
        }),
      ),
  });
  const getTiles = () => app.queryAllByTestId(ACCESSIBILITY.PostContainer);
  // The fallback to the root keeps undefined out of the type.
  const tile = (index: number) => getTiles()[index] ?? app.root;
  return { ...app, getTiles, tile };
};

test('placeholders take the place of posts that are being loaded', async () => {
  const { getTiles, UNSAFE_getAllByType } = await openGrid({ arePostsLoading: true });
  expect(getTiles()).toEqual([]);
  // Eight placeholders make four rows of two.
  expect(UNSAFE_getAllByType(PlaceholderItem)).toHaveLength(8);

  // Loading a further page, unlike the first, leaves the present tiles in place.
  const more = await openGrid({ isMoreLoading: true });
  expect(more.getTiles()).toHaveLength(2);
});

// biome-ignore format: a table
test.each([
  ['Brand',                   'brand_feed',        'brand'],
  ['NewDiscover',             'NEW_DISCOVER',      'NEW_DISCOVER'],
  ['DiscoverMoreCollections', 'discover_trending', 'brand'],
] as const)('on %s a tile opens its look once, and its author', async (route, tapContext, pressContext) => {
  const { opened, tile } = await openGrid({}, { route });
  // The second press follows at once and is swallowed by the debounce, so one opened screen is
  // expected.
  fireEvent.press(tile(0));
  fireEvent.press(tile(0));
  expect(opened).toMatchObject([
    {
      name: 'RelatedPostPreview',
      params: { postId: 'look', relatedProductId: 'dress', context: tapContext },
    },
  ]);

  // `stray` has no author to open, so its long press isn't tracked either.
  fireEvent(tile(1), 'longPress');
  expect(track).not.toHaveBeenCalled();
  fireEvent(tile(0), 'longPress');
  expect(track).toHaveBeenCalledWith('post_long_pressed', { postId: 'look', context: pressContext });
  // Skips the deck that the presses above opened.
  expect(opened.slice(1)).toMatchObject([
    { name: 'Follow', params: { userId: 'ann', context: pressContext } },
  ]);
});

test("the screen's product goes before the post's own, and the deck can scroll the grid up", async () => {
  const { opened, tile, UNSAFE_getByType } = await openGrid({}, { params: { productId: 'shown' } });
  fireEvent.press(tile(0));
  expect(opened).toMatchObject([{ params: { relatedProductId: 'shown' } }]);

  const scroll = jest.spyOn(UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  // `PostsGrid` puts the callback into the route's parameters itself, once its first render is
  // over.
  const params = navigator.getCurrentRoute()?.params as Parameters<typeof scrollUp>[0];
  scrollUp(params);
  expect(scroll).toHaveBeenCalledWith({ x: 0, y: 0, animated: false });
});
