import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ShopTabItem } from '@/api/records/discover';
import { track } from '@/platform/analytics/track';
import { productsSearch } from '@/state/discover/productsSearch';
import { getGroupKey, getQueryOfGroupKey } from '@/state/discover/query';
import { shop } from '@/state/discover/shop';
import { mapValuesToFilters as items } from '@/state/search/filterKeys';
import type { Choices } from '@/state/search/filterSelectors';
import { filters } from '@/state/search/filters';
import { network } from '@/state/shell/network';
import { List } from '@/ui/List/List';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aProduct } from '~/service/builders/aProduct';
import { openScreen } from '~/test/openScreen';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import NewDiscover from '.';

jest.mock('@/platform/analytics/track');

const TABS = 'POST /api/discover/tabs/search/v1';
const PRODUCTS = 'POST /api/discover/products/search/v2';
const SLIDERS = 'POST /api/discover/departments/:id/sliders/v1';
const BRANDS = 'POST /api/discover/brand-catalog-sliders/search/v1';

const dresses = { category: ['dresses'] };
const tabs: ShopTabItem[] = [
  { value: 'all', label: 'All', type: 'product' },
  { value: 'dresses', label: 'Frocks', type: 'product', filters: dresses },
  {
    value: 'd',
    label: 'Party',
    type: 'department',
    filters: dresses,
    meta: { departmentId: 'd1' },
  },
  { value: 'Live Shows', label: 'Shows', type: 'liveShoppingShow' },
  { value: 'looks', label: 'Looks', type: 'post' },
  { value: 'brands', label: 'Brands', type: 'brand' },
  { value: 'people', label: 'People', type: 'user' },
];

const openShop = async (params?: object, isGuest = false) => {
  const app = await openScreen(<NewDiscover />, {
    route: 'NewDiscover',
    params,
    signedInAs: isGuest ? undefined : aCustomer({ feedPreference: 'for-women' }),
    before: ({ service }) => service.answer(TABS, { data: tabs }),
  });
  await screen.findByRole('tab', { name: 'Home' });
  const choose = (value: Choices) =>
    act(() => {
      app.store.dispatch(filters.creators.setFilter({ path: ['products'], value, merge: true }));
    });
  return { ...app, choose };
};

const tap = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

afterEach(() => jest.useRealTimers());

test('a department’s tile shows its rows without a search, and "View All" names the list', async () => {
  const { service, opened } = await openShop();
  const slider = { type: 'product', label: 'Midi', sort: 'new', order: 'desc' };
  const data = [aProduct({ description: 'Wrap dress' })];
  service.answer(SLIDERS, { data: [{ ...slider, filters: { subCategory: ['midi'] }, data }] });
  press('Party');
  await screen.findByText('Wrap dress');
  expect(service.requestsTo(SLIDERS)).toMatchObject([
    { path: '/api/discover/departments/d1/sliders/v1', body: { ...dresses, gender: ['female'] } },
  ]);
  expect(service.requestsTo(PRODUCTS)).toEqual([]);

  fireEvent.press(screen.getByRole('link', { name: 'View all: Midi' }));
  const query = { sort: 'new', order: 'desc', subCategory: ['midi'] };
  expect(opened).toMatchObject([
    {
      name: 'DiscoverMoreProducts',
      params: { label: 'Midi', query, groupKey: getGroupKey(query) },
    },
  ]);
  expect(track).toHaveBeenCalledWith(
    'trending_more_tapped',
    expect.objectContaining({ type: 'product', sort: 'new', swipesCount: 0 }),
  );
});

test('a list that found no connection is not called empty, and comes when there is one', async () => {
  const { service, store } = await openShop();
  service.answer(PRODUCTS, { connection: 'lost', times: 3 });
  tap('All');
  await eventually(() => expect(network.selectors.selectIsConnected(store.getState())).toBe(false));
  expect(screen.queryByText('No results')).toBeNull();
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  await eventually(() =>
    expect(screen.UNSAFE_getByType(List).props.data?.length).toBeGreaterThan(0),
  );
});

test('a burst of choices is one search, in which the tab keeps its department', async () => {
  const { service, choose } = await openShop();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  tap('Frocks');
  for (const value of [
    { category: items(['shoes']) },
    { subCategory: items(['boots']) },
    { color: items(['red']) },
  ]) {
    choose(value);
    act(() => jest.advanceTimersByTime(100));
  }
  act(() => jest.advanceTimersByTime(150));
  jest.useRealTimers();
  await screen.findByText('No results');
  expect(service.bodiesOf(PRODUCTS)).toEqual([
    { ...dresses, color: ['red'], gender: ['female'], limit: 20 },
  ]);
});

test('the end of a list asks for no further page while a first one is on its way', async () => {
  const { service, store } = await openShop();
  tap('All');
  await eventually(() => expect(screen.UNSAFE_getByType(List).props.data).toHaveLength(20));
  service.answer(PRODUCTS, { delay: 600, times: 1 });
  const reachEnd = () => act(() => screen.UNSAFE_getByType(List).props.onEndReached());
  const [key = ''] = Object.keys(productsSearch.selectors.selectData(store.getState()) ?? {});

  reachEnd();
  act(() => {
    store.dispatch(productsSearch.creators.fetch({ data: getQueryOfGroupKey(key) }));
  });
  await eventually(() =>
    expect(productsSearch.selectors.selectLoading(store.getState(), key)).toBe(false),
  );
  expect(service.requestsTo(PRODUCTS)).toHaveLength(2);

  reachEnd();
  await eventually(() => expect(screen.UNSAFE_getByType(List).props.data).toHaveLength(40));
});

test('chips stand in their order, and a department takes its categories with it', async () => {
  const { choose } = await openShop();
  tap('All');
  choose({
    sort: items(['Newest']),
    topSize: items(['S']),
    bottomSize: items(['S', 'M']),
    subCategory: items(['Midi']),
    category: items(['Dresses']),
    brand: items(['Acme']),
  });
  const chips = () =>
    screen
      .queryAllByLabelText(/^Remove the filter/)
      .map(({ props }) => props.accessibilityLabel.replace('Remove the filter ', ''));
  expect(chips()).toEqual(['S, M', 'Acme', 'Dresses', 'Midi', 'Newest']);
  fireEvent.press(screen.getByLabelText('Remove the filter Dresses'));
  fireEvent.press(screen.getByLabelText('Remove the filter S, M'));
  expect(chips()).toEqual(['Acme', 'Newest']);

  fireEvent.press(await screen.findByText('Reset filtering'));
  expect(chips()).toEqual([]);
  await eventually(() => expect(screen.UNSAFE_getByType(List).props.data).toHaveLength(20));
});

test.each([
  ['Party', SLIDERS, 'Top-rated looks'],
  ['Brands', BRANDS, 'Shoes'],
] as const)(
  '"%s" is asked for again after a failure, with the placeholders in its place',
  async (tab, route, row) => {
    const { service } = await openShop();
    service.answer(route, { data: [{ type: 'brand', label: row, data: [] }] });
    service.answer(route, { status: 400, times: 1 });
    tap(tab);
    await eventually(() => expect(service.requestsTo(route)).toHaveLength(1));
    expect(screen.UNSAFE_queryAllByProps({ isLoading: true })).not.toHaveLength(0);
    await screen.findByText(row);
    expect(service.requestsTo(route)).toHaveLength(2);
  },
);

test.each([
  ['live', 'Live Shows'],
  ['Live', null],
])('a link to "%s" chooses the tab %s', async (type, tab) => {
  const { store } = await openShop({ type });
  expect(shop.selectors.selectTab(store.getState())).toBe(tab);
});

test('the people tab asks for those who are not followed yet', async () => {
  const { service } = await openShop();
  service.world.people.push(aPerson({ username: 'star', gender: 'female', followers: 2_000_000 }));
  tap('People');
  await screen.findByText('star');
  expect(service.requestsTo('POST /api/discover/users/search/v2')[0]?.body).toEqual({
    gender: ['female'],
    excludeFollowed: true,
  });
  expect(screen.getByText('2m followers')).toBeTruthy();
});

test.each([
  [-31, false, ['SearchBox']],
  [-30, false, []],
  [-31, true, []],
])('a pull to %i (as a guest: %s) opens %j', async (y, isGuest, routes) => {
  const { opened } = await openShop(undefined, isGuest);
  const list = screen.UNSAFE_getByType(List);
  act(() => list.props.onScrollEndDrag({ nativeEvent: { contentOffset: { y } } }));
  expect(opened.map(({ name }) => name)).toEqual(routes);
});

test('the pull opens the search box on every kind of tab', async () => {
  const { opened } = await openShop();
  for (const { label } of tabs) {
    tap(label);
    const list = screen.UNSAFE_getByType(List);
    act(() => list.props.onScrollEndDrag({ nativeEvent: { contentOffset: { y: -31 } } }));
  }
  expect(opened.map(({ name }) => name)).toEqual(tabs.map(() => 'SearchBox'));
});
