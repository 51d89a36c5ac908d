import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { BOOL_MAPPING, CURRENCY_USD, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { auth } from '@/state/account/auth';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { useGetProductOrigin } from '../catalogue/trackingContext';

type Place = { productId: string; postId?: string; context?: string };

/** Sends an event of the cart with what is known of the product and of where it was met. */
export const useTrackCartAction = ({ productId, postId, context }: Place) => {
  const { getState } = useStore<AppState>();
  const origin = useGetProductOrigin(context);
  return useCallback(
    (event: string, properties?: EventProperties) => {
      const state = getState();
      const sizelessSku = productSize.selectors.selectSizelessSku(state, productId);
      const brand = productSizeless.selectors.selectBrandName(state, sizelessSku);
      track(event, {
        origin,
        ...(postId && { postId }),
        ...(brand && { brand }),
        currency: CURRENCY_USD,
        sku: productSize.selectors.selectSku(state, productId),
        authenticated: BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(state)}`],
        itemId: productId,
        context: context ?? TRACKING_CONTEXT.MY_CLOSET,
        ...properties,
      });
    },
    [getState, origin, productId, postId, context],
  );
};
