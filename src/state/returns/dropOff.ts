import { fetchDropOff } from '@/api/endpoints/orders';
import type { DropOffLocationRecord } from '@/api/records/orders';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const NO_OPTIONS: readonly DropOffLocationRecord[] = [];

const slice = createFetchSlice('dropOff', {
  // Only the newest lookup counts: an older ZIP code's answer may come last.
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchDropOff, switchMap: true, droppedBy: [types.RESET] }),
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
