/*
 * Builds two reporters of taps around gift codes, both sent through the shared `useTappedEvent`
 * hook.
 */
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';

export const useGiftCardTracking = () => {
  const trackTapped = useTappedEvent();
  return {
    trackGiftTapped: () => trackTapped(ACTION_NAMES.GIFT_PAGE_TAPPED),
    // The boolean is written out as 'true' or 'false' to serve as the key into `BOOL_MAPPING`.
    trackSubmit: ({ codeName, giftRedeemed }: { codeName: string; giftRedeemed: boolean }) =>
      trackTapped(ACTION_NAMES.REDEEM_GIFT_CODE_TAPPED, {
        codeName,
        giftRedeemed: BOOL_MAPPING[`${giftRedeemed}`],
      }),
  };
};
