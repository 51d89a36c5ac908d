/*
 * Asks the server about an e-mail address while it is typed and turns the answer into a message
 * for the form. Fetches are debounced, and the selectors read the latest answer or error.
 */
import { checkEmail as askAboutEmail } from '@/api/endpoints/account';
import { DEBOUNCE_TIME } from '@/config/constants';
import { t } from '@/i18n/t';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('checkEmail', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: askAboutEmail,
      debounceTime: DEBOUNCE_TIME,
      switchMap: true,
    }),
});

const { selectData, selectError } = slice.selectors;

/**
 * False until an answer arrives, so no message about the address shows too early.
 */
const selectIsAvailable = (state: AppState) => selectData(state)?.isAvailable ?? false;
const selectIsDisposable = (state: AppState) => selectData(state)?.isDisposable ?? false;
const selectErrorMessage = (state: AppState) =>
  (selectError(state) as { message?: string } | null | undefined)?.message;

/** Whether a typed e-mail address can make an account. */
export const checkEmail = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsAvailable,
    selectIsDisposable,
    selectErrorMessage,
    /** What is wrong with the address. Nothing with a taken one: its owner signs in. */
    selectValidationError: (state: AppState) => {
      const message = selectErrorMessage(state);
      // An error's message comes first. Without one, an address that is unavailable or not yet
      // checked gives undefined.
      if (message || !selectIsAvailable(state)) {
        return message;
      }
      // Checked before isExisting, so a disposable address gets its own message even if it exists.
      if (selectIsDisposable(state)) {
        return t('register.disposableNotAllowed');
      }
      return selectData(state)?.isExisting ? undefined : t('register.emailDoesntExist');
    },
  },
};
