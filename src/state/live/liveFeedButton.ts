/*
 * Fetches one answer, kept without a group key, and reduces it to a flag. The flag stays false
 * until data with a literal true has arrived.
 */
import { fetchLiveButton } from '@/api/endpoints/live';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('liveFeedButton', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchLiveButton }),
});

/** Whether a live show is on air. */
export const liveFeedButton = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectVisible: (state: AppState) => slice.selectors.selectData(state)?.hasShowOnline === true,
  },
};
