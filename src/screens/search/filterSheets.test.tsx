/*
 * Drives the product filter sheets and the filter modal in the running app, with a service whose
 * answers the tests can set. Six of the seven tests begin with open, move to a sheet with go and
 * tick options by their visible names. They then check the stored choices, the bodies sent to the
 * options endpoint, or both. Choices are kept per list, so reading by a brand's or list's id, and
 * again without one, shows that a sheet edits its own list and no other. The last test renders
 * just the hook behind the sorts' scroll hint, on fake timers.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { RouteName } from '@/routes/names';
import { goBack, navigator } from '@/routes/service';
import { brand } from '@/state/catalogue/brand';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import { explainers } from '@/state/onboarding/explainers';
import { filters } from '@/state/search/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { go, reaches } from '~/test/navigation';
import { openSearch, press, tick } from '~/test/openSearch';
import { eventually, startApp } from '~/test/startApp';
import { useSortScrollHint } from './Filters/SortFilterRow';

const OPTIONS = 'POST /api/discover/products/get-filters/v5';
const ALL_CATEGORIES = { category: 1, subCategory: 1 };

const open = async (...options: Parameters<typeof openSearch>) => {
  const app = await openSearch(...options);
  // A function, so that each read sees the store as it is after the latest dispatch.
  const state = () => app.store.getState();
  return {
    ...app,
    state,
    chosen: (listId?: string) => filters.selectors.selectFilledFilters(state(), listId),
    // The check is strict, so a flag that is still undefined keeps it waiting. It cannot tell
    // which request has ended; where that matters, await sent first.
    settled: (group = 'products') =>
      eventually(() =>
        expect(searchFilters.selectors.selectItemLoading(state(), group)).toBe(false),
      ),
  };
};

/**
 * Names what lies above the bottom page: first the pages pushed inside the main route, then the
 * sheets on the root. An empty list means that everything opened since has closed.
 */
const stack = () => {
  const [main, ...sheets] = navigator.getRootState()?.routes ?? [];
  return [...(main?.state?.routes.slice(1) ?? []), ...sheets].map(({ name }) => name);
};

test.each([
  [['Clothing'], 'Clothing'],
  [['Clothing', 'Newest'], 'Best Sellers'],
  [['Shoes'], 'Best Sellers'],
])('the Shop’s sheet with %j leads to the tab %s', async (choices, tab) => {
  const { store, state, sent, settled, bodiesOf } = await open();
  act(() => store.dispatch(shopTabs.creators.fetch({ data: { gender: ['female'] } })));
  await eventually(() => expect(shopTabs.selectors.selectHasItems(state())).toBe(true));
  go('ShopCategoryFilters');
  await sent(OPTIONS, { category: [], subCategory: [], params: ALL_CATEGORIES });
  await settled();
  expect(screen.queryByText('Brands')).toBeNull();

  for (const choice of choices) {
    await tick(choice);
  }
  await sent(OPTIONS, { category: [choices[0]], subCategory: [], params: null });
  await settled();
  screen.getByText('Brands');
  // One request on opening and one for the department. With Clothing and Newest the count is still
  // two, so a sort does not ask for new options.
  expect(bodiesOf(OPTIONS)).toHaveLength(2);

  await press('View results');
  await reaches('NewDiscover');
  expect([shop.selectors.selectTab(state()), stack()]).toEqual([tab, []]);
});

test('a category makes its department the only one, even where that is not on offer', async () => {
  const { service, store, chosen } = await open();
  const option = (value: string, parent?: string) => ({ value, label: value, parent });
  // The null entry and the brand that is no list must not break the sheet. Hats, the parent of
  // Caps, is left out of the departments on purpose for the next step.
  service.answer(OPTIONS, {
    category: [option('Tops'), option('Shoes'), null],
    subCategory: [option('Shirts', 'Tops'), option('Vests', 'Tops'), option('Caps', 'Hats')],
    brand: 'misshapen',
  });
  go('ShopCategoryFilters');
  await tick('Caps');
  expect(chosen()).toEqual({ subCategory: ['Caps'] });
  for (const name of ['Tops', 'Shoes', 'Shirts', 'Vests']) {
    await tick(name);
  }
  // Tops and Shoes were both ticked, then Shirts cut the departments down to its own parent, Tops.
  // Vests has the same parent and simply joins.
  expect(chosen()).toEqual({ category: ['Tops'], subCategory: ['Shirts', 'Vests'] });
  expect(screen.queryByText('Caps')).toBeNull();

  const value = [option('Hats')];
  // Hats cannot be ticked, as it is not offered, so it goes straight into the store. That brings
  // Caps back into view.
  act(() => store.dispatch(filters.creators.setFilter({ path: ['products', 'category'], value })));
  await tick('Caps');
  expect(chosen().category).toEqual(['Hats']);
});

test('a brand’s sheet edits the brand’s choices, and returns to that very page', async () => {
  const { store, service, state, bodiesOf, chosen } = await open();
  const both = service.world.shop.brands.find(({ gender }) => gender?.length === 2);
  const { _id: brandId = '', name } = both ?? {};
  act(() => store.dispatch(brand.creators.updateData({ [brandId]: { ...both } })));
  // The key and productId mark this one page. Returning by route name alone could open a fresh
  // Brand without them, which the last check would catch.
  go({ routeName: 'Brand', params: { brandId, productId: 'led-here' }, key: 'second' });
  const page = navigator.getCurrentRoute()?.key;
  go('BrandCategoryFilters', { brandId, collectionId: brandId, sourceRouteName: 'Brand' });
  await tick('Newest');
  expect(bodiesOf(OPTIONS)[0]).toMatchObject({ brand: [name], gender: [] });
  expect(bodiesOf(OPTIONS)[0]).not.toHaveProperty('params');

  await tick('Clothing');
  await tick('Women');
  // Women has dropped Clothing but kept the sort. The gender is not among the filled filters and
  // is read by a selector of its own.
  expect(chosen(brandId)).toEqual({ sort: 'new' });
  await tick('Men');
  const genders = () => filters.selectors.selectFiltersGender(state(), brandId);
  expect(genders()).toEqual(['female', 'male']);
  expect(screen.getAllByRole('checkbox', { checked: true, disabled: true })).toHaveLength(2);
  await press('Reset');
  expect([chosen(brandId), genders(), chosen()]).toEqual([{}, [], {}]);

  await press('View results');
  await reaches('Brand');
  expect(stack()).toEqual(['Brand']);
  expect(navigator.getCurrentRoute()).toMatchObject({
    key: page,
    params: { productId: 'led-here' },
  });
});

test('a see-all list’s sheet has choices and options of its own', async () => {
  const { sent, settled, chosen, bodiesOf } = await open();
  const query = { sort: 'new', category: [], subCategory: ['Its own'] };
  // The list's preset 'Its own' is expected to be missing from the request, while its sort and
  // empty category go along.
  const request = { ...query, subCategory: [], subCategory2: [], params: ALL_CATEGORIES };
  go('ShopMoreFilters', { collectionId: 'list', query });
  await sent(OPTIONS, request);
  await tick('Lowest price');
  await tick('Boots');
  // The body keeps the list's sort 'new' and an empty category, although the sheet by now holds
  // 'cheapest' and the department Shoes, as the last check shows.
  await sent(OPTIONS, { ...request, subCategory: ['Boots'] });
  await settled('list');
  expect(bodiesOf(OPTIONS)).toHaveLength(2);
  expect(screen.queryByText('Brands')).toBeNull();
  await press('View results');
  expect([chosen('list'), chosen(), stack()]).toEqual([
    { sort: 'cheapest', category: ['Shoes'], subCategory: ['Boots'] },
    {},
    [],
  ]);
});

const enter = async (row: string | RegExp, route: RouteName) => {
  const button = await screen.findByRole('button', { name: row });
  // fireEvent.press does not call a pressIn handler, so it is fired separately, in the order of a
  // real touch.
  fireEvent(button, 'pressIn');
  fireEvent.press(button);
  await reaches(route);
};

test('the modal asks without a row’s choices for its sheet, and once more on return', async () => {
  const { store, settled, bodiesOf, chosen } = await open();
  const shoes = [{ value: 'Shoes', label: 'Shoes' }];
  act(() =>
    store.dispatch(filters.creators.setFilter({ path: ['products', 'category'], value: shoes })),
  );
  go('Filters');
  await settled();
  await enter('Departments', 'FiltersCategories');
  await settled();
  // Matching an array also fixes its length, so exactly two requests have left. Extra keys would
  // pass, hence the separate check that category is absent.
  expect(bodiesOf(OPTIONS)).toMatchObject([{ category: ['Shoes'] }, { gender: ['female'] }]);
  expect(bodiesOf(OPTIONS)[1]).not.toHaveProperty('category');

  await tick('Clothing');
  expect(chosen()).toEqual({ category: ['Shoes', 'Clothing'] });
  await press('Categories of Clothing');
  await tick('Tops');
  act(goBack);
  await settled();
  // Ticking Tops narrowed Shoes and Clothing to Clothing, and the whole visit cost a single
  // further request.
  expect(bodiesOf(OPTIONS).slice(2)).toMatchObject([
    { category: ['Clothing'], subCategory: ['Tops'] },
  ]);

  await tick('Clothing');
  await enter(/^Colors/, 'FiltersColors');
  await tick('White');
  // The second tick on Clothing took the department back, yet its category Tops stays. Reset on
  // the colors sheet then clears the colors alone.
  expect(chosen()).toEqual({ subCategory: ['Tops'], color: ['White'] });
  await press('Reset');
  expect(chosen()).toEqual({ subCategory: ['Tops'] });
  await press('View results');
  await reaches('NewDiscover');
  expect(stack()).toEqual([]);
});

test('the profile’s sizes are chosen at once, and count as chosen when picked by hand', async () => {
  const clothingSizes = [{ name: 'shirtSize', value: ['M'] }];
  const { chosen } = await open({ clothingSizes });
  const mySizes = 'Use my profile size preferences';
  const isOn = () => !!screen.queryByRole('checkbox', { name: mySizes, checked: true });
  go('Filters');
  await enter(/^Sizes/, 'FiltersSizes');
  await tick(mySizes);
  expect([isOn(), chosen()]).toEqual([true, { topSize: ['M'] }]);
  await enter(/^Top Size/, 'FiltersSizeChoose');
  await screen.findByRole('checkbox', { name: 'M' });
  await press('Reset');
  expect(chosen()).toEqual({});
  await tick('M');
  act(goBack);
  // M was picked by hand after a reset, and the profile box is on again: it follows the choices,
  // not just its own taps.
  expect(isOn()).toBe(true);
  await tick(mySizes);
  expect([isOn(), chosen()]).toEqual([false, {}]);
});

test.each([
  [200, 0, false],
  [1000, 1, true],
  [2000, 2, true],
])(
  'the sorts’ hint, closed after %i ms, has moved %i times; seen: %s',
  async (time, moves, seen) => {
    const { store, wrapper } = await startApp();
    const line = { current: { scrollTo: jest.fn() } };
    jest.useFakeTimers();
    const { unmount } = renderHook(() => useSortScrollHint(line, true), { wrapper });
    act(() => jest.advanceTimersByTime(time));
    // Timers that outlive the hook would run in the next line and add moves. Closed after 200 ms,
    // the count must stay 0 and the hint unseen.
    unmount();
    jest.runOnlyPendingTimers();
    jest.useRealTimers();
    expect(line.current.scrollTo).toHaveBeenCalledTimes(moves);
    expect(explainers.selectors.selectWasFiltersSortIntroSeen(store.getState())).toBe(seen);
  },
);
