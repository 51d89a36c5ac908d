import {
  fitFields,
  flag,
  listOrEmpty,
  needed,
  nullable,
  number,
  or,
  record,
  type Shape,
  text,
} from '../shape';

/** The server names a record's id `_id` in most answers and `id` in the newer ones. */
export type Keyed = { _id: string; id?: string } | { id: string; _id?: string };

/** Fields that the server leaves out or sends as null, with one meaning. */
export type Sparse<Fields> = { [Field in keyof Fields]?: Fields[Field] | null };

/** An amount of money: `amount` divided by ten to the power of `scale`, in dollars. */
export type ScaledAmount = { amount: number; scale: number };

/** Travels with a record found by search, and back to the server when the customer acts on it. */
export type SearchInsights = {
  objectID?: string;
  position?: number;
  searchSessionId?: string;
  [field: string]: unknown;
};

/** A page of a list. Without `isLast` there may be more. */
export type Page<Item> = { data: Item[]; isLast?: boolean };

/** A page of a numbered list. */
export type NumberedPage<Item> = {
  data: Item[];
  meta?: {
    hasNextPage?: boolean;
    nextPage?: number | null;
    limit?: number;
    order?: string;
    totalDocs?: number;
  };
};

/** A page of the newer searches. */
export type HalPage<Item> = {
  _embedded: { items: Item[] };
  meta?: { page?: number; limit?: number; totalPages?: number };
};

/** A page whose server also says how to ask for the next one, as a ready query text. */
export type LinkedPage<Item> = Page<Item> & { nextPageParams?: string | null };

export const searchInsights = record<SearchInsights>({
  objectID: text,
  searchSessionId: text,
  position: number,
});

/** Without a scale the amount is in dollars. */
export const scaledAmount = record<ScaledAmount>({ amount: needed(number), scale: or(number, 0) });

export const success = record<{ success?: boolean }>({ success: flag });

/** An answer that has its record in `data`. */
export const inData = <Value>(shape: Shape<Value>) =>
  fitFields<{ data: Value }>({ data: needed(shape) });

/** An answer that may have its record in `data`: a success counts without it too. */
export const maybeInData = <Value>(shape: Shape<Value>) =>
  fitFields<{ data?: Value }>({ data: shape });

export const listInData = <Item>(item: Shape<Item>) =>
  record<{ data: Item[] }>({ data: listOrEmpty(item) });

export const page = <Item>(item: Shape<Item>) =>
  record<Page<Item>>({ data: listOrEmpty(item), isLast: flag });

export const linkedPage = <Item>(item: Shape<Item>) =>
  record<LinkedPage<Item>>({
    data: listOrEmpty(item),
    isLast: flag,
    nextPageParams: nullable(text),
  });

export const numberedPageMeta: Shape<NonNullable<NumberedPage<unknown>['meta']>> = record({
  hasNextPage: flag,
  nextPage: nullable(number),
  limit: number,
  totalDocs: number,
  order: text,
});

export const numberedPage = <Item>(item: Shape<Item>) =>
  record<NumberedPage<Item>>({ data: listOrEmpty(item), meta: numberedPageMeta });

export const halPage = <Item>(item: Shape<Item>) =>
  record<HalPage<Item>>({
    _embedded: or(record<{ items: Item[] }>({ items: listOrEmpty(item) }), { items: [] }),
    meta: record({ page: number, limit: number, totalPages: number }),
  });
