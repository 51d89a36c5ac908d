import type { DiscoverQuery } from '@/api/records/discover';
import { isRecord } from '@/utils/equality';

const PAGING_FIELDS = ['page', 'limit', 'order', 'params'];

/** An empty text, list or record. A field that is unset is not empty. */
export const isEmptyValue = (value: unknown) =>
  value === '' ||
  (Array.isArray(value) && value.length === 0) ||
  (isRecord(value) && Object.keys(value).length === 0);

/**
 * The name under which a search's result is stored, the same for all its pages. A field that is
 * present but unset counts, as null: never strip those from a query that has a key already.
 */
export const getGroupKey = (query: DiscoverQuery = {}) =>
  JSON.stringify(
    Object.entries(query)
      .filter(([name, value]) => !PAGING_FIELDS.includes(name) && !isEmptyValue(value))
      .sort(([one], [other]) => (one < other ? -1 : 1)),
  );

/** The query that has this key. It serves a screen whose opener passed only the key. */
export const getQueryOfGroupKey = (groupKey: string): DiscoverQuery => {
  try {
    const pairs: [string, unknown][] = JSON.parse(groupKey);
    return Object.fromEntries(pairs.map(([name, value]) => [name, value ?? undefined]));
  } catch {
    return {};
  }
};

/**
 * The customer's choices over a tab's own filters. A tab of one department stays in it, and takes
 * only those categories that were chosen within it.
 */
export const mergeTabFiltersWithUserFilters = (
  tab: DiscoverQuery,
  user: DiscoverQuery,
  isCategorySearchable: boolean,
): DiscoverQuery => {
  const isSubCategoryAllowed =
    isCategorySearchable || tab.category?.length !== 1 || tab.category[0] === user.category?.[0];
  const isAllowed = (name: string) =>
    name === 'category' ? isCategorySearchable : name !== 'subCategory' || isSubCategoryAllowed;
  const fields = Object.entries(user);
  return {
    ...Object.fromEntries(fields.map(([name]) => [name, undefined])),
    ...tab,
    ...Object.fromEntries(
      fields.filter(([name, value]) => value && !isEmptyValue(value) && isAllowed(name)),
    ),
  };
};

type Paging = Pick<DiscoverQuery, 'page' | 'limit' | 'order'>;

/** A page of a query. It takes no sort from the stored page: that would file it under another key. */
export const getPageRequest = ({ page, limit, order }: Paging, query: DiscoverQuery) => ({
  page,
  limit,
  order,
  ...query,
});
