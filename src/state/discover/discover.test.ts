import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { unfollowBrand } from '../catalogue/followBrand';
import { EMPTY_SIZES, type ItemFilterKey, mapValuesToFilters } from '../search/filterKeys';
import { filters } from '../search/filters';
import { brandsFollowedBy } from './brandsFollowedBy';
import { getGroupKey } from './query';
import { SEARCHES } from './searches';
import { shop } from './shop';
import { departmentSliders } from './sliderLists';

const { creators, selectors } = filters;

const toggle = (filterType: ItemFilterKey, value: string, collectionId?: string) =>
  creators.toggleFilterItem({
    collectionId,
    filterType,
    item: { value, label: value },
    singleSelect: filterType === 'sort',
  });

test('each list keeps its own choices, and loses those that depend on one taken back', async () => {
  const { store } = await startApp({ signedInAs: aCustomer({ feedPreference: 'for-men' }) });
  const chosen = (listId?: string) => selectors.selectFilledFilters(store.getState(), listId);
  [
    toggle('category', 'tops'),
    toggle('subCategory', 'shirts'),
    toggle('subCategory2', 'linen'),
    toggle('subCategory', 'knits'),
    toggle('sort', 'new'),
    toggle('sort', 'cheapest'),
    toggle('color', 'red', 'acme'),
  ].forEach(store.dispatch);
  expect(chosen('')).toEqual({
    category: ['tops'],
    subCategory: ['shirts', 'knits'],
    subCategory2: ['linen'],
    sort: 'cheapest',
  });
  expect(selectors.selectFilters(store.getState()).gender).toEqual(['male']);
  expect(selectors.selectFilters(store.getState(), 'acme').gender).toEqual([]);

  store.dispatch(toggle('subCategory', 'knits'));
  expect(chosen()).toEqual({ category: ['tops'], subCategory: ['shirts'], sort: 'cheapest' });
  store.dispatch(shop.creators.setTab({ value: 'Sale' }));
  expect(chosen().category).toEqual(['tops']);
  store.dispatch(shop.creators.setTab({ value: null, resetCategories: true }));
  expect(chosen()).toEqual({ sort: 'cheapest' });
  store.dispatch(creators.resetShop());
  expect([chosen(), chosen('acme')]).toEqual([{}, { color: ['red'] }]);
});

test('the customer’s own sizes count as chosen only when all three lists are theirs', async () => {
  const clothingSizes = [{ name: 'blazerSize', value: ['S', 'M'] }];
  const { store } = await startApp({ signedInAs: aCustomer({ clothingSizes }) });
  const bottomSize = mapValuesToFilters(['S', 'M']);
  const verdicts = [{ bottomSize }, { ...EMPTY_SIZES, bottomSize }, EMPTY_SIZES].map(value => {
    store.dispatch(creators.setFilter({ path: ['products'], value, merge: true }));
    return selectors.selectAreUserSizesSelected(store.getState());
  });
  expect(verdicts).toEqual([false, true, false]);
});

test('each slider becomes the first page of the search of its type, and odd ones do no harm', async () => {
  const { store, service } = await startApp();
  const people = Array.from({ length: 25 }, (_, index) => ({ _id: `u${index % 24}` }));
  service.answer('POST /api/discover/departments/:id/sliders/v1', {
    data: [
      null,
      { type: 'hologram', data: [{ _id: 'h' }] },
      { type: 'brand', sort: 'name', data: 'none' },
      {
        type: 'user',
        name: 'Stars',
        filters: { gender: ['male'] },
        data: people,
        meta: { limit: 40 },
      },
    ],
  });
  const data = { departmentId: 'd1' };
  store.dispatch(departmentSliders.creators.fetch({ data }));
  const sections = () =>
    departmentSliders.selectors.selectSections(store.getState(), getGroupKey(data));
  await eventually(() => expect(sections()).toHaveLength(3));

  const [, brands, stars] = sections();
  const state = store.getState();
  expect(stars).toMatchObject({ label: 'Stars', key: '[["gender",["male"]],["sort",null]]' });
  expect(SEARCHES.user.selectors.selectItems(state, stars?.key)).toHaveLength(24);
  expect(SEARCHES.user.selectors.selectItemsForSlider(state, stars?.key)).toHaveLength(20);
  expect(SEARCHES.brand.selectors.selectItems(state, brands?.key)).toEqual([]);
  expect(SEARCHES.product.selectors.selectIsUnfetched(state, stars?.key)).toBe(true);
});

test('an unfollowed brand leaves the list at once, and is back when the server refuses', async () => {
  const customer = aCustomer();
  const userId = customer._id;
  const { store, service } = await startApp({ signedInAs: customer });
  service.answer('GET /api/v1/brand/followed-by/:id', { data: [{ _id: 'a' }, { _id: 'b' }] });
  service.answer('DELETE /api/v1/brand/:id/follow', { status: 400 });
  const ids = () => brandsFollowedBy.selectors.selectItems(store.getState(), userId);
  store.dispatch(brandsFollowedBy.creators.fetch({ data: { userId } }));
  await eventually(() => expect(ids()).toEqual(['a', 'b']));

  store.dispatch(unfollowBrand.creators.fetch({ data: { brandId: 'a', myUserId: userId } }));
  expect(ids()).toEqual(['b']);
  await eventually(() => expect(ids()).toEqual(['a', 'b']));
});
