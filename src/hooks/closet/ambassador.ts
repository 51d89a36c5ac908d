import { useRef } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { orderAmbassadorCartCleanUp } from '@/state/closet/requests';
import { AMBASSADOR, PERSONAL } from '@/state/payments/constants';
import { orderAmbassadorCheck } from '@/state/payments/orderAmbassadorCheck';

/**
 * Runs `onEnd`, on the render that shows the outcome, for a request that this component started. The
 * cart stays mounted below the checkout's summary, which makes the same requests.
 */
const useOwnRequest = (send: () => void, isLoading: boolean, onEnd: () => void) => {
  const isOwn = useRef(false);
  useOnChange(isLoading, () => {
    if (!isLoading && isOwn.current) {
      isOwn.current = false;
      onEnd();
    }
  });
  return {
    start: useEvent(() => {
      isOwn.current = true;
      send();
    }),
    forget: () => {
      isOwn.current = false;
    },
  };
};

const selectIsCleaning = orderAmbassadorCartCleanUp.selectors.selectLoading;

/** Moves what an ambassador's order may not hold out of the cart. */
const useCleanupAmbasadorOrder = (onCleaned: () => void) => {
  const send = useAction(orderAmbassadorCartCleanUp.creators.fetch);
  const isLoading = !!useAppSelector(selectIsCleaning);
  const hasWorked = !!useAppSelector(orderAmbassadorCartCleanUp.selectors.selectHasValidData);
  return useOwnRequest(send, isLoading, () => hasWorked && onCleaned()).start;
};

/** The checkout button's press, and whether it is busy. An ambassador may have to choose first. */
export const useAmbassadorCheckPress = (checkOut: (ambassadorAction?: string) => void) => {
  const { navigate } = useNavigation();
  const send = useAction(orderAmbassadorCheck.creators.fetch);
  const isChecking = !!useAppSelector(orderAmbassadorCheck.selectors.selectLoading);
  const isCleaning = !!useAppSelector(selectIsCleaning);
  const hasConflict = useAppSelector(orderAmbassadorCheck.selectors.selectAmbassadorError);

  const cleanUp = useCleanupAmbasadorOrder(() => checkOut(AMBASSADOR));
  const onSubmit = useEvent(({ action }: { action: string }) =>
    action === AMBASSADOR ? cleanUp() : checkOut(PERSONAL),
  );
  const check = useOwnRequest(send, isChecking, () =>
    hasConflict ? navigate('ConfirmOrderAmbassador', { onSubmit }) : checkOut(),
  );
  // Who leaves during a slow check is not pulled into the checkout later.
  useOnChange(useIsFocused(), check.forget);

  return [useDebounceCallback(check.start), isChecking || isCleaning] as const;
};
