import { searchKeptItems as search } from '@/api/endpoints/closet';
import { closetItemOrderSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const slice = createFetchSlice('searchKeptItems', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: search,
      schema: { data: [closetItemOrderSchema] },
      reads: 'orders',
      newestWins: true,
    }),
});

/** What the customer kept of earlier boxes; with a text, what matches it. */
export const searchKeptItems = {
  ...slice,
  selectors: { ...slice.selectors, ...createListSelectors(slice.selectors.selectData) },
};
