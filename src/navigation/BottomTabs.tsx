import type { ComponentType } from 'react';
import { SCREEN_NAMES, STACK_NAMES } from '@/routes/names';
import FeedTabRoot from '@/screens/feed/Feed';
import { lazyScreens } from './lazyScreens';
import { pure } from './pure';
import { createTabs } from './stack/createTabs';

/** In the order of the tab bar. All but the first load when they are first shown. */
const TABS: Readonly<Record<string, ComponentType>> = {
  [SCREEN_NAMES.FEED]: FeedTabRoot,
  ...lazyScreens({
    [SCREEN_NAMES.NEW_DISCOVER]: () => import('@/screens/discover/NewDiscover'),
    [STACK_NAMES.PHOTO]: () => import('@/screens/camera/AddPhoto'),
    [SCREEN_NAMES.MY_CLOSET]: () => import('@/screens/closet/MyCloset'),
    [SCREEN_NAMES.MORE]: () => import('@/screens/settings/Settings'),
  }),
};

const { Navigator, Screen } = createTabs();
const screens = Object.entries(TABS).map(([name, screen]) => (
  <Screen key={name} name={name} component={pure(screen)} />
));

/** The app's five tabs. Their bar is drawn over all navigators, by the root. */
export function SocialBottomNavigator() {
  return <Navigator>{screens}</Navigator>;
}
