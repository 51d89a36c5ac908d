/*
 * Maps each tab to a button component; they all draw through ButtonView and differ in the badge
 * they feed it. useLook derives the icon, colour and selected state from the route in front, the
 * Cart button adds an animated count, and the Profile button adds the sum of messages and unread
 * notifications. ButtonView hands its tab back through onPress and holds no state of its own.
 */
import { memo, useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { TAB_BAR_ICONS, TAB_BAR_LABELS, type TabRoute } from '@/components/shell/tabs';
import { useAppSelector } from '@/hooks/core/store';
import { Animated } from '@/platform/animated';
import { PushBridge } from '@/platform/push';
import type { RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { useTheme } from '@/theme/theme';
import { CountBadge } from '@/ui/CountBadge/CountBadge';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';
import { useCartBadge } from './cartBadge';
import { TAB_BAR_ACCESSIBILITY_LABEL, toBarRoute } from './tabs';

/** The colour of a tab's button, given the route in front. */
const useColor = (route: RouteName | undefined, tab: TabRoute) => {
  // Read before the early return, because hooks must run in the same order on each render.
  const plain = useTheme(COLORS.grey5, COLORS.white);
  if (route === 'Feed') {
    return COLORS.white;
  }
  return route === tab ? COLORS.primary : plain;
};

type Look = {
  tab: TabRoute;
  icon: IconName;
  color: string;
  isSelected: boolean;
  isReachable: boolean;
  badgeCount?: number;
  /**
   * Without it the badge stays at full opacity.
   */
  badgeOpacity?: Animated.Value;
  iconScale?: Animated.Value;
  onPress: (tab: TabRoute) => void;
};

/**
 * A count above 0 shows the badge and joins the spoken label, as in "Profile, 8"; at 0 the label
 * stands alone.
 */
const ButtonView = memo(function ButtonView({
  tab,
  icon,
  color,
  isSelected,
  isReachable,
  badgeCount = 0,
  badgeOpacity,
  iconScale,
  onPress,
}: Look) {
  return (
    <Pressable
      role="tab"
      accessibilityLabel={
        badgeCount > 0 ? `${TAB_BAR_LABELS[tab]}, ${badgeCount}` : TAB_BAR_LABELS[tab]
      }
      aria-selected={isSelected}
      tabIndex={isReachable ? 0 : -1}
      testID={TAB_BAR_ACCESSIBILITY_LABEL[tab]}
      onPress={() => onPress(tab)}
      style={styles.button}
    >
      {badgeCount > 0 && (
        <Animated.View style={[styles.badge, badgeOpacity && { opacity: badgeOpacity }]}>
          <CountBadge>{badgeCount}</CountBadge>
        </Animated.View>
      )}
      <Animated.View style={iconScale && { transform: [{ scale: iconScale }] }}>
        <Icon name={icon} size={24} color={color} />
      </Animated.View>
      <RegularText fontSize={10} color={color} style={styles.label}>
        {TAB_BAR_LABELS[tab]}
      </RegularText>
    </Pressable>
  );
});

type Props = Pick<Look, 'tab' | 'isReachable' | 'onPress'>;

const useLook = (tab: TabRoute) => {
  const focused = useCurrentRouteName();
  // The closet's inner routes light the Cart tab: MyClosetWish becomes VirtualCloset and matches.
  // With no route yet, no button is selected.
  const route = tab === 'VirtualCloset' && focused ? toBarRoute(focused) : focused;
  const isSelected = route === tab;
  const icon = TAB_BAR_ICONS[tab === 'Feed' && isSelected ? 'FEED_FOCUSED' : tab];
  return { icon, isSelected, color: useColor(route, tab) };
};

function PlainButton(props: Props) {
  return <ButtonView {...props} {...useLook(props.tab)} />;
}

function CartButton(props: Props) {
  const { count, scale, opacity } = useCartBadge();
  return (
    <ButtonView
      {...props}
      {...useLook(props.tab)}
      badgeCount={count}
      badgeOpacity={opacity}
      iconScale={scale}
    />
  );
}

/**
 * With 3 messages and 5 notifications the tab shows 8, while the app's icon gets 5.
 */
function ProfileButton(props: Props) {
  const messages = useAppSelector(badge.selectors.selectBadgeNumber);
  const notifications = useAppSelector(notificationCenter.selectors.selectUnreadCount);
  // The app's icon counts no chat messages.
  useEffect(() => PushBridge.Badge.setBadge(notifications), [notifications]);
  return <ButtonView {...props} {...useLook(props.tab)} badgeCount={messages + notifications} />;
}

/**
 * The keys must cover the tabs in TAB_ROUTENAMES, since the bar takes its component from here by
 * tab name.
 */
export const TAB_BUTTONS = {
  Feed: PlainButton,
  NewDiscover: PlainButton,
  PhotoStack: PlainButton,
  VirtualCloset: CartButton,
  More: ProfileButton,
} as const;

/**
 * The badge is positioned absolutely, so its coming and going doesn't move the icon; zIndex keeps
 * it above the icon, which is drawn after it.
 */
const styles = StyleSheet.create({
  button: { flex: 1, alignItems: 'center', paddingTop: 5 },
  badge: { position: 'absolute', left: '60%', top: 3, zIndex: 1 },
  label: { paddingTop: 2, paddingBottom: 5 },
});
