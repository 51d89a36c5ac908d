import { useCallback, useRef, useState } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useGetState } from '@/hooks/core/store';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';

const selectCustomer = (state: AppState) => {
  const of = auth.selectors;
  return {
    shipping: of.selectHasAddress(state),
    cc: !!of.selectCardAuthorized(state),
    quiz: wizardCompletion.selectWizardCompleted(state),
    emailVerified: !!of.selectIsEmailVerified(state),
    phoneVerified: !!of.selectIsPhoneVerified(state),
    authenticated: of.selectIsAuthenticated(state),
  };
};

/** Sends a tap event with what is known of the customer at that moment. */
export const useTappedEvent = () => {
  const getState = useGetState();
  return useCallback(
    (event: string, properties?: EventProperties, withValid = false) => {
      const { authenticated, ...steps } = selectCustomer(getState());
      const facts = {
        ...steps,
        authenticated,
        ...(withValid && { valid: Object.values(steps).every(Boolean) }),
      };
      const texts = Object.entries(facts).map(([name, fact]) => [name, BOOL_MAPPING[`${fact}`]]);
      track(event, { ...properties, ...Object.fromEntries(texts) });
    },
    [getState],
  );
};

/** Sends an event once the screen shows what the tap changed. */
export const useEffectTracking = <Value>(send: (value: Value) => void) => {
  const tapped = useRef<Value>(undefined);
  const [count, setCount] = useState(0);
  useOnChange(count, () => send(tapped.current as Value));
  return useCallback((value: Value) => {
    tapped.current = value;
    setCount(before => before + 1);
  }, []);
};
