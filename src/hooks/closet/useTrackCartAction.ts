import { type RefObject, useEffect, useRef } from 'react';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, CURRENCY_USD, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { auth } from '@/state/account/auth';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { useGetProductOrigin } from '../catalogue/trackingContext';
import { ACTIONS, ACTIONS_SINGULAR } from './constants';

/** A size, and where the customer met it. The refs are read when an event is sent. */
export type CartActionPlace = {
  productId: string;
  postId?: string;
  liveId?: string;
  context?: string;
  /** How often the product's pictures were zoomed. */
  zoomCount?: RefObject<number>;
  /** By a tap or by a swipe. */
  interaction?: RefObject<string>;
};

/** What every event of the cart says about its size. */
export const describeSize = (state: AppState, productId: string) => {
  const { selectSku, selectSizelessSku } = productSize.selectors;
  return {
    itemId: productId,
    sku: selectSku(state, productId),
    brand: productSizeless.selectors.selectBrandName(state, selectSizelessSku(state, productId)),
  };
};

export const selectAuthenticatedFlag = (state: AppState) =>
  BOOL_MAPPING[`${auth.selectors.selectIsAuthenticated(state)}`];

/** The last value that wasn't empty. */
const useLastGiven = (value: string | undefined) => {
  const last = useRef(value);
  useEffect(() => {
    last.current = value || last.current;
  }, [value]);
  return value || last.current;
};

/** Sends an event of the cart with what is known of the product and of where it was met. */
export const useTrackCartAction = (place: CartActionPlace) => {
  const { productId, context, zoomCount, interaction } = place;
  const getState = useGetState();
  const origin = useGetProductOrigin(context);
  const postId = useLastGiven(place.postId);
  const liveId = useLastGiven(place.liveId);
  return useEvent((event: string, properties?: EventProperties) => {
    const state = getState();
    const { brand, ...size } = describeSize(state, productId);
    track(event, {
      origin,
      ...(liveId && {
        liveId,
        isVod: BOOL_MAPPING[`${post.selectors.selectIsVod(state, liveId)}`],
      }),
      ...(postId && { postId }),
      ...(brand && { brand }),
      ...(zoomCount && zoomCount.current >= 0 && { zoomCount: zoomCount.current }),
      ...(interaction?.current && { interaction: interaction.current }),
      ...size,
      currency: CURRENCY_USD,
      authenticated: selectAuthenticatedFlag(state),
      context: context ?? TRACKING_CONTEXT.MY_CLOSET,
      ...properties,
    });
  });
};

/** Tells analytics, and then attribution, how many units the customer now wants. */
export const useTrackRequest = (place: CartActionPlace) => {
  const trackAction = useTrackCartAction(place);
  return (quantity: number) => {
    trackAction(ACTIONS.REQUEST, { quantity });
    trackAction(ACTIONS_SINGULAR.REQUEST, { quantity });
  };
};

/** Tells analytics that a size goes from the cart to the wish list, or back. */
export const useTrackListSwitched = (productId: string, context?: string) => {
  const getState = useGetState();
  const origin = useGetProductOrigin(context);
  return useEvent((properties: EventProperties) =>
    track(ACTION_NAMES.PRODUCT_LIST_SWITCHED, {
      origin,
      context: context ?? TRACKING_CONTEXT.MY_CLOSET,
      ...describeSize(getState(), productId),
      ...properties,
    }),
  );
};
