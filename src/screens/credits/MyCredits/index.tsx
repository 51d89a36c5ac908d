import { View } from 'react-native';
import { t } from '@/i18n/t';
import { createStyles } from '@/theme/theme';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { page } from '../looks';
import { CreditsTab } from './CreditsTab';
import { EarningsTab } from './EarningsTab';
import { MyCreditsTabBar } from './MyCreditsTabBar';

const { Navigator, Screen } = createMaterialTopTabNavigator();

/** A customer's credits and, on a second tab, a creator's earnings. */
export default function MyCreditsScreen() {
  return (
    <View style={useStyles().page}>
      <Navigator initialRouteName="MyCreditsCredits" backBehavior="none" tabBar={MyCreditsTabBar}>
        <Screen
          name="MyCreditsCredits"
          component={CreditsTab}
          options={{ title: t('myCredits.rewards') }}
        />
        <Screen
          name="MyCreditsEarnings"
          component={EarningsTab}
          options={{ title: t('myEarnings.earnings') }}
        />
      </Navigator>
    </View>
  );
}

const useStyles = createStyles({ page });
