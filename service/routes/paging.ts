import type { HalPage, Keyed, NumberedPage, Page } from '@/api/records/common';
import type { DiscoverQuery } from '@/api/records/discover';
import { type Call, readBody, readQuery } from '../http/route';

const PAGE_SIZE = 20;

const idOf = ({ _id, id }: Keyed) => _id ?? id;

/** The page that follows the record named by `last`. */
export const pageAfterLast = <Item>(
  call: Pick<Call, 'query'>,
  items: readonly Item[],
  getId: (item: Item) => string | undefined = item => idOf(item as Keyed),
): Page<Item> => {
  const last = readQuery(call, 'last');
  const limit = Number(readQuery(call, 'limit')) || PAGE_SIZE;
  const start = last ? items.findIndex(item => getId(item) === last) + 1 : 0;
  return { data: items.slice(start, start + limit), isLast: start + limit >= items.length };
};

const cut = <Item>(items: readonly Item[], page: number, limit: number) => ({
  items: items.slice((page - 1) * limit, page * limit),
  totalPages: Math.ceil(items.length / limit),
});

/** The page that the body asks for by number. */
export const numberedPage = <Item>(
  call: Pick<Call, 'body'>,
  found: readonly Item[],
): NumberedPage<Item> => {
  const { page = 1, limit = PAGE_SIZE } = readBody<DiscoverQuery>(call);
  const { items, totalPages } = cut(found, page, limit);
  const hasNextPage = page < totalPages;
  return {
    data: items,
    meta: { hasNextPage, nextPage: hasNextPage ? page + 1 : null, limit, totalDocs: found.length },
  };
};

/** The page that the address asks for by number. */
export const halPage = <Item>(call: Pick<Call, 'query'>, found: readonly Item[]): HalPage<Item> => {
  const page = Number(readQuery(call, 'page')) || 1;
  const limit = Number(readQuery(call, 'limit')) || PAGE_SIZE;
  const { items, totalPages } = cut(found, page, limit);
  return { _embedded: { items }, meta: { page, limit, totalPages } };
};

/** The page that the address asks for by number, and the number of the next one. */
export const pageWithNext = <Item>(
  call: Pick<Call, 'query'>,
  found: readonly Item[],
): Page<Item> & { nextPage: number } => {
  const page = Number(readQuery(call, 'page')) || 1;
  const { items, totalPages } = cut(found, page, Number(readQuery(call, 'limit')) || PAGE_SIZE);
  return { data: items, isLast: page >= totalPages, nextPage: page + 1 };
};
