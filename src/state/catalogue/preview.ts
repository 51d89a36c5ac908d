import { weakMapMemoize } from 'reselect';
import { ITEMS_PREVIEW_LIMIT } from './constants';

/** The start of a list, the same array for as long as the list is. */
export const getPreview = weakMapMemoize(
  (ids: readonly string[] | null | undefined) => ids?.slice(0, ITEMS_PREVIEW_LIMIT) ?? [],
);
