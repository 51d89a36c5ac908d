import { useMountEffect } from '@/hooks/core/lifecycle';
import { useRouteParams } from '@/hooks/core/navigation';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { PAYMENT_METHODS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { toText } from '@/utils/fields';

export const ADD_TYPE = 'add';
export const EDIT_TYPE = 'edit';

const trackMethodAdded = (method: string, context: string | undefined) => {
  track(ACTION_NAMES.ADD_CARD_SUCCESS, { context, method });
  track(ACTION_NAMES_SINGULAR.ADD_CARD_SUCCESS, { context, method });
};

/** Reports that a card's form has opened, and gives what reports how it ends. */
export const useCardTracking = (type: typeof ADD_TYPE | typeof EDIT_TYPE, context: string) => {
  useMountEffect(() => {
    const event = type === ADD_TYPE ? ACTION_NAMES.ADD_CARD_LOADED : ACTION_NAMES.EDIT_CARD_LOADED;
    track(event, { context });
  });
  return {
    trackAddSuccess: () => trackMethodAdded(PAYMENT_METHODS.CC, context),
    trackAddFailure: (error: string) =>
      track(ACTION_NAMES.ADD_CARD_FAILURE, { context, error, method: PAYMENT_METHODS.CC }),
    trackEditSuccess: () => track(ACTION_NAMES.EDIT_CARD_SUCCESS, { context }),
    trackEditFailure: (error: string) => track(ACTION_NAMES.EDIT_CARD_FAILURE, { context, error }),
  };
};

/** Reports a change of the way to pay. Choosing the pay sheet counts as adding a card, too. */
export const usePaymentMethodChangeTracking = () => {
  const context = toText(useRouteParams()?.context);
  return useEffectTracking(({ from, to }: { from: string | null; to: string }) => {
    track(ACTION_NAMES.PAYMENT_METHOD_CHANGED, { from, to, context });
    if (to === PAYMENT_METHOD_CODES.NATIVE) {
      trackMethodAdded(PAYMENT_METHODS.NATIVE, context);
    }
  });
};
