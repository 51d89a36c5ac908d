import { useStore } from 'react-redux';
import type { TabRoute } from '@/components/shell/tabs';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';

/** Counts a press on a tab, once the tab is drawn. */
export const useTabTapTracking = () => {
  const { getState } = useStore<AppState>();
  const trackTap = useTappedEvent();
  return useEffectTracking((tab: TabRoute) => {
    const context = TRACKING_CONTEXT.BOTTOM_TAB;
    switch (tab) {
      case 'Feed':
        return trackTap(ACTION_NAMES.FEED_TAPPED, { context });
      case 'NewDiscover':
        return trackTap(ACTION_NAMES.DISCOVER_TAPPED, { context });
      case 'PhotoStack':
        return trackTap(ACTION_NAMES.ADD_PHOTO_TAPPED, {
          boxOrdered: BOOL_MAPPING[`${activeOrders.selectors.selectHasItems(getState())}`],
          orderWithCustomer: BOOL_MAPPING[`${order.selectors.selectHasOrdersWithMe(getState())}`],
        });
      case 'VirtualCloset':
        return trackTap(ACTION_NAMES.VIRTUAL_CLOSET_TAPPED, { context });
      case 'More':
        return track(ACTION_NAMES.SETTINGS_TAPPED, { context });
    }
  });
};
