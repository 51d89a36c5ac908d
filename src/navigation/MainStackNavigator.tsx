import type { ComponentType } from 'react';
import { useMemo } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { SCREEN_NAMES, STACK_NAMES } from '@/routes/names';
import { getRouteKey } from '@/routes/service';
import FeedTabRoot from '@/screens/feed/Feed';
import { intro } from '@/state/onboarding/intro';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { lazyScreen, lazyScreens } from './lazyScreens';
import { MAIN_STACK_SCREENS, type StackScreen } from './mainStackScreens';
import { pure } from './pure';
import { createStack } from './stack/createStack';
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

const Tabs = createTabs();
const tabs = Object.entries(TABS).map(([name, screen]) => (
  <Tabs.Screen key={name} name={name} component={pure(screen)} />
));

/** The app's five tabs. Their bar is drawn over all navigators, by the root. */
function SocialBottomNavigator() {
  return <Tabs.Navigator>{tabs}</Tabs.Navigator>;
}

const { Navigator, Screen } = createStack();

const toScreen = ({ name, screen, options }: StackScreen) => (
  <Screen key={name} name={name} component={pure(screen)} options={options} getId={getRouteKey} />
);

const introScreens = [
  {
    name: SCREEN_NAMES.INTRO_SIGN_IN,
    screen: lazyScreen(
      () => import('@/screens/onboarding/IntroSignIn'),
      SCREEN_NAMES.INTRO_SIGN_IN,
      true,
    ),
  },
  {
    name: SCREEN_NAMES.INTRO_FEED_PREFERENCE,
    screen: lazyScreen(() => import('@/screens/onboarding/IntroFeedPreference')),
  },
].map(toScreen);

const app = [
  <Screen
    key={STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR}
    name={STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR}
    component={SocialBottomNavigator}
  />,
  ...MAIN_STACK_SCREENS.map(toScreen),
];

/** The tabs and all that opens over them; before that, for some newcomers, the intro alone. */
export function MainStackNavigator() {
  const showsIntro = useAppSelector(intro.selectors.selectShowSignup);
  const backgroundColor = useTheme(COLORS.white, COLORS.background);
  const screenOptions = useMemo(
    () =>
      ({
        headerShown: false,
        animation: 'slide_from_right',
        contentStyle: { backgroundColor },
      }) as const,
    [backgroundColor],
  );
  return <Navigator screenOptions={screenOptions}>{showsIntro ? introScreens : app}</Navigator>;
}
