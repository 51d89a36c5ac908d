import type { RoutePath } from '~/service/http/paths';
import type { Service } from '~/service/startService';
import { eventually, startApp } from '~/test/startApp';
import { searchBoxPosts } from './searchBox';
import { searchBoxFiltersProducts } from './searchBoxOptions';
import { shopGroupsSearch } from './shopGroupsSearch';

const POSTS = 'POST /shop/discover/posts/search/v1';
const OPTIONS = 'POST /shop/discover/product-filters/search/v1';
const GROUPS = 'POST /shop/discover/groups/search/v1';

/** Holds back the answer to one request. What it returns lets that go, and waits until it is through. */
const holdAnswer = async (service: Service, route: RoutePath, send: () => void, body: object) => {
  let release: ((body: object) => void) | undefined;
  service.answer(route, () => new Promise(resolve => (release = resolve)));
  send();
  await eventually(() => expect(release).toBeDefined());
  service.clearAnswers();
  return async () => {
    release?.(body);
    // Two round trips that start later end later.
    await fetch(`${service.url}api/discover/colors/v1`);
    await fetch(`${service.url}api/discover/colors/v1`);
  };
};

const { creators, selectors } = searchBoxPosts;
const page = (number: number) => ({ data: { query: '', page: number, limit: 2 } });
const stale = { _embedded: { items: [{ _id: 'stale' }] }, meta: { page: 2, totalPages: 9 } };

test.each([
  [
    'a first page',
    'a new text',
    creators.fetch(page(1)),
    shopGroupsSearch.creators.fetch({ data: {} }),
    0,
  ],
  [
    'a further page',
    'a new text',
    creators.fetchMore(page(2)),
    shopGroupsSearch.creators.fetch({ data: {} }),
    0,
  ],
  ['a further page', 'a new first page', creators.fetchMore(page(2)), creators.fetch(page(1)), 2],
  ['a first page', 'a newer one', creators.fetch(page(1)), creators.fetch(page(1)), 2],
])(
  '%s that arrives after %s is dropped, and nothing stays loading',
  async (_, __, old, next, count) => {
    const { store, service } = await startApp();
    const release = await holdAnswer(service, POSTS, () => store.dispatch(old), stale);
    store.dispatch(next);
    await eventually(() => expect(selectors.selectLoading(store.getState())).toBe(false));
    await release();
    const state = store.getState();
    expect(selectors.selectItems(state)).toHaveLength(count);
    expect(selectors.selectItems(state)).not.toContain('stale');
    expect(selectors.selectLoadingMore(state)).toBe(false);
  },
);

test('pages are joined until the last one', async () => {
  const { store, service } = await startApp();
  service.world.looks.length = 3;
  store.dispatch(creators.fetch(page(1)));
  await eventually(() => expect(selectors.selectCanFetchMore(store.getState())).toBe(true));
  store.dispatch(creators.fetchMore(page(selectors.selectNextPage(store.getState()))));
  await eventually(() => expect(selectors.selectItemsLength(store.getState())).toBe(3));
  expect(selectors.selectCanFetchMore(store.getState())).toBe(false);
});

const options = searchBoxFiltersProducts;

test.each([
  ['a reset', options.creators.reset(), []],
  ['a newer choice', options.creators.fetch({ data: { query: 'tolvane' } }), ['Tolvane']],
])('options that arrive after %s are dropped', async (_, next, brands) => {
  const { store, service } = await startApp();
  const ask = () => store.dispatch(options.creators.fetch({ data: {} }));
  const release = await holdAnswer(service, OPTIONS, ask, { brand: [{ value: 'stale' }] });
  const offered = () =>
    options.selectors.selectFilterList(store.getState(), 'brand').map(({ value }) => value);
  store.dispatch(next);
  await eventually(() => expect(offered()).toEqual(brands));
  await release();
  expect(offered()).toEqual(brands);
});

test('a group of an unknown type is left out', async () => {
  const { store, service } = await startApp();
  const items = [
    { type: 'hologram', id: 'h', label: 'Holograms', data: [{ _id: 'h1' }] },
    { type: 'brand', label: 'Brands', data: [{ _id: 'acme' }] },
    { type: 'user', label: 'People' },
  ];
  service.answer(GROUPS, { _embedded: { items } });
  store.dispatch(shopGroupsSearch.creators.fetch({ data: {} }));
  await eventually(() =>
    expect(shopGroupsSearch.selectors.selectSections(store.getState())).toEqual([
      { type: 'brand', label: 'Brands', data: ['acme'] },
      { type: 'user', label: 'People', data: [] },
    ]),
  );
});
