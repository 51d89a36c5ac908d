import { useMemo } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { SCREEN_NAMES, STACK_NAMES } from '@/routes/names';
import { getRouteKey } from '@/routes/service';
import { selectShowSignup } from '@/state/shell/neighbours';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { SocialBottomNavigator } from './BottomTabs';
import { MAIN_STACK_SCREENS, type StackScreen } from './mainStackScreens';
import { notBuilt } from './NotBuiltYet';
import { pure } from './pure';
import { createStack } from './stack/createStack';

const { Navigator, Screen } = createStack();

const toScreen = ([name, { screen, options }]: [string, StackScreen]) => (
  <Screen key={name} name={name} component={pure(screen)} options={options} getId={getRouteKey} />
);

const intro = Object.entries<StackScreen>({
  [SCREEN_NAMES.INTRO_SIGN_IN]: { screen: notBuilt },
  [SCREEN_NAMES.INTRO_FEED_PREFERENCE]: { screen: notBuilt },
}).map(toScreen);

const app = [
  <Screen
    key={STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR}
    name={STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR}
    component={SocialBottomNavigator}
  />,
  ...Object.entries<StackScreen>(MAIN_STACK_SCREENS).map(toScreen),
];

/** The tabs and all that opens over them; before that, for some newcomers, the intro alone. */
export function MainStackNavigator() {
  const showsIntro = useAppSelector(selectShowSignup);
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
  return <Navigator screenOptions={screenOptions}>{showsIntro ? intro : app}</Navigator>;
}
