/*
 * Builds the tap and long-press reporters of a brand's tile from one helper that takes the event
 * name first, and adds the sku of the route's product when there is one.
 */
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { useRouteProduct } from './useRouteProduct';

/** The events of a brand's tile. `brand` is the brand's name. */
export const useBrandBannerTracking = (context?: string) => {
  const trackTapped = useTappedEvent();
  const { sku } = useRouteProduct();
  const sending =
    (event: string) =>
    ({ brand }: { brand?: string }) =>
      trackTapped(event, { context, brandName: brand, ...(sku && { sku }) });
  return {
    trackBannerTapped: sending(ACTION_NAMES.BRAND_BANNER_TAPPED),
    trackBrandLongPressed: sending(ACTION_NAMES.BRAND_LONG_PRESSED),
  };
};
