import { type ComponentType, memo } from 'react';
import type { ResultProps } from './result';
import { BrandResultRow, CollectionResultRow, ProductResultRow } from './shopRows';
import { LiveResultRow, PostResultRow, UserResultRow } from './socialRows';

const ROWS = new Map<string, ComponentType<ResultProps>>([
  ['post', PostResultRow],
  ['product', ProductResultRow],
  ['brand', BrandResultRow],
  ['collection', CollectionResultRow],
  ['user', UserResultRow],
  ['liveShoppingShow', LiveResultRow],
]);

/** The row of one result. Nothing for a type that has none. */
export const SearchResultItem = memo(function SearchResultItem({
  type,
  ...result
}: ResultProps & { type: string }) {
  const Row = ROWS.get(type);
  return Row ? <Row {...result} /> : null;
});
