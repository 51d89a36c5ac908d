import { useEffect, useRef } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { entityLoadedBatch } from '@/state/shell/entityLoadedBatch';
import { useProductId, useShownPrice, useShownSize, useSizelessSku } from './shown';

/** Sends an event about the shown size, without the properties that have no value. */
const useTrackItem = () => {
  const postId = useNavigationParam('Product', 'postId');
  const item = {
    price: useShownPrice().price,
    context: useNavigationParam('Product', 'context'),
    itemId: useProductId(),
    posterId: useSelectorFor(post.selectors.selectUser, postId),
  };
  return (event: string, properties: EventProperties) => {
    const known = Object.entries({ ...item, ...properties }).filter(([, value]) => value != null);
    track(event, Object.fromEntries(known));
  };
};

const useAddSeenProduct = () => {
  const addRecord = useAction(entityLoadedBatch.creators.addRecord);
  return useEvent(({ productId, sizelessSku }: { productId?: string; sizelessSku: string }) =>
    addRecord({ type: 'product', entityId: productId, data: { sizelessSku } }),
  );
};

/** Reports the page's view once the stock is known, and again whenever that figure changes. */
export const useTrackItemLoaded = () => {
  const productId = useProductId();
  const sizelessSku = useSizelessSku();
  const liveId = useNavigationParam('Product', 'liveId');
  const stock = useShownSize(productSize.selectors.selectStock);
  const { hasDiscount } = useShownPrice();
  const trackItem = useTrackItem();
  const addSeenProduct = useAddSeenProduct();
  const report = useEvent(() => {
    if (sizelessSku) {
      addSeenProduct({ productId, sizelessSku });
    }
    trackItem(ACTION_NAMES.ITEM_LOADED, { liveId, isSoldOut: stock === 0, hasDiscount });
  });
  useEffect(() => {
    if (typeof stock === 'number') {
      report();
    }
  }, [stock]);
};

/** Counts the zooms of the product's picture for as long as the page is open. */
export const useTrackItemImageZoomed = () => {
  const zoomCount = useRef(0);
  const trackItem = useTrackItem();
  const trackZoomed = useEvent(() => {
    zoomCount.current += 1;
    trackItem(ACTION_NAMES.ITEM_IMAGE_ZOOMED, { zoomCount: zoomCount.current });
  });
  return { zoomCount, trackZoomed };
};
