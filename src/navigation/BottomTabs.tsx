import type { ComponentType } from 'react';
import { SCREEN_NAMES, STACK_NAMES } from '@/routes/names';
import FeedTabRoot from '@/screens/feed/Feed';
import { lazyScreen } from './lazyScreens';
import { pure } from './pure';
import { createTabs } from './stack/createTabs';

/** In the order of the tab bar. All but the first load when they are first shown. */
const TABS: Readonly<Record<string, ComponentType>> = {
  [SCREEN_NAMES.FEED]: FeedTabRoot,
  [SCREEN_NAMES.NEW_DISCOVER]: lazyScreen(
    () => import('@/screens/discover/NewDiscover'),
    'NewDiscover',
  ),
  [STACK_NAMES.PHOTO]: lazyScreen(() => import('@/screens/camera/AddPhoto'), 'PhotoStack'),
  [SCREEN_NAMES.MY_CLOSET]: lazyScreen(() => import('@/screens/closet/MyCloset'), 'VirtualCloset'),
  [SCREEN_NAMES.MORE]: lazyScreen(() => import('@/screens/settings/Settings'), 'More'),
};

const { Navigator, Screen } = createTabs();
const screens = Object.entries(TABS).map(([name, screen]) => (
  <Screen key={name} name={name} component={pure(screen)} />
));

/** The app's five tabs. Their bar is drawn over all navigators, by the root. */
export function SocialBottomNavigator() {
  return <Navigator>{screens}</Navigator>;
}
