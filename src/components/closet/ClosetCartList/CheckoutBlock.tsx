import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import { productSize } from '@/state/closet/productSize';
import { orderAmbassadorCartCleanUp } from '@/state/closet/requests';
import { order } from '@/state/orders/order';
import { AMBASSADOR, PERSONAL } from '@/state/payments/constants';
import { orderAmbassadorCheck } from '@/state/payments/orderAmbassadorCheck';
import { app } from '@/state/shell/app';
import { CartButton } from '../CartTopSection/CartTopSection';
import { CartPriceSummary } from '../PriceSummary/CartPriceSummary';

/** The checkout button's press, and whether it is busy. An ambassador may have to choose first. */
const useAmbassadorCheckPress = (checkOut: (ambassadorAction?: string) => void) => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const check = useSend(orderAmbassadorCheck.creators.fetch);
  const cleanUp = useSend(orderAmbassadorCartCleanUp.creators.fetch);
  const isChecking = !!useAppSelector(orderAmbassadorCheck.selectors.selectLoading);
  const isCleaning = !!useAppSelector(orderAmbassadorCartCleanUp.selectors.selectLoading);

  const orderAsAmbassador = async () => {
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
    if (orderAmbassadorCheck.selectors.selectAmbassadorError(getState())) {
      navigate('ConfirmOrderAmbassador', { onSubmit });
    } else {
      checkOut();
    }
  });
  return [press, isChecking || isCleaning] as const;
};

const context = TRACKING_CONTEXT.MY_CLOSET_TOP_SECTION;

/** Leads to the first thing that an order still needs, or else to its summary. */
const useOnCheckout = () => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  return (ambassadorAction?: string) => {
    const state = getState();
    const maxItems = app.selectors.selectMaxClosetCount(state);
    const count = closetCart.selectors.selectItemsLength(state);
    const ids = closetCart.selectors.selectItems(state).slice(0, maxItems);
    if (count === 0) {
      navigate('NewDiscover');
    } else if (count > maxItems) {
      navigate('CartLimitInfo', { maxItems, count });
    } else if (!auth.selectors.selectIsEmailVerified(state)) {
      navigate('NewVerifyEmail', { context });
    } else if (!auth.selectors.selectHasAddress(state)) {
      navigate('Wizard');
    } else if (productSize.selectors.selectIsAnySoldOut(state, ids)) {
      navigate('OutOfStockInfo');
    } else if (order.selectors.selectHasAnyPendingPayment(state)) {
      navigate('OrderPendingPayment');
    } else {
      navigate('ConfirmOrderSummary', { context, ambassadorAction });
    }
  };
};

/** What the cart costs, and the way to its checkout. */
export function CheckoutBlock({ count }: { count: number }) {
  const [press, isBusy] = useAmbassadorCheckPress(useOnCheckout());
  return (
    <>
      {count > 0 && <CartPriceSummary />}
      <CartButton count={count} isLoading={isBusy} onPress={press} />
    </>
  );
}
