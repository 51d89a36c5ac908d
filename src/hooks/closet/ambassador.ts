/*
 * Puts a check before the checkout: the press runs it and then either checks out directly or opens
 * a screen where the customer chooses how to order. The choice comes back through `onSubmit`, and
 * ordering as an ambassador cleans up the cart first.
 */
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { orderAmbassadorCartCleanUp } from '@/state/closet/requests';
import { AMBASSADOR, PERSONAL } from '@/state/payments/constants';
import { orderAmbassadorCheck } from '@/state/payments/orderAmbassadorCheck';

/** The checkout button's press, and whether it is busy. An ambassador may have to choose first. */
export const useAmbassadorCheckPress = (checkOut: (ambassadorAction?: string) => void) => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const check = useSend(orderAmbassadorCheck.creators.fetch);
  const cleanUp = useSend(orderAmbassadorCartCleanUp.creators.fetch);
  const isChecking = !!useAppSelector(orderAmbassadorCheck.selectors.selectLoading);
  const isCleaning = !!useAppSelector(orderAmbassadorCartCleanUp.selectors.selectLoading);

  const orderAsAmbassador = async () => {
    // Checkout follows only a clean-up that is done; after another outcome the order goes no
    // further.
    if ((await cleanUp()).kind === 'done') {
      checkOut(AMBASSADOR);
    }
  };
  const onSubmit = useEvent(({ action }: { action: string }) => {
    if (action === AMBASSADOR) {
      void orderAsAmbassador();
    } else {
      checkOut(PERSONAL);
    }
  });
  const press = useDebounceCallback(async () => {
    if ((await check()).kind === 'dropped') {
      return;
    }
    // The finding is read from the store after the check has ended, since the state of the render
    // is from before it.
    if (orderAmbassadorCheck.selectors.selectAmbassadorError(getState())) {
      navigate('ConfirmOrderAmbassador', { onSubmit });
    } else {
      checkOut();
    }
  });
  // Both requests count as busy, so the button also shows the clean-up that follows the choice.
  return [press, isChecking || isCleaning] as const;
};
