import { useRouteParams } from '@/hooks/core/navigation';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { PAYMENT_METHODS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { toText } from '@/utils/fields';
import { trackMethodAdded } from './useCardTracking';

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
