import { checkUsername as askAboutUsername } from '@/api/endpoints/account';
import { DEBOUNCE_TIME } from '@/config/constants';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('checkUsername', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: askAboutUsername,
      debounceTime: DEBOUNCE_TIME,
      switchMap: true,
    }),
});

const selectAvailable = (state: AppState) => slice.selectors.selectData(state)?.available;
const selectIsProfane = (state: AppState) => slice.selectors.selectData(state)?.isProfane;

/** Whether a typed username is free and clean. */
export const checkUsername = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectAvailable,
    selectNotAvailable: (state: AppState) => !selectAvailable(state),
    selectIsProfane,
    selectIsUsernameAllowed: (state: AppState) =>
      !!selectAvailable(state) && !selectIsProfane(state),
  },
};
