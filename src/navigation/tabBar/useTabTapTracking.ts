/*
 * Turns a pressed tab into its analytics event. The caller gets one function that takes the tab,
 * and the order values are read from the store when the event is put together, not when the hook
 * renders.
 */
import type { TabRoute } from '@/components/shell/tabs';
import { useGetState } from '@/hooks/core/store';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';

/** Counts a press on a tab, once the tab is drawn. */
export const useTabTapTracking = () => {
  const getState = useGetState();
  const trackTap = useTappedEvent();
  return useEffectTracking((tab: TabRoute) => {
    const context = TRACKING_CONTEXT.BOTTOM_TAB;
    switch (tab) {
      case 'Feed':
        return trackTap(ACTION_NAMES.FEED_TAPPED, { context });
      case 'NewDiscover':
        return trackTap(ACTION_NAMES.DISCOVER_TAPPED, { context });
      case 'PhotoStack':
        // Template text turns each boolean into a key for BOOL_MAPPING; these two answers are sent
        // in place of the bottom tab context.
        return trackTap(ACTION_NAMES.ADD_PHOTO_TAPPED, {
          boxOrdered: BOOL_MAPPING[`${activeOrders.selectors.selectHasItems(getState())}`],
          orderWithCustomer: BOOL_MAPPING[`${order.selectors.selectHasOrdersWithMe(getState())}`],
        });
      case 'VirtualCloset':
        return trackTap(ACTION_NAMES.VIRTUAL_CLOSET_TAPPED, { context });
      case 'More':
        // Goes to track directly, so nothing that trackTap adds to an event is added here.
        return track(ACTION_NAMES.SETTINGS_TAPPED, { context });
    }
  });
};
