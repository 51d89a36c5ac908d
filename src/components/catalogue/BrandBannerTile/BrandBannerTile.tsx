/*
 * Connects a brand's tile to the store, the navigation and the tracking, and leaves the drawing to
 * the view. The brand id selects the name, the images and the logo. Both gestures report an event
 * first and then navigate with the same parameters.
 */
import { memo } from 'react';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';
import { BrandBannerTileView } from './BrandBannerTileView';

/** The events of a brand's tile. `brand` is the brand's name. */
const useBrandBannerTracking = (context?: string) => {
  const trackTapped = useTappedEvent();
  const { sku } = useRouteProduct();
  // Takes the event first and the brand later, so one function yields both trackers. The `sku` key
  // is left out altogether when the route has no product, instead of being sent empty.
  const sending =
    (event: string) =>
    ({ brand }: { brand?: string }) =>
      trackTapped(event, { context, brandName: brand, ...(sku && { sku }) });
  return {
    trackBannerTapped: sending(ACTION_NAMES.BRAND_BANNER_TAPPED),
    trackBrandLongPressed: sending(ACTION_NAMES.BRAND_LONG_PRESSED),
  };
};

/**
 * Goes into the tracked events as well as into the parameters of the opened screens.
 */
const context = TRACKING_CONTEXT.BOTTOM_SLIDER;
const { selectName, selectImage, selectBlurHash, selectLogo } = brand.selectors;

type Props = { brandId?: string; inGrid?: boolean };

/** A brand in a row or a grid. A tap opens its page, a long press its follow sheet. */
export const BrandBannerTile = memo(function BrandBannerTile({ brandId, inGrid }: Props) {
  const { navigate } = useNavigation();
  // Read from the `Product` route, so that the opened screen is told which product the customer
  // came from.
  const productId = useNavigationParam('Product', 'productId');
  const name = useSelectorFor(selectName, brandId);
  const { trackBannerTapped, trackBrandLongPressed } = useBrandBannerTracking(context);
  const open = useEvent(() => {
    trackBannerTapped({ brand: name });
    navigate('Brand', { brandId, productId, context });
  });
  const openFollowSheet = useEvent(() => {
    // Without a brand there is nothing to follow: the long press is then neither tracked nor opens
    // the sheet. The tile itself still renders, as `brandId` is optional.
    if (brandId) {
      trackBrandLongPressed({ brand: name });
      navigate('Follow', { brandId, productId, context });
    }
  });
  return (
    <BrandBannerTileView
      brandId={brandId}
      inGrid={inGrid}
      name={name}
      image={useSelectorFor(selectImage, brandId)}
      blurHash={useSelectorFor(selectBlurHash, brandId)}
      logo={useSelectorFor(selectLogo, brandId)}
      onPress={open}
      onLongPress={openFollowSheet}
    />
  );
});
