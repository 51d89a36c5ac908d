import {
  flag,
  listOrEmpty,
  needed,
  nullable,
  number,
  or,
  record,
  type Shape,
  text,
  type ValueOf,
} from '../shape';

/** The server names a record's id `_id` in most answers and `id` in the newer ones. */
export type Keyed = { _id: string; id?: string } | { id: string; _id?: string };

/** Travels with a record found by search, and back to the server when the customer acts on it. */
export type SearchInsights = {
  objectID?: string;
  position?: number;
  searchSessionId?: string;
  [field: string]: unknown;
};

export const searchInsights: Shape<SearchInsights> = record({
  objectID: text,
  searchSessionId: text,
  position: number,
});

/**
 * An amount of money: `amount` divided by ten to the power of `scale`, in dollars. Without a scale
 * the amount is in dollars.
 */
export const scaledAmount = record({ amount: needed(number), scale: or(number, 0) });
export type ScaledAmount = ValueOf<typeof scaledAmount>;

export const success = record({ success: flag });

/** An answer that has its record in `data`. */
export const inData = <Value>(shape: Shape<Value>) => record({ data: needed(shape) });

/** An answer that may have its record in `data`: a success counts without it too. */
export const maybeInData = <Value>(shape: Shape<Value>) => record({ data: shape });

export const listInData = <Item>(item: Shape<Item>) => record({ data: listOrEmpty(item) });

/** A page of a list. Without `isLast` there may be more. */
export const page = <Item>(item: Shape<Item>) => record({ data: listOrEmpty(item), isLast: flag });
export type Page<Item> = ValueOf<ReturnType<typeof page<Item>>>;

/** A page whose server also says how to ask for the next one, as a ready query text. */
export const linkedPage = <Item>(item: Shape<Item>) =>
  record({ data: listOrEmpty(item), isLast: flag, nextPageParams: nullable(text) });
export type LinkedPage<Item> = ValueOf<ReturnType<typeof linkedPage<Item>>>;

export const numberedPageMeta = record({
  hasNextPage: flag,
  nextPage: nullable(number),
  limit: number,
  totalDocs: number,
  order: text,
});

/** A page of a numbered list. */
export const numberedPage = <Item>(item: Shape<Item>) =>
  record({ data: listOrEmpty(item), meta: numberedPageMeta });
export type NumberedPage<Item> = ValueOf<ReturnType<typeof numberedPage<Item>>>;

/** A page of the newer searches. */
export const halPage = <Item>(item: Shape<Item>) =>
  record({
    _embedded: or(record({ items: listOrEmpty(item) }), { items: [] }),
    meta: record({ page: number, limit: number, totalPages: number }),
  });
export type HalPage<Item> = ValueOf<ReturnType<typeof halPage<Item>>>;
