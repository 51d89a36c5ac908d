import { createLocalSlice } from '../kit';

type Chip = { id: string; name: string };
type Id = string | null | undefined;

const initialState: Readonly<Record<string, Chip | null | undefined>> = {};

/** The chip that the customer chose in each collection. */
export const collectionProductsFilter = createLocalSlice('collectionProductsFilter', {
  initialState,
  actions: {
    toggleCollectionFilter: (
      state,
      { collectionId, ...chip }: Chip & { collectionId: string },
    ) => ({
      [collectionId]: state[collectionId]?.id === chip.id ? null : chip,
    }),
    resetCollectionFilter: state =>
      Object.fromEntries(Object.keys(state).map(collectionId => [collectionId, undefined])),
  },
  selectors: {
    selectCollectionFilterId: (state, collectionId: Id) => state[collectionId ?? '']?.id,
    selectIsFilterActive: (state, collectionId: Id) => !!state[collectionId ?? ''],
  },
});
