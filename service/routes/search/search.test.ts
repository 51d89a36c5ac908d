import type { HalPage, NumberedPage } from '@/api/records/common';
import type { FilterOptions, ShopSlider, ShopTabItem } from '@/api/records/discover';
import { type Service, startService } from '../../startService';
import type { ShopProduct } from '../../world/catalogue/products';

const PRODUCTS = '/api/discover/products/search/v2';
const gender = ['female'];

let service: Service;
beforeAll(async () => {
  service = await startService();
});
afterAll(() => service.close());

const post = async <Answer>(path: string, body: object): Promise<Answer> => {
  const response = await fetch(new URL(path, service.url), {
    method: 'POST',
    body: JSON.stringify(body),
  });
  return response.json();
};

const findProducts = (query: object) => post<NumberedPage<ShopProduct>>(PRODUCTS, query);

test.each([
  ['/api/discover/products/get-filters/v5', '/shop/discover/products/search/v1', { gender }],
  [
    '/shop/discover/product-filters/search/v1',
    '/shop/discover/products/search/v1',
    { gender, query: 'dress', color: ['Blue'], topSize: ['M'] },
  ],
  [
    '/shop/discover/post-filters/search/v1',
    '/shop/discover/posts/search/v1',
    { gender: ['male'], category: ['Clothing'] },
  ],
])('each option of %s counts what choosing it finds', async (offers, search, query) => {
  const { sort: _, gender: __, ...facets } = await post<FilterOptions>(offers, query);
  const options = Object.entries(facets).flatMap(([name, items]) =>
    items.map(({ value, count }) => ({ name, value, count })),
  );
  expect(options.length).toBeGreaterThan(5);
  for (const { name, value, count } of options) {
    const choice = { ...query, [name]: [value] };
    const { _embedded } = await post<HalPage<object>>(`${search}?limit=999`, choice);
    expect({ name, value, count: _embedded.items.length }).toEqual({ name, value, count });
  }
});

test('a category names its department, and a size finds that size in stock', async () => {
  const { subCategory } = await post<FilterOptions>('/api/discover/products/get-filters/v5', {});
  expect(subCategory).toContainEqual(expect.objectContaining({ value: 'Boots', parent: 'Shoes' }));
  const { data } = await findProducts({ jeansSize: ['30'] });
  expect(new Set(data.map(({ size, stock }) => `${size} ${!!stock}`))).toEqual(
    new Set(['30 true']),
  );
});

test.each<[object, (product: ShopProduct) => number]>([
  [{ sort: 'cheapest' }, ({ specialPrice, rrp }) => specialPrice ?? rrp ?? 0],
  [{ sort: ['dearest'] }, ({ specialPrice, rrp }) => -(specialPrice ?? rrp ?? 0)],
  [{ sort: 'createdAt', order: 'asc' }, ({ createdAt }) => Date.parse(createdAt ?? '')],
  [{ sort: [{ keptByStyleSku: 'desc' }] }, ({ hasBoughtNo = 0 }) => -hasBoughtNo],
])('%j orders the products across pages', async (sort, measure) => {
  const pages = await Promise.all([1, 2].map(page => findProducts({ ...sort, page })));
  const products = pages.flatMap(({ data }) => data);
  expect(new Set(products.map(({ sizelessSku }) => sizelessSku)).size).toBe(40);
  expect(products.map(measure)).toEqual(products.map(measure).sort((a, b) => a - b));
});

test.each(['female', 'male'])(
  'every department for %s has a picture, and rows that are first pages',
  async one => {
    const tabs = await post<{ data: ShopTabItem[] }>('/api/discover/tabs/search/v1', {
      gender: [one],
    });
    const departments = tabs.data.filter(({ type }) => type === 'department');
    expect(departments.some(({ label }) => label === 'Dresses')).toBe(one === 'female');
    for (const { meta, filters } of departments) {
      expect(meta?.image).toBeDefined();
      const path = `/api/discover/departments/${meta?.departmentId}/sliders/v1`;
      const rows = await post<{ data: ShopSlider[] }>(path, { ...filters, gender: [one] });
      expect(rows.data.length).toBeGreaterThan(1);
      for (const row of rows.data.filter(({ type }) => type === 'product')) {
        const list = await findProducts({ sort: row.sort, order: row.order, ...row.filters });
        expect(list.data).toEqual(row.data);
      }
    }
  },
);

test('the group search answers all six types, each with what matches', async () => {
  const count = async (query: string) => {
    const answer = await post<HalPage<ShopSlider>>('/shop/discover/groups/search/v1', {
      query,
      gender,
    });
    return Object.fromEntries(answer._embedded.items.map(({ type, data }) => [type, data.length]));
  };
  expect(await count('TOLVANE coat')).toMatchObject({
    product: 3,
    brand: 0,
    collection: 1,
    user: 0,
  });
  expect(await count('tobin')).toMatchObject({ product: 0, user: 1 });
  expect(Object.keys(await count('')).sort()).toEqual([
    'brand',
    'collection',
    'liveShoppingShow',
    'post',
    'product',
    'user',
  ]);
});
