import { useMountEffect } from '@/hooks/core/lifecycle';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';

export const useConfirmOrderErrorTracking = (context: string | undefined) => {
  const trackTapped = useTappedEvent();
  const tracker = (event: string) => () => trackTapped(event, { context });
  useMountEffect(tracker(ACTION_NAMES.ORDER_ERROR_LOADED));
  return {
    trackTryAgain: tracker(ACTION_NAMES.ORDER_TRY_AGAIN_TAPPED),
    trackUpdateCard: tracker(ACTION_NAMES.ORDER_UPDATE_CARD_TAPPED),
    trackChat: tracker(ACTION_NAMES.ORDER_CHAT_TAPPED),
    trackApplePay: tracker(ACTION_NAMES.ORDER_APAY_TAPPED),
    trackKlarnaPay: tracker(ACTION_NAMES.ORDER_KLARNA_TAPPED),
  };
};
