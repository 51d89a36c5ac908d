/*
 * Keeps the answer to the contacts permission in the store and asks the system for it where that
 * is still needed. `usePermission` offers the check and the request; `useContactsPermission`
 * decides when a screen runs them. A check only updates the store, and a stored 'denied' then
 * leads to a request, whose answer goes to the store first and to analytics after that.
 */
import { useCallback, useEffect } from 'react';
import { IS_IOS } from '@/config/build';
import { DEBOUNCE_TIME } from '@/config/constants';
import { useAppReopened } from '@/hooks/core/appState';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { identify, track } from '@/platform/analytics/track';
import { phoneBook } from '@/platform/contacts';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { invite } from '@/state/social/invite';

const { selectIsAuthenticated, selectTrackId, selectEmail } = auth.selectors;

const useTrackContactsPermission = () => {
  const getState = useGetState();
  return async (isEnabled: boolean) => {
    const enabled = BOOL_MAPPING[`${isEnabled}`];
    const state = getState();
    // Awaited, so the event goes out after the customer's property is set; if this rejects, no
    // event is sent.
    await identify(selectTrackId(state), selectEmail(state), { contactsEnabled: enabled });
    track(ACTION_NAMES.CONTACT_PERMISSIONS, { enabled });
  };
};

/** Whether the app may read the phone book; null until that was checked. */
export const usePermission = () => {
  const getState = useGetState();
  const setPermission = useAction(invite.creators.setContactsPermission);
  const trackAnswer = useTrackContactsPermission();

  const request = async () => {
    // Tested when the delayed call runs, because the customer may have signed out since it was
    // scheduled.
    if (IS_IOS && selectIsAuthenticated(getState())) {
      const answer = await phoneBook.requestPermission();
      setPermission(answer);
      await trackAnswer(answer === 'granted');
    }
  };
  return {
    permission: useAppSelector(invite.selectors.selectContactsPermission),
    /** Asks a moment after the last call, once the screen has settled. */
    requestPermission: useDebounceCallback(
      () => void request().catch(captureException),
      [],
      DEBOUNCE_TIME,
      false,
    ),
    checkPermission: useCallback(() => {
      phoneBook.getPermission().then(setPermission, captureException);
    }, []),
  };
};

/** For a screen that shows contacts: keeps the permission current, and asks while it may. iOS only. */
export const useContactsPermission = () => {
  const { permission, requestPermission, checkPermission } = usePermission();
  const isNeeded = useAppSelector(selectIsAuthenticated) && IS_IOS;
  // `useIsFocused` has to stand first: behind `isNeeded` it would be skipped while signed out, and
  // the number of hooks would change at sign-in.
  const isShown = useIsFocused() && isNeeded;

  useEffect(() => {
    if (isShown) {
      checkPermission();
    }
  }, [isShown, checkPermission]);
  // The customer may have been in the phone's settings.
  useAppReopened(() => {
    if (isNeeded) {
      checkPermission();
    }
  });
  // Null and 'granted' ask nothing. A request answered with 'denied' again leaves `permission`
  // unchanged, so the answer itself starts no further round.
  useEffect(() => {
    if (isShown && permission === 'denied') {
      requestPermission();
    }
  }, [isShown, permission, requestPermission]);
};
