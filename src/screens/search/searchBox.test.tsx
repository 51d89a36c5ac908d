import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { track } from '@/platform/analytics/track';
import { goBack, navigator } from '@/routes/service';
import { vote } from '@/state/feed/vote';
import { votesQueue } from '@/state/feed/votesQueue';
import { post } from '@/state/posts/post';
import { postPreview } from '@/state/posts/postPreview';
import { searchBoxPosts } from '@/state/search/searchBox';
import { searchBoxFiltersProducts } from '@/state/search/searchBoxOptions';
import { network } from '@/state/shell/network';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { aPost } from '~/service/builders/aPost';
import { events } from '~/test/events';
import { scrollListToEnd } from '~/test/lists';
import { go, reaches } from '~/test/navigation';
import { openSearch, press, tick } from '~/test/openSearch';
import { eventually } from '~/test/startApp';

jest.mock('@/platform/analytics/track');
// The module has no exports here, so nothing in these tests may render its component: React throws
// on an undefined element type.
jest.mock('@/components/posts/PostPreviewItem/PostPreviewItem', () => ({}));

/**
 * Jest lifts jest.mock calls above the imports and lets their factories use outside variables only
 * if the name starts with mock. Renaming this would break the file.
 */
let mockDeck: ComponentProps<typeof PostSwiper> | undefined;
jest.mock('@/components/feed/PostSwiper/PostSwiper', () => ({
  PostSwiper: (props: typeof mockDeck) => {
    // Holds the props of the latest render, so a new position can be read only after the deck has
    // rendered again.
    mockDeck = props;
    return null;
  },
}));

beforeEach(() => {
  jest.mocked(track).mockClear();
  // Props left by an earlier test would let shown() answer before this test's deck is open.
  mockDeck = undefined;
});

const GROUPS = 'POST /shop/discover/groups/search/v1';
const PRODUCTS = 'POST /shop/discover/products/search/v1';
const POSTS = 'POST /shop/discover/posts/search/v1';
const OPTIONS = 'POST /shop/discover/product-filters/search/v1';
const gender = ['female'];

const findField = () => screen.findByTestId(TEST_IDS.searchInput);
const params = () => navigator.getCurrentRoute()?.params;

const openBox = async (text?: string) => {
  const app = await openSearch();
  go('SearchBox');
  // The heading shows that the first search, with an empty text, has been answered. With a text,
  // the helper waits until its request is sent, not until its results are on screen.
  await screen.findByText('Products');
  if (text) {
    fireEvent.changeText(await findField(), text);
    await app.sent(GROUPS, { query: text, gender });
  }
  return app;
};

test('every key searches; a pause is tracked, unless the box closes before it is over', async () => {
  const { bodiesOf } = await openBox();
  const field = await findField();
  for (const text of ['a', 'ab', 'abc']) {
    fireEvent.changeText(field, text);
  }
  // Three changes in a row give one event, for the last text, while searches do not wait for the
  // pause.
  await eventually(() =>
    expect(events('discover_searched')).toEqual([{ context: null, keyword: 'abc' }]),
  );
  // Requests that leave together can arrive in any order.
  await eventually(() => expect(bodiesOf(GROUPS)).toContainEqual({ query: 'abc', gender }));
  expect(bodiesOf(GROUPS)[0]).toEqual({ query: '', gender });

  // Faked only now, because the pause above has to pass in real time. If the pause ever grows
  // beyond 1000 ms, the advance below must grow too, or the check proves nothing.
  jest.useFakeTimers();
  fireEvent.changeText(field, 'abcd');
  fireEvent.press(screen.getByText('Cancel'));
  act(() => jest.advanceTimersByTime(1000));
  jest.useRealTimers();
  expect(events('discover_searched')).toHaveLength(1);
});

// Closing takes both a pull past the top and a speed: -5 with -1 closes, while -80 at rest and 20
// with -1 leave the box open.
test.each([
  [-5, -1, 'Feed'],
  [-80, 0, 'SearchBox'],
  [20, -1, 'SearchBox'],
])('a drag that ends at %i with the speed %i leaves %s in front', async (y, speed, route) => {
  await openBox();
  const nativeEvent = { contentOffset: { y }, velocity: { y: speed } };
  fireEvent(screen.getByTestId('SearchBoxScroll'), 'scrollEndDrag', { nativeEvent });
  await reaches(route);
});

test('without a connection nothing is said of matches, and they come when there is one', async () => {
  const { service, store } = await openSearch();
  // The first three requests lose the connection; after them the service gives its usual answer.
  service.answer(GROUPS, { connection: 'lost', times: 3 });
  go('SearchBox');
  await eventually(() => expect(network.selectors.selectIsConnected(store.getState())).toBe(false));
  expect(screen.queryByText(/no matches/)).toBeNull();
  // The box searches again by itself, without a new key. The void drops what dispatch returns, as
  // a promise would make act asynchronous and in need of an await.
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  await screen.findByText('Products');
});

test('a failed search says nothing of a section that was empty for the text before', async () => {
  const { service } = await openSearch();
  const items = [{ type: 'user', label: 'People', data: [] }];
  // Answers are used in order: the empty section once, for the opening search, then the failure
  // for 'ann'. Both the old section's message and a claim of no matches would be wrong after a
  // failure.
  service.answer(GROUPS, { body: { _embedded: { items } }, times: 1 });
  service.answer(GROUPS, { status: 500 });
  go('SearchBox');
  await screen.findByText('There are no results in this section');
  fireEvent.changeText(await findField(), 'ann');
  await eventually(() => expect(screen.queryByText(/no results/)).toBeNull());
  expect(screen.queryByText(/no matches/)).toBeNull();
});

test('sections show three results and lead to all; without any there are no matches', async () => {
  const { service, bodiesOf } = await openSearch();
  // Five products against the three that a section shows, so that the cut and the full list can be
  // told apart.
  const products = service.world.shop.products.filter(({ stock }) => stock).slice(0, 5);
  const items = [
    { type: 'product', label: 'Products', data: products },
    {
      type: 'brand',
      label: 'Brands',
      data: [{ _id: 'acme', name: 'Acme', productsNumber: 4, views: 1500 }],
    },
    { type: 'user', label: 'People', data: [] },
    { type: 'liveShoppingShow', label: 'Shows', data: [{ _id: 'bare', totalViews: 1500 }] },
    { type: 'post', label: 'Looks', data: [{ _id: 'bare look' }] },
  ];
  // The opening search gets no items at all, which is the one case for the message of no matches.
  // The text 'a' then gets five sections, some entries with little more than an id.
  service.answer(GROUPS, { body: { _embedded: { items: [] } }, times: 1 });
  service.answer(GROUPS, { _embedded: { items } });
  go('SearchBox');
  await screen.findByText('Found no matches :(');
  fireEvent.changeText(await findField(), 'a');
  // The brand and the show both have 1500 views, and the number appears once shortened and once in
  // full.
  await screen.findByText('1.5k Views');
  screen.getByText('1500 Views');
  screen.getByText('There are no results in this section');
  // Five sections, but the empty one for people offers nothing more and its heading is no button.
  expect(screen.getAllByText('VIEW MORE >')).toHaveLength(4);
  expect(screen.queryByRole('button', { name: /People/ })).toBeNull();

  const buttons = screen.getAllByRole('button', { name: /to the cart$/ });
  expect(buttons).toHaveLength(3);
  fireEvent.press(buttons[0] ?? screen.root);
  await eventually(() =>
    expect(service.requests.map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ quantity: 1, source: [{ sourceType: 'search' }] }),
    ),
  );

  await press(/^Products/);
  await reaches('SearchBoxViewMore');
  const data = products.map(({ _id }) => _id);
  // The page receives all five ids, not just the three on show. The text is not among the params,
  // yet the page's own search below still asks for 'a'.
  expect(params()).toEqual({ type: 'product', label: 'Products', data, trackClicks: true });
  await eventually(() => expect(bodiesOf(PRODUCTS)[0]).toEqual({ query: 'a', gender }));
});

test('filters count once they are saved, and chips take them back', async () => {
  const { service, store, sent } = await openBox('dress');
  // Counts searches that start anew and leaves out further pages, which scrolling may add.
  const firstPages = () =>
    service.requestsTo(PRODUCTS).filter(({ query }) => query['page'] === '1');
  const search = { query: 'dress', gender };
  fireEvent.press(screen.getByText('Products'));
  await sent(PRODUCTS, search);
  expect(service.requestsTo(PRODUCTS)[0]?.query).toEqual({ page: '1', limit: '10' });

  await press('Filters');
  // The second tap on the sort keeps it; the department drops the brand chosen before it.
  for (const name of ['Newest', 'Newest', 'Ostrelle', 'Clothing']) {
    await tick(name);
  }
  const narrowed = { ...search, sort: ['new'], category: ['Clothing'] };
  // The brand is missing here, which proves that Clothing dropped it; it has to be ticked a second
  // time.
  await sent(OPTIONS, narrowed);
  await tick('Ostrelle');
  await sent(OPTIONS, { ...narrowed, brand: ['Ostrelle'] });
  // Four choices and a repeated brand have asked for options only. The products wait for View
  // results.
  expect(firstPages()).toHaveLength(1);
  await press('View results');
  await sent(PRODUCTS, { ...narrowed, brand: ['Ostrelle'] });
  const offered = () => searchBoxFiltersProducts.selectors.selectData(store.getState());
  // The options loaded for the sheet are gone once the choices are applied.
  await eventually(() => expect(offered()).toBeFalsy());

  // A chip needs no saving: its removal starts a search at once.
  await press('Remove the filter Ostrelle');
  await sent(PRODUCTS, narrowed);
  await press('Filters');
  await tick('Clothing');
  await sent(OPTIONS, { ...search, sort: ['new'] });
  // Leaving by going back discards the change, so the chip for Clothing is still there. The three
  // first pages are the opening, View results and the removed chip.
  act(goBack);
  await screen.findByRole('button', { name: 'Remove the filter Clothing' });
  expect(firstPages()).toHaveLength(3);
});

test.each([
  ['user', 'users', null],
  ['liveShoppingShow', 'live-shopping-shows', null],
  ['brand', 'brands', gender],
  ['collection', 'collections', gender],
])('the page of type %s asks for %s, page by page', async (type, path, sentGender) => {
  const { service } = await openSearch();
  const route = `POST /shop/discover/${path}/search/v1` as const;
  const items = Array.from({ length: 12 }, (_, index) => ({
    _id: `${type}${index}`,
    id: `${type}${index}`,
  }));
  // The page asks for 10 and is told that the limit is 12. The second request must use 12, the
  // size the service really paged by, or items would be skipped or repeated.
  service.answer(route, ({ query }) => ({
    _embedded: { items: query['page'] === '1' ? items : [] },
    meta: { page: Number(query['page']), limit: 12, totalPages: 2 },
  }));
  go('SearchBoxViewMore', { type, label: 'Found' });
  await eventually(() => expect(service.requestsTo(route)).toHaveLength(1));
  // Scrolls again on each attempt, as a scroll before the first page has arrived may do nothing.
  // Matching the whole array also rules out a third request.
  await eventually(async () => {
    await scrollListToEnd();
    expect(service.requestsTo(route)).toMatchObject([
      { query: { page: '1', limit: '10' }, body: { query: '', gender: sentGender } },
      { query: { page: '2', limit: '12' }, body: { query: '', gender: sentGender } },
    ]);
  });
  expect(screen.queryByRole('button', { name: 'Filters' })).toBeNull();
});

test('the page of a type without a search of its own stays empty', async () => {
  const { service } = await openSearch();
  go('SearchBoxViewMore', { type: 'review', label: 'Reviews' });
  // The press waits for the page to be there, so the empty list of searches is not just read too
  // early.
  await press('Back');
  expect(service.requests.filter(({ path }) => path.includes('/search/'))).toEqual([]);
});

describe('the deck', () => {
  const looks = Array.from({ length: 15 }, (_, index) => aPost({ _id: `p${index + 1}` }));
  // The deck's data are ids, and a missing position counts as 0: position 5 means p6.
  const shown = () => mockDeck?.data[mockDeck.position ?? 0];

  /** The service has a first page of 15 looks, and fails at the second. */
  const openLooks = async () => {
    const app = await openSearch();
    app.service.answer(POSTS, ({ query }) =>
      query['page'] === '1'
        ? { _embedded: { items: looks }, meta: { page: 1, limit: 15, totalPages: 2 } }
        : { status: 400 },
    );
    const { selectors } = searchBoxPosts;
    return {
      ...app,
      pages: () => app.service.requestsTo(POSTS).map(({ query }) => query['page']),
      count: () => selectors.selectItemsLength(app.store.getState()),
      hasFailed: () => !!selectors.selectError(app.store.getState()),
    };
  };

  test('takes untracked votes, and asks again for a failed page only on the next one', async () => {
    const { store, pages, count, hasFailed } = await openLooks();
    // A vote from the feed leaves its access in the store first, so that the deck has something to
    // clear. The looks are fetched up front, so p5 is in the list when the deck opens.
    act(() => {
      store.dispatch(
        vote.creators.vote({ id: 'fed', access: 'feed', direction: 'left', feedPosition: 0 }),
      );
      store.dispatch(searchBoxPosts.creators.fetch({ data: { page: 1, limit: 15 } }));
    });
    await eventually(() => expect(count()).toBe(15));
    go('SearchBoxPreview', { type: 'post', postId: 'p5' });
    await eventually(() => expect(shown()).toBe('p5'));

    act(() => {
      mockDeck?.onSwipe?.({ id: 'p5', direction: 'right', interaction: 'swipe' });
      mockDeck?.setPosition?.(5);
    });
    expect(shown()).toBe('p6');
    expect(votesQueue.selectors.selectVotesPayload(store.getState())).toMatchObject({
      recommended: ['p5'],
    });
    expect(vote.selectors.selectAccess(store.getState())).toBeFalsy();
    await eventually(() => expect(hasFailed()).toBe(true));
    expect(searchBoxPosts.selectors.selectLoading(store.getState())).toBe(false);
    // The failure brings no retry while the deck stands still. Only the move to position 6 asks
    // for page 2 again.
    expect(pages()).toEqual(['1', '2']);
    act(() => mockDeck?.setPosition?.(6));
    await eventually(() => expect(pages()).toEqual(['1', '2', '2']));
  });

  test('opened for a look that the list lacks, it means the first one, which it shows', async () => {
    const { store, sent } = await openLooks();
    go('SearchBoxPreview', { type: 'post', postId: 'gone' });
    await sent(POSTS, { query: '', gender });
    await eventually(() => expect(shown()).toBe('p1'));
    const key = navigator.getCurrentRoute()?.key ?? '';
    // The preview is stored under the route's key and must name p1, the look on screen, not the
    // 'gone' it was opened with.
    expect(postPreview.selectors.selectPost(store.getState(), key)).toBe('p1');
  });

  test.each([
    ['other looks', looks, ['tapped', 'p1']],
    ['nothing', [], ['tapped']],
  ])('opens on the tapped look, though a newer search finds %s', async (_, items, pages) => {
    const { service, store } = await openSearch();
    service.answer(POSTS, { _embedded: { items }, meta: { page: 1, limit: 15, totalPages: 1 } });
    // The tapped look is known to the posts store but absent from the search, so the deck has to
    // put it in front itself: before p1, or alone.
    act(() => void store.dispatch(post.creators.updateData({ tapped: { image: 'look' } })));
    go('SearchBoxPreview', { type: 'post', postId: 'tapped' });
    await eventually(() => expect(mockDeck?.data.slice(0, 2)).toEqual(pages));
    expect(shown()).toBe('tapped');
  });

  test('finds nothing of the filters that were taken back just before the page closed', async () => {
    const { count } = await openLooks();
    const filters = { category: [{ value: 'tops', label: 'Tops' }] };
    go('SearchBox');
    go('SearchBoxViewMore', { type: 'post', filters });
    await eventually(() => expect(count()).toBe(15));
    await press('Remove the filter Tops');
    // Leaves right after the chip is removed. The 15 looks found with Tops must not remain for
    // whoever reads the list next.
    act(goBack);
    expect(count()).toBe(0);
  });

  test('goes on with the page’s filters, whose list ends with the page', async () => {
    const { bodiesOf, pages, count } = await openLooks();
    const filters = { category: [{ value: 'tops', label: 'Tops' }] };
    go('SearchBoxViewMore', { type: 'post', filters });
    const [tile] = await screen.findAllByTestId(ACCESSIBILITY.PostContainer);
    fireEvent.press(tile ?? screen.root);
    await eventually(() => expect(shown()).toBe('p1'));
    const before = pages().length;
    await eventually(() => {
      // Each attempt moves between positions 8 and 9, because a failed page is asked for again
      // only when the deck moves.
      act(() => mockDeck?.setPosition?.(mockDeck.position === 9 ? 8 : 9));
      expect(pages().length).toBeGreaterThan(before);
    });
    // A request without the filter would add undefined to the set, so equality shows that every
    // search carried it.
    expect(new Set(bodiesOf(POSTS).map(body => Object(body).category?.[0]))).toEqual(
      new Set(['tops']),
    );

    // The deck and the page share one list: closing the deck keeps the 15 looks, closing the page
    // empties it.
    act(goBack);
    expect(count()).toBe(15);
    act(goBack);
    expect(count()).toBe(0);
  });
});
