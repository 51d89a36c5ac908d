/*
 * Works out the names by which analytics knows the place where a product, post or profile was met,
 * and reports taps that ask for more of a product. The names come from the route's params or from
 * tables keyed by route name, and each hook has its own order of preference. A tap is reported in
 * two steps: the press notes it in a ref, and a later effect builds and sends the event.
 */
import { type RefObject, useMemo, useRef } from 'react';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { FEED_TYPES } from '@/state/feed/constants';
import { post } from '@/state/posts/post';

/**
 * A value may be undefined, so a route that a table lacks has to be handled at each lookup.
 */
type ByRoute = Readonly<Record<string, string | undefined>>;

/** What analytics calls a screen that was opened without a `context`. */
const ROUTE_CONTEXT_MAPPING: ByRoute = {
  Brand: TRACKING_CONTEXT.BRAND,
  Review: TRACKING_CONTEXT.REVIEW,
  Discover: TRACKING_CONTEXT.DISCOVER,
  CustomBox: TRACKING_CONTEXT.CUSTOM_BOX,
  UserProfile: TRACKING_CONTEXT.USER_PROFILE,
  HowOthersWearIt: TRACKING_CONTEXT.WEAR_IT,
  UserPostPreview: TRACKING_CONTEXT.USER_FEED,
  ProfilePostPreview: TRACKING_CONTEXT.MY_PROFILE,
  Collection: TRACKING_CONTEXT.DISCOVER_COLLECTION,
  MyClosetToTry: 'MyClosetToTry',
  MyClosetWish: 'MyClosetWish',
  MyClosetOwned: 'MyClosetOwned',
};

/**
 * These four are taken out so that a tap on their screens finds no entry and falls back to the
 * closet's context, unless the route's params name a place.
 */
const { MyClosetToTry, MyClosetWish, MyClosetOwned, ProfilePostPreview, ...shared } =
  ROUTE_CONTEXT_MAPPING;
const DISCOVER_ORIGIN_MAPPING: ByRoute = { ...shared, Feed: TRACKING_CONTEXT.FEED };

/** The `context` with which a compact card opens a product, by the screen that shows the card. */
export const CARD_CONTEXT_MAPPING: ByRoute = {
  Brand: TRACKING_CONTEXT.BRAND,
  Discover: TRACKING_CONTEXT.DISCOVER,
  CustomBox: TRACKING_CONTEXT.CUSTOM_BOX,
  SimilarProducts: TRACKING_CONTEXT.SIMILAR_PRODUCTS,
};

type From = { context?: string; origin?: string };

const useFrom = () => useRouteParams() as From | undefined;

/** Where taps on a post's page come from. */
export const useOnPressTrackingContext = (): From => {
  const route = useRouteName();
  const given = useFrom()?.context;
  return useMemo(
    () =>
      route === 'Feed'
        ? { context: TRACKING_CONTEXT.FEED, origin: FEED_TYPES.PUBLIC }
        : { context: given ?? ROUTE_CONTEXT_MAPPING[route] },
    [route, given],
  );
};

/** Where a product was met, for the events of the cart. */
export const useGetProductOrigin = (context?: string) => {
  const route = useRouteName();
  const given = useFrom();
  // An item tag goes by the screen alone and ignores the params. A route that the table lacks
  // gives undefined here, not the public feed.
  if (context === TRACKING_CONTEXT.ITEM_TAG) {
    return ROUTE_CONTEXT_MAPPING[route];
  }
  // An origin counts only beside a context: `{ context: 'A', origin: 'B' }` gives 'B' and `{
  // context: 'A' }` gives 'A', but `{ origin: 'B' }` alone goes to the table.
  return given?.context
    ? given.origin || given.context
    : (ROUTE_CONTEXT_MAPPING[route] ?? FEED_TYPES.PUBLIC);
};

/** Where a profile was reached from. */
export const useGetProfileOrigin = () => {
  const given = useFrom();
  // The feed's tracking name is swapped for its feed type, the value that the hooks above use for
  // it. Another origin goes out as it is.
  return given?.origin === TRACKING_CONTEXT.FEED
    ? FEED_TYPES.PUBLIC
    : given?.origin || given?.context;
};

export type DiscoverTap = {
  /** Send the event even if the tap closes the screen before it is drawn again. */
  forceTracking?: boolean;
  /** How often the product's picture was zoomed. */
  zoomCount?: RefObject<number | undefined>;
};

type Discovered = { productId?: string; postId?: string; context?: string };

/** Tells analytics that the customer wants to see more of a product. */
export const useTrackDiscoverTapped = ({ productId, postId, context }: Discovered) => {
  const getState = useGetState();
  const trackTapped = useTappedEvent();
  const route = useRouteName();
  const given = useFrom();
  // The tap that still waits to be sent. It is a ref, so noting a tap causes no render and the
  // unmount handler can still find it.
  const unsent = useRef<{ isForced?: boolean; zoomCount?: number }>(undefined);
  const send = () => {
    const tap = unsent.current;
    // Emptied before the sending, so that of the effect and the unmount handler the second finds
    // nothing and a tap isn't reported twice.
    unsent.current = undefined;
    if (!tap) {
      return;
    }
    // The store is read when the event is sent, not when the tap is made, so the event shows what
    // the store holds by then.
    const state = getState();
    const sizelessSku = productSize.selectors.selectSizelessSku(state, productId);
    const userId = postId && post.selectors.selectUser(state, postId);
    trackTapped(ACTION_NAMES.DISCOVER_TAPPED, {
      sku: productSize.selectors.selectSku(state, productId),
      origin:
        given?.origin ??
        given?.context ??
        DISCOVER_ORIGIN_MAPPING[route] ??
        TRACKING_CONTEXT.MY_CLOSET,
      context,
      brandName: productSizeless.selectors.selectBrandName(state, sizelessSku),
      ...(tap.zoomCount !== undefined && { zoomCount: tap.zoomCount }),
      ...(userId && { userId }),
      ...(postId && { postId }),
    });
  };
  const sendAfterRender = useEffectTracking<void>(send);
  useUnmountEffect(() => {
    // A tap that wasn't forced is dropped if the screen goes before its effect has run.
    if (unsent.current?.isForced) {
      send();
    }
  });
  return useEvent(({ forceTracking, zoomCount }: DiscoverTap = {}) => {
    // The zoom count is copied out of its ref now, because the ref may hold another number by the
    // time of sending. A second tap before that replaces the first.
    unsent.current = { isForced: forceTracking, zoomCount: zoomCount?.current };
    sendAfterRender();
  });
};
