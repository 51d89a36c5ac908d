import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';

export const trackAddAddress = (context?: string) =>
  track(ACTION_NAMES.ADD_SHIPPING_ADDRESS_SUCCESS, { context });

export function useShippingAddressLoaded(context: string) {
  const trackTapped = useTappedEvent();
  return useEvent(() => {
    trackTapped(ACTION_NAMES.SHIPPING_ADDRESS_SCREEN_LOADED, { context });
  });
}
