import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { ProfileUpdate } from '@/state/account/profileUpdate';
import { updateMe } from '@/state/account/updateMe';
import type { Action, AppState } from '@/state/kit';

type Options = Omit<NonNullable<Parameters<typeof updateMe.creators.fetch>[0]>, 'data'>;

/** Changes the customer's profile. A refusal is told in a notice; a success only with a title for it. */
export const useUpdateMe = (successTitle?: string) => {
  const { getState, dispatch } = useStore<AppState, Action>();
  return useCallback(
    (data: ProfileUpdate, { meta, onError, ...options }: Options = {}) => {
      const isOvertaking = updateMe.selectors.selectLoading(getState());
      const payload = {
        data,
        ...(successTitle && { successNotification: { title: successTitle } }),
        showErrorNotification: true,
        ...options,
        onError: (failure: unknown) => {
          onError?.(failure);
          if (isOvertaking) {
            // The answer to the earlier update was dropped: the server may have taken that one.
            dispatch(auth.creators.fetch());
          }
        },
      };
      const myUserId = auth.selectors.selectUserId(getState());
      dispatch(updateMe.creators.fetch(payload, { ...meta, myUserId }));
    },
    [successTitle, getState, dispatch],
  );
};

/** Runs once for each change of the profile that the server has taken, whoever sent it. */
export const useOnUpdateMeEffect = (run: () => void) => {
  const isLoading = useAppSelector(updateMe.selectors.selectLoading);
  const error = useAppSelector(updateMe.selectors.selectError);
  useOnChange(isLoading, wasLoading => {
    if (wasLoading && !isLoading && !error) {
      run();
    }
  });
};

/**
 * The same for a form, which counts as submitting until the promise settles: once the change is
 * taken or refused, or once another change that took its place has ended.
 */
export const useSaveProfile = (successTitle?: string) => {
  const store = useStore<AppState, Action>();
  const update = useUpdateMe(successTitle);
  return (data: ProfileUpdate, onSuccess?: () => void) =>
    new Promise<void>(resolve => {
      update(data, { onSuccess });
      const unsubscribe = store.subscribe(() => {
        if (!updateMe.selectors.selectLoading(store.getState())) {
          unsubscribe();
          resolve();
        }
      });
    });
};
