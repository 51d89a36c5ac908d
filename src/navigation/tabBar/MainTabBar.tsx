/*
 * Draws the tab bar over the navigator and decides from the route in front whether it shows, what
 * background it has and whether it can be pressed. The route gives a look, two layout effects
 * animate the offset and background values towards it, and BarView binds both values to its
 * styles. A press comes back from a button through onFocus, which resets shop state where needed,
 * navigates, and then records the tap.
 */
import { memo, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { TAB_ROUTENAMES, type TabRoute } from '@/components/shell/tabs';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { usePrevious } from '@/hooks/core/render';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { Animated, spring, timing, useAnimatedValue } from '@/platform/animated';
import { isModalRoute, SCREEN_NAMES } from '@/routes/names';
import { navigate, useCurrentRouteName } from '@/routes/service';
import { stateActionType } from '@/state/kit';
import { intro } from '@/state/onboarding/intro';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { FlyToCartImage } from './FlyToCartImage';
import { TAB_BUTTONS } from './TabButton';
import { getBarLook, isTab } from './tabs';

/** Milliseconds of the background's fade. */
const ANIMATION_DURATION = 120;

// By type text: the slices themselves would put the shop into the first look.
const resetShop = { type: stateActionType('filters', 'resetShop') };
/**
 * Sent only for a press on NewDiscover while that route is already in front; a press from
 * elsewhere leaves the shop's tab as it was.
 */
const resetTab = {
  type: stateActionType('shop', 'setTab'),
  payload: { value: null, resetCategories: true },
};

/** Counts a press on a tab, once the tab is drawn. */
const useTabTapTracking = () => {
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
        // The selectors' booleans become the text keys true and false to look up the tracked
        // value, so a guest without orders sends "no" for both.
        return trackTap(ACTION_NAMES.ADD_PHOTO_TAPPED, {
          boxOrdered: BOOL_MAPPING[`${activeOrders.selectors.selectHasItems(getState())}`],
          orderWithCustomer: BOOL_MAPPING[`${order.selectors.selectHasOrdersWithMe(getState())}`],
        });
      case 'VirtualCloset':
        return trackTap(ACTION_NAMES.VIRTUAL_CLOSET_TAPPED, { context });
      case 'More':
        // Uses track itself, so unlike the other taps this event carries its context alone.
        return track(ACTION_NAMES.SETTINGS_TAPPED, { context });
    }
  });
};

/** One bar for the whole app: it stays over some screens above the tabs, and makes way for others. */
export function MainTabBar() {
  const isIntro = useAppSelector(intro.selectors.selectShowSignup);
  const isUnderCard = useAppSelector(modal.selectors.selectIsVisible);
  const { bottomInset } = useLayout();
  const focused = useCurrentRouteName() ?? SCREEN_NAMES.FEED;
  // On the first render there is no earlier route, so the current one stands in; a start on a tab
  // then sets the background without a fade.
  const previous = usePrevious(focused) ?? focused;
  const { isColorful, isShown } = getBarLook(focused);
  const isOnModal = isModalRoute(focused);
  // From Feed to VirtualCloset the background changes in 0 ms; from Feed to Brand, which is no
  // tab, it fades over 120 ms.
  const isInstant = isTab(focused) && isTab(previous);

  const offset = useAnimatedValue(0);
  const background = useAnimatedValue(0);
  useLayoutEffect(() => {
    // On a modal route the background keeps its last target, so it doesn't change while the sheet
    // is in front.
    if (!isOnModal) {
      const duration = isInstant ? 0 : ANIMATION_DURATION;
      timing(background, { toValue: isColorful ? 1 : 0, duration }).start();
    }
  }, [isColorful, isOnModal, isInstant, background]);
  useLayoutEffect(() => {
    // The bar is drawn over the sheets, so it makes way for them on iOS too.
    const toValue = isShown ? 0 : TAB_BAR_HEIGHT + bottomInset;
    // Clamping ends the spring at its target, so the bar doesn't lift off the bottom edge as it
    // returns.
    spring(offset, { toValue, overshootClamping: true }).start();
  }, [isShown, bottomInset, offset]);

  const dispatch = useDispatch();
  const trackTap = useTabTapTracking();
  const onFocus = useEvent((tab: TabRoute) => {
    if (tab === 'Feed' || tab === 'PhotoStack') {
      // Sent before navigate, so the reset is already under way when the new route is drawn.
      dispatch(resetShop);
    } else if (tab === 'NewDiscover' && focused === tab) {
      dispatch(resetTab);
    }
    navigate(tab);
    trackTap(tab);
  });

  // The hooks above run during the intro too, so offset and background already follow the route
  // when the bar first appears.
  return isIntro ? null : (
    <>
      <BarView
        offset={offset}
        background={background}
        bottomInset={bottomInset}
        isReachable={isShown && !isUnderCard}
        onFocus={onFocus}
      />
      <FlyToCartImage />
    </>
  );
}

type ViewProps = {
  offset: Animated.Value;
  background: Animated.Value;
  bottomInset: number;
  /** False while the bar is out of sight, or under a card. */
  isReachable: boolean;
  onFocus: (tab: TabRoute) => void;
};

const BarView = memo(function BarView({
  offset,
  background,
  bottomInset,
  isReachable,
  onFocus,
}: ViewProps) {
  const styles = useStyles();
  return (
    <Animated.View
      role="tablist"
      testID="tabBar"
      aria-hidden={!isReachable}
      pointerEvents={isReachable ? 'auto' : 'none'}
      style={[styles.bar, { paddingBottom: bottomInset, transform: [{ translateY: offset }] }]}
    >
      <Animated.View style={[styles.background, { opacity: background }]} />
      {TAB_ROUTENAMES.map(tab => {
        // Each button subscribes to its own state, so a change in the cart's count redraws the
        // Cart button and not the whole row.
        const Button = TAB_BUTTONS[tab];
        return <Button key={tab} tab={tab} isReachable={isReachable} onPress={onFocus} />;
      })}
    </Animated.View>
  );
});

const useStyles = createStyles({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row' },
  background: {
    ...StyleSheet.absoluteFill,
    backgroundColor: setTheme(COLORS.grey1, COLORS.background),
  },
});
