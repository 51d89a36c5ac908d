/*
 * Builds the rows of sliders for departments, brands and the brand catalogue. The handlers only
 * describe rows, each with a type, a label, filters and perhaps a sort. `fill` then runs the
 * search that `SEARCHES` holds for the type and merges the first page of results into the row.
 */
import type { DiscoverFilters, DiscoverQuery, ShopSlider } from '@/api/records/discover';
import { type Call, type Route, route } from '../../http/route';
import { listLiveGroups } from '../../world/live/shows';
import { numberedPage } from '../paging';
import {
  findBrands,
  findCollections,
  findPeople,
  findPosts,
  findProducts,
  findShows,
  findSizes,
} from '../search/find';
import { type Asker, readSearch } from '../search/query';
import { LIVE_DEPARTMENT } from './departments';

/**
 * The keys are also the types that rows carry in the answer, and `Row` takes its allowed types
 * from them.
 */
const SEARCHES = {
  product: findProducts,
  post: findPosts,
  brand: findBrands,
  collection: findCollections,
  user: findPeople,
  liveShoppingShow: findShows,
  // Uses nothing but the world, so a row's sort and filters do not change which groups come back.
  liveFittingRoomGroup: ({ world }: Asker) => listLiveGroups(world),
};

type Row = Pick<ShopSlider, 'label' | 'sort' | 'order' | 'componentType'> & {
  type: keyof typeof SEARCHES;
  filters: DiscoverFilters;
};

/** Each row is the first page of the search that its "View All" sends. An empty one is left out. */
const fill = (asker: Asker, rows: readonly Row[]) => ({
  data: rows.flatMap(({ order = 'desc', ...row }) => {
    // The filters are spread last, so a sort or order among them would replace the row's own.
    const found = SEARCHES[row.type](asker, { sort: row.sort, order, ...row.filters });
    // The request's own body is withheld here, so a page number in it cannot move a row off its
    // first page.
    return found.length > 0
      ? [{ ...row, order, ...numberedPage<object>({ body: {} }, found) }]
      : [];
  }),
});

const listValues = (
  { world }: Asker,
  query: DiscoverQuery,
  level: 'category' | 'subCategory' | 'subCategory2',
) => [...new Set(findSizes(world, query).flatMap(product => product[level] ?? []))];

/** A row for each kind of product in a department, on the highest level that has several. */
const listShelves = (asker: Asker, filters: DiscoverFilters): Row[] => {
  // If all products are in Clothing but their subcategories are Dresses and Tops, the rows are
  // Dresses and Tops. Where no level has two values, there are no shelves.
  const kinds = (['category', 'subCategory', 'subCategory2'] as const)
    .map(level => listValues(asker, filters, level))
    .find(values => values.length > 1);
  // The kind joins the specials already asked for, in a new object, because the other rows share
  // `filters`.
  return (kinds ?? []).map(kind => ({
    type: 'product',
    label: kind,
    sort: 'new',
    filters: { ...filters, specials: [...(filters.specials ?? []), kind] },
  }));
};

const listDepartmentRows = (call: Call<{ id: string }>): Row[] => {
  const filters = readSearch(call);
  if (call.values.id === LIVE_DEPARTMENT) {
    return [
      { type: 'liveShoppingShow', label: 'Watch now', componentType: 'liveWide', filters: {} },
      { type: 'liveFittingRoomGroup', label: 'Series', filters: {} },
      { type: 'user', label: 'Creators to follow', sort: 'followers', filters },
      { type: 'post', label: 'Fresh looks', sort: 'new', filters },
    ];
  }
  // The first shelf is split off to stand before the collections, while the others follow them.
  const [firstShelf, ...shelves] = listShelves(call, filters);
  return [
    { type: 'product', label: 'Best sellers', sort: 'bestSelling', filters },
    { type: 'post', label: 'Top-rated looks', sort: 'topRated', filters },
    ...(firstShelf ? [firstShelf] : []),
    { type: 'collection', label: 'Collections', filters },
    ...shelves,
    { type: 'brand', label: 'Brands to know', sort: 'followers', filters },
    { type: 'liveShoppingShow', label: 'Seen in live shows', filters },
  ];
};

const listBrandRows = (call: Call): Row[] => {
  const { brandId, gender } = readSearch(call);
  // The request names the brand by id, but the searches filter by name.
  const name = call.world.shop.brands.find(({ _id }) => _id === brandId)?.name ?? '';
  const filters = { brand: [name], gender };
  return [
    // The brand's about page finds its posts by this label.
    { type: 'post', label: 'Most Popular', sort: 'topRated', filters },
    { type: 'product', label: 'New in', sort: 'new', filters },
    { type: 'liveShoppingShow', label: 'Seen in live shows', filters },
  ];
};

const listCatalogueRows = (call: Call): Row[] => {
  const { gender } = readSearch(call);
  return listValues(call, { gender }, 'category').map(category => ({
    type: 'brand',
    label: category,
    sort: 'name',
    order: 'asc',
    filters: { gender, category: [category] },
  }));
};

export const sliderRoutes: readonly Route[] = [
  route('POST /api/discover/departments/:id/sliders/v1', call =>
    fill(call, listDepartmentRows(call)),
  ),
  route('POST /api/discover/brands/trends/v2', call => fill(call, listBrandRows(call))),
  route('POST /api/discover/brand-catalog-sliders/search/v1', call =>
    fill(call, listCatalogueRows(call)),
  ),
  route('POST /api/discover/brand-trending-sliders/search/v1', call =>
    fill(call, [{ type: 'brand', label: 'Trending', sort: 'views', filters: readSearch(call) }]),
  ),
];
