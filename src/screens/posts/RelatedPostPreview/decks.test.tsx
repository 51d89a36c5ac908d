/*
 * Runs the swipeable decks of posts, the related, the brand's and the Shop's, against a world of
 * 25 looks. The pager and the page are replaced by simple ones, so a test can swipe to an index
 * and read the post id and cart source of the page shown. The tests cover which posts a deck holds
 * and in what order, when it fetches more, and what it reports.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { navigator } from '@/routes/service';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { FETCH_ITEMS_LIMIT, relatedPosts } from '@/state/catalogue/relatedPosts';
import { post } from '@/state/posts/post';
import { aPost } from '~/service/builders/aPost';
import type { World } from '~/service/world/world';
import { events } from '~/test/events';
import { go } from '~/test/navigation';
import { openScreen } from '~/test/openScreen';
import { pageCount, swipeTo } from '~/test/pager';
import { eventually } from '~/test/startApp';
import BrandPostPreview from '../BrandPostPreview';
import ShopPostPreview from '../ShopPostPreview';
import RelatedPostPreview from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/pager', () => jest.requireActual('~/test/pager'));
/**
 * Puts the cart source into the accessibility hint as JSON, since a hint has to be a string. The
 * name must begin with mock, in any case, for Jest to allow it inside a mock factory.
 */
const MockPage = ({ postId }: { postId: string }) => (
  <Text testID="page" accessibilityHint={JSON.stringify(useCartSource())}>
    {postId}
  </Text>
);
// Jest moves this call above the imports, before MockPage has its value. The arrow function puts
// off reading it until a page is rendered.
jest.mock('@/components/posts/PostPreviewItem/PostPreviewItem', () => ({
  PostPreviewItem: (props: { postId: string }) => MockPage(props),
}));
// Clears the calls recorded by the mocks, so that one test does not count the events of another.
beforeEach(() => jest.clearAllMocks());

const PRODUCT = { _id: 'size1', sizelessSku: 'coat', brandId: 'tolvane' };

/** The world holds 25 looks of one product. */
const seed = (world: World) => {
  // Changes the shop's first product in place, so the shop and the looks share one item with these
  // ids.
  const item = Object.assign(world.shop.products[0] ?? {}, PRODUCT);
  world.looks = Array.from({ length: 25 }, (_, i) => aPost({ _id: `look${i + 1}`, item }));
};

type Options = NonNullable<Parameters<typeof openScreen>[1]>;

const open = (deck: ReactElement, { before, ...options }: Options) =>
  openScreen(deck, {
    route: 'RelatedPostPreview',
    ...options,
    // The seed goes first, so a test's own before can build on it. Route comes ahead of the
    // options above, which lets a test name another one.
    before: app => {
      seed(app.service.world);
      before?.(app);
    },
  });

const shows = (id: string) =>
  eventually(() => expect(screen.getByTestId('page').props.children).toBe(id));

/**
 * pageCount is read inside the callback, so each new try sees the present number.
 */
const growsTo = (count: number) => eventually(() => expect(pageCount).toBe(count));

test("a product's deck shows its sample first and once, and pages on", async () => {
  const source = [{ sourceType: 'shop' }];
  await open(<RelatedPostPreview />, {
    params: {
      postId: 'look3',
      sizelessSku: 'coat',
      relatedProductId: 'size1',
      context: 'c',
      source,
    },
    before: ({ store }) => {
      store.dispatch(productSizeless.creators.updateData({ coat: { postsSample: ['look3'] } }));
    },
  });
  expect(screen.getByTestId('page').props).toMatchObject({
    children: 'look3',
    accessibilityHint: JSON.stringify(source),
  });
  await growsTo(20);
  // The sample look3 comes first and is dropped from its place in the list, so the order is look3,
  // look1, look2, look4. Index 3 would be look3 again if it were not.
  swipeTo(3);
  await shows('look4');
  expect(events('post_loaded')[0]).toMatchObject({ postId: 'look3', feed: 'c' });
  fireEvent.press(screen.getByLabelText('Back'));
  expect(events('back_arrow')).toMatchObject([{ context: 'c' }]);
});

test('the deck keeps its place and its pages while its list is fetched anew', async () => {
  const { store } = await open(<RelatedPostPreview />, {
    params: { postId: 'look1', relatedProductId: 'size1' },
  });
  await growsTo(20);
  swipeTo(11);
  await growsTo(25);
  // Index 18 is look19, well past the 10 items that the new fetch stores at first. The deck must
  // stay there while the stored list shrinks to 10 and grows back to 25.
  swipeTo(18);
  const { creators, selectors } = relatedPosts;
  const countStored = () => selectors.selectItemsLength(store.getState(), 'size1');
  act(() => {
    store.dispatch(creators.fetch({ data: { productId: 'size1', limit: FETCH_ITEMS_LIMIT } }));
  });
  await eventually(() => expect(countStored()).toBe(10));
  await shows('look19');
  await eventually(() => expect(countStored()).toBe(25));
  expect([pageCount, screen.getByTestId('page').props.children]).toEqual([25, 'look19']);
});

test("a tapped look that its product's list lacks comes first", async () => {
  await open(<RelatedPostPreview />, {
    params: { postId: 'elsewhere', relatedProductId: 'size1' },
    before: ({ store }) => {
      store.dispatch(post.creators.updateData({ elsewhere: { image: 'look' } }));
    },
  });
  // The tapped look and the 20 of the first page make 21.
  await growsTo(21);
  await shows('elsewhere');
});

test('over a live show the header goes, and a swipe to the side goes back', async () => {
  await open(<RelatedPostPreview />, {
    params: { postId: 'look1', sizelessSku: 'coat' },
    before: ({ store }) => {
      store.dispatch(post.creators.updateData({ show: { type: 'live' } }));
      store.dispatch(
        productSizeless.creators.updateData({ coat: { postsSample: ['look1', 'show'] } }),
      );
    },
  });
  const getParams = () => navigator.getCurrentRoute()?.params;
  expect(getParams()).toMatchObject({ disableGestures: true });
  // These params do not name disableGestures, and it must be true all the same afterwards.
  go('RelatedPostPreview', { postId: 'look1', sizelessSku: 'coat' });
  expect(getParams()).toMatchObject({ disableGestures: true });
  // Index 1 is the live show from the sample, where the gesture is allowed again and the Back
  // button is gone.
  swipeTo(1);
  expect(getParams()).toMatchObject({ disableGestures: false });
  expect(screen.queryByLabelText('Back')).toBeNull();
});

test("a brand's deck wins over a box's, and fetches its own first page", async () => {
  const { service } = await open(<RelatedPostPreview />, {
    params: { brandId: 'tolvane', boxId: 'box-summer' },
  });
  await shows('look1');
  swipeTo(15);
  // Of 25 looks the first page brings 20, and a swipe to index 15 is near enough to its end to
  // fetch the rest. Both requests ask for 20.
  await growsTo(25);
  const pages = service.requestsTo('GET /api/v3/post/related-by-brand/:id');
  expect(pages.map(({ query }) => query.limit)).toEqual(['20', '20']);
});

test('a custom deck starts where it is told, and reports no posts', async () => {
  await open(<RelatedPostPreview />, {
    params: { customPreview: true, data: ['look1', 'look2'], initialPostId: 'look2' },
  });
  // Waiting for the page comes first: with no page up yet, an empty list of events would prove
  // nothing.
  await shows('look2');
  expect(events('post_loaded')).toEqual([]);
});

test("a brand card's deck completes the posts that it was given", async () => {
  const { store } = await open(<BrandPostPreview />, {
    route: 'BrandPostPreview',
    params: { postId: 'look2', data: ['look1', 'look2'] },
  });
  await shows('look2');
  // The deck was given ids alone, and look1 is not the page on show, so this checks that the other
  // posts are filled in too.
  await eventually(() =>
    expect(post.selectors.selectIsPopulated(store.getState(), 'look1')).toBe(true),
  );
});

test("the Shop's deck fetches a list that it lacks, and its next page near the end", async () => {
  await open(<ShopPostPreview />, { route: 'ShopPostPreview', params: { query: { sort: 'new' } } });
  // No list was put in the store for this query, so the 20 pages must come from the deck's own
  // fetch.
  await growsTo(20);
  swipeTo(15);
  await growsTo(25);
});
