import { memo } from 'react';
import { MAIN_NAVIGATOR } from '@/routes/names';
import { getRouteKey } from '@/routes/service';
import { MainStackNavigator } from './MainStackNavigator';
import { MODALS } from './modals';
import { pure } from './pure';
import { createSheetStack } from './stack/SheetStack';

const { Navigator, Screen } = createSheetStack();

const screens = [
  <Screen key={MAIN_NAVIGATOR} name={MAIN_NAVIGATOR} component={MainStackNavigator} />,
  ...Object.entries(MODALS).map(([name, screen]) => (
    <Screen key={name} name={name} component={pure(screen)} getId={getRouteKey} />
  )),
];

/** Everything that can be navigated to: the app, and the modals that slide over it. */
export const RootNavigator = memo(function RootNavigator() {
  return <Navigator>{screens}</Navigator>;
});
