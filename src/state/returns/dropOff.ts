import { fetchDropOff } from '@/api/endpoints/orders';
import type { DropOffLocationRecord } from '@/api/records/orders';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const NO_OPTIONS: readonly DropOffLocationRecord[] = [];

/** What the server answers to a ZIP code that it can't read or doesn't know: nothing is near it. */
const UNKNOWN_PLACE: readonly unknown[] = [400, 404, 422];

const findPlaces = async (query: Parameters<typeof fetchDropOff>[0]) => {
  const response = await fetchDropOff(query);
  return UNKNOWN_PLACE.includes(response.status)
    ? { ...response, ok: true, originalError: undefined, data: { data: [] } }
    : response;
};

const slice = createFetchSlice('dropOff', {
  // Only the newest lookup counts: an older ZIP code's answer may come last.
  createEpics: types =>
    createFetchEpics({ types, endpoint: findPlaces, switchMap: true, droppedBy: [types.RESET] }),
});

const selectOptions = (state: AppState) => slice.selectors.selectData(state)?.data ?? NO_OPTIONS;

/** The places near a ZIP code that take a box back. */
export const dropOff = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectOptions,
    selectIsEmpty: (state: AppState) => selectOptions(state).length === 0,
  },
};
