import { View } from 'react-native';
import { OrdersHeaderButton } from '@/components/credits/OrdersHeaderButton/OrdersHeaderButton';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { TopTabBar, type TopTabBarProps } from '@/ui/Tabs/TopTabBar';
import { page } from '../looks';
import { CreditsTab } from './CreditsTab';
import { EarningsTab } from './EarningsTab';

const OrdersButton = () => <OrdersHeaderButton context={TRACKING_CONTEXT.MY_CREDITS} />;

/** The screen's header. Only who has the creator dashboard gets the tabs under it. */
function MyCreditsTabBar(props: TopTabBarProps) {
  const { routes, index } = props.navigationState;
  const isEarnings = routes[index]?.name === 'MyCreditsEarnings';
  const hasDashboard = useAppSelector(auth.selectors.selectIsCreatorDashboardEnabled);
  return (
    <ScreenHeader
      title={t(isEarnings ? 'myEarnings.myEarnings' : 'myCredits.title')}
      headerLeft={BackButton}
      headerRight={isEarnings ? undefined : OrdersButton}
      noBorder
    >
      {hasDashboard ? <TopTabBar {...props} activeColor={COLORS.primary} /> : null}
    </ScreenHeader>
  );
}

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
