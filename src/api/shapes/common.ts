import type {
  HalPage,
  LinkedPage,
  NumberedPage,
  Page,
  ScaledAmount,
  SearchInsights,
} from '../records/common';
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
} from './shape';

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
