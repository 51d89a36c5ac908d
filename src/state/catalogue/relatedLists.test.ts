import { eventually, startApp } from '~/test/startApp';
import { categoryPosts } from './categoryPosts';
import { relatedPosts } from './relatedPosts';

test("a product's posts come in pages, and a first page takes the place of all of them", async () => {
  const { store, service } = await startApp();
  const { creators, selectors } = relatedPosts;
  const productId = 'quarry-ankle-boots-brown-8';
  const hasPosts = (count: number) =>
    eventually(() =>
      expect(new Set(selectors.selectItems(store.getState(), productId)).size).toBe(count),
    );

  store.dispatch(creators.fetch({ data: { productId, limit: 2 } }));
  await hasPosts(2);
  expect(selectors.selectCanFetchMore(store.getState(), productId)).toBe(true);
  const page = selectors.selectNextPage(store.getState(), productId);
  store.dispatch(creators.fetchMore({ data: { productId, limit: 2, page } }));
  expect(selectors.selectCanFetchMore(store.getState(), productId)).toBe(false);
  await hasPosts(4);

  service.answer('GET /api/content/similar-to-item/:id/v1', { data: [{ _id: 'only' }] });
  store.dispatch(creators.fetch({ data: { productId } }));
  await hasPosts(1);
  expect(selectors.selectNextPage(store.getState(), productId)).toBeUndefined();
});

test("a category's posts are a list apart from the brand's", async () => {
  const { store } = await startApp();
  const count = (category?: string) =>
    categoryPosts.selectors.selectItemsLength(store.getState(), 'ilmoss', category);
  store.dispatch(categoryPosts.creators.fetch({ data: { brandId: 'ilmoss' } }));
  store.dispatch(categoryPosts.creators.fetch({ data: { brandId: 'ilmoss', category: 'Beauty' } }));
  await eventually(() => {
    expect(count('Beauty')).toBeGreaterThan(0);
    expect(count()).toBeGreaterThan(count('Beauty'));
  });
});
