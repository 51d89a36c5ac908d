import { fetchGuestVirtualCloset } from '@/api/endpoints/closet';
import { guestClosetItemSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { setGuestVirtualCloset } from './requests';

const slice = createFetchSlice('guestVirtualCloset', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchGuestVirtualCloset,
      schema: { data: [guestClosetItemSchema] },
      processSetDataStrategy: ({ result, entities }) => ({
        result: { ...Object(result), sizes: Object.keys(entities.productSize ?? {}) },
        entities,
      }),
    }),
  extendReducer: () => ({
    [setGuestVirtualCloset.types.SET_DATA]: () => ({ data: { data: [] } }),
  }),
});

const { selectData, selectError } = slice.selectors;

/**
 * Fetches the products behind a guest's cart into their tables. `sizes` are the ones that came: what
 * the shop has dropped since leaves the cart.
 */
export const guestVirtualCloset = {
  ...slice,
  selectors: { ...slice.selectors, ...createListSelectors(selectData, selectError) },
};
