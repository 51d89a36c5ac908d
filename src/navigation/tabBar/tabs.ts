import { TAB_ROUTENAMES, type TabRoute } from '@/components/shell/tabs';
import type { RouteName } from '@/routes/names';
import { ACCESSIBILITY } from '@/theme/ids';

export const TAB_BAR_ACCESSIBILITY_LABEL: Readonly<Record<TabRoute, string>> = {
  Feed: ACCESSIBILITY.FeedTab,
  NewDiscover: ACCESSIBILITY.ShopTab,
  PhotoStack: ACCESSIBILITY.AdviceTab,
  VirtualCloset: ACCESSIBILITY.ClosetTab,
  More: ACCESSIBILITY.ProfileTab,
};

/** The closet's own tabs count as the Cart tab. */
const BAR_ROUTES: { readonly [name: string]: RouteName } = {
  MyClosetToTry: 'VirtualCloset',
  MyClosetWish: 'VirtualCloset',
  MyClosetOwned: 'VirtualCloset',
};
export const toBarRoute = (name: RouteName) => BAR_ROUTES[name] ?? name;

/** Screens above the tabs that keep the bar. */
const COLORFUL_BAR_ROUTES: ReadonlySet<RouteName> = new Set([
  'VirtualCloset',
  'More',
  'NewDiscover',
  'Collection',
  'Profile',
  'UserProfile',
  'Brand',
  'Discover',
]);

/** What the bar looks like on a route. On the Feed its buttons lie on the video. */
export const getBarLook = (name: RouteName) => {
  const isColorful = COLORFUL_BAR_ROUTES.has(toBarRoute(name));
  return { isColorful, isShown: isColorful || name === 'Feed' };
};

export const isTab = (name: RouteName) =>
  (TAB_ROUTENAMES as readonly RouteName[]).includes(toBarRoute(name));
