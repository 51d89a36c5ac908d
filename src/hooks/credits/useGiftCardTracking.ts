import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';

export const useGiftCardTracking = () => {
  const trackTapped = useTappedEvent();
  return {
    trackGiftTapped: () => trackTapped(ACTION_NAMES.GIFT_PAGE_TAPPED),
    /** The gift code is not reported: after a failed request it is still worth money. */
    trackSubmit: ({ giftRedeemed }: { giftRedeemed: boolean }) =>
      trackTapped(ACTION_NAMES.REDEEM_GIFT_CODE_TAPPED, {
        giftRedeemed: BOOL_MAPPING[`${giftRedeemed}`],
      }),
  };
};
