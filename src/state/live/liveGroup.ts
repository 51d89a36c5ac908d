/*
 * Keeps live groups in a table described by their schema, and adds selectors that each read one
 * field of a group by its id.
 */
import type { LiveGroupRecord } from '@/api/records/live';
import { liveGroupSchema } from '../entities/schemas';
import { type AppState, createTableSlice } from '../kit';

const table = createTableSlice('liveGroup', { schema: liveGroupSchema });

/**
 * The name fixes the type of the result. A group that the table does not hold gives undefined.
 */
const field =
  <Name extends keyof LiveGroupRecord>(name: Name) =>
  (state: AppState, id: string | null | undefined) =>
    table.selectors.selectItem(state, id)?.[name];

/** Every group of live shows that the app has received, by id. */
export const liveGroup = {
  ...table,
  selectors: {
    ...table.selectors,
    selectName: field('name'),
    selectImage: field('imageUrl'),
    selectBlurHash: field('blurHash'),
    selectHasShowOnline: field('hasShowOnline'),
  },
};
