/*
 * Reports to analytics that a card form opened, and hands back callbacks for a success or a
 * failure of adding or editing. The success reporter stands outside the hook because
 * `usePaymentMethodChangeTracking` calls it too, for the native pay sheet.
 */
import { useMountEffect } from '@/hooks/core/lifecycle';
import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { PAYMENT_METHODS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';

export const ADD_TYPE = 'add';
export const EDIT_TYPE = 'edit';

export const trackMethodAdded = (method: string, context: string | undefined) => {
  // An added card is reported twice with the same properties, once under each table's name; the
  // other events here go out once.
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
