import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import type { EventProperties } from '@/platform/analytics/types';

/** Sends an event about the route's product. */
const useProductEvent = (event: string, properties?: EventProperties) => {
  const trackTapped = useTappedEvent();
  const { sku, brandName } = useRouteProduct();
  return () => trackTapped(event, { sku, brandName, ...properties });
};

const IN_DISCOVER = { context: TRACKING_CONTEXT.DISCOVER };

export const useSimilarProductsTracking = () => ({
  trackShowMoreProduct: useProductEvent(ACTION_NAMES.SHOW_MORE_PRODUCT, IN_DISCOVER),
  trackSlideSimilarProduct: useProductEvent(ACTION_NAMES.SLIDE_SIMILAR_PRODUCT, IN_DISCOVER),
});

export const useShowMoreUsersTracking = () => useProductEvent(ACTION_NAMES.SHOW_MORE_USERS);

export const useSlideSimilarBrandTracking = () => useProductEvent(ACTION_NAMES.SLIDE_SIMILAR_BRAND);
