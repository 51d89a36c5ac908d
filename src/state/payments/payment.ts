import type { CurrentUserAnswer } from '@/api/records/account';
import { auth } from '../account/auth';
import { PAYMENT_METHOD_CODES } from '../account/paymentMethodCodes';
import type { ProfileUpdate } from '../account/profileUpdate';
import {
  type AppState,
  actionType,
  createLocalSlice,
  type FetchAction,
  type ResultAction,
} from '../kit';
import { cartPaymentMethods, paymentMethods } from './paymentMethods';

const { CREDIT_CARD, NATIVE, KLARNA } = PAYMENT_METHOD_CODES;

const slice = createLocalSlice('payment', {
  initialState: { paymentMethod: null as string | null, nativePaymentSupported: false },
  actions: {
    setSupported: ({ paymentMethod }, isSupported: boolean) => ({
      nativePaymentSupported: isSupported,
      paymentMethod: !isSupported && paymentMethod === NATIVE ? CREDIT_CARD : paymentMethod,
    }),
    setPaymentMethod: (_, paymentMethod: string) => ({ paymentMethod }),
  },
  reactions: {
    [auth.types.SET_DATA]: (
      { paymentMethod },
      { payload }: ResultAction<Partial<CurrentUserAnswer>>,
    ) => ({
      paymentMethod: paymentMethod ?? payload.data.user?.defaultPaymentMethodCode ?? CREDIT_CARD,
    }),
    [actionType('updateMe', 'fetch')]: (
      { paymentMethod },
      { payload }: FetchAction<ProfileUpdate>,
    ) => ({ paymentMethod: payload?.data?.defaultPaymentMethodCode ?? paymentMethod }),
    [actionType('setPrimaryCard', 'fetch')]: () => ({ paymentMethod: CREDIT_CARD }),
  },
  selectors: {
    selectPaymentMethod: ({ paymentMethod }) => paymentMethod,
    selectNativeSupported: ({ nativePaymentSupported }) => nativePaymentSupported,
  },
});

const { selectPaymentMethod, selectNativeSupported } = slice.selectors;

type Question = (state: AppState) => boolean;

const selectCanUseNative: Question = state =>
  paymentMethods.selectors.selectNativeEnabled(state) && selectNativeSupported(state);
const selectCanUseKlarna = paymentMethods.selectors.selectKlarnaEnabled;
const selectCanUseNativeInCart: Question = state =>
  selectCanUseNative(state) && cartPaymentMethods.selectors.selectNativeForCartAvailable(state);
const selectCanUseKlarnaInCart: Question = state =>
  selectCanUseKlarna(state) && cartPaymentMethods.selectors.selectKlarnaForCartAvailable(state);

const selectIs =
  (code: string, canUse: Question): Question =>
  state =>
    selectPaymentMethod(state) === code && canUse(state);

/** A chosen method that can't be used counts as the card. "cc-instant" and no choice yet do not. */
const selectIsCard =
  (canUseNative: Question, canUseKlarna: Question): Question =>
  state => {
    const code = selectPaymentMethod(state);
    return (
      code === CREDIT_CARD ||
      (code === NATIVE && !canUseNative(state)) ||
      (code === KLARNA && !canUseKlarna(state))
    );
  };

/** How the customer pays in this run of the app: their latest choice, else their stored default. */
export const payment = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectCanUseNative,
    selectCanUseKlarna,
    selectIsNative: selectIs(NATIVE, selectCanUseNative),
    selectIsKlarna: selectIs(KLARNA, selectCanUseKlarna),
    selectIsCC: selectIsCard(selectCanUseNative, selectCanUseKlarna),
    selectCanUseNativeInCart,
    selectCanUseKlarnaInCart,
    selectIsNativeInCart: selectIs(NATIVE, selectCanUseNativeInCart),
    selectIsKlarnaInCart: selectIs(KLARNA, selectCanUseKlarnaInCart),
    selectIsCCInCart: selectIsCard(selectCanUseNativeInCart, selectCanUseKlarnaInCart),
  },
};

/** The name of the pay handler for the way in which the cart is paid. */
export const selectPayHandlerName = (state: AppState) => {
  if (payment.selectors.selectIsNativeInCart(state)) {
    return 'onApplePayPress';
  }
  if (payment.selectors.selectIsKlarnaInCart(state)) {
    return 'onKlarnaPress';
  }
  return cartPaymentMethods.selectors.selectIsCcInstant(state) ? 'onCCinstantPress' : 'onCCPress';
};
