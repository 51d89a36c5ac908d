import { View } from 'react-native';
import { OrdersHeaderButton } from '@/components/credits/OrdersHeaderButton/OrdersHeaderButton';
import { useEvent } from '@/hooks/core/useEvent';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { SCREEN_NAMES } from '@/routes/names';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { TopTabBar, type TopTabBarProps } from '@/ui/Tabs/TopTabBar';
import { ClosetKeptPage } from './Kept';
import { ClosetToTryPage } from './ToTry';
import { ClosetWishPage } from './Wish';

const OrdersButton = () => <OrdersHeaderButton context={TRACKING_CONTEXT.MY_CLOSET} />;

const useClosetTabPress = () => {
  const trackTapped = useTappedEvent();
  return useEvent(({ route }: { route: { name: string } }) =>
    trackTapped(ACTION_NAMES.CLOSET_CATEGORY_TAPPED, { category: route.name }),
  );
};

function ClosetTabBar(props: TopTabBarProps) {
  return (
    <ScreenHeader title={t('virtualCloset.title')} headerRight={OrdersButton} noBorder>
      <TopTabBar {...props} onTabPress={useClosetTabPress()} />
    </ScreenHeader>
  );
}

const { MY_CLOSET_TO_TRY, MY_CLOSET_WISH, MY_CLOSET_OWNED } = SCREEN_NAMES;

const LABEL_TEXT_BY_SCREEN = {
  [MY_CLOSET_TO_TRY]: t('virtualCloset.cart'),
  [MY_CLOSET_WISH]: t('virtualCloset.wish'),
  [MY_CLOSET_OWNED]: t('virtualCloset.owned'),
};

// Loaded in one piece, since they share nearly all their code. Each page is built when first shown.
const PAGES = [
  [MY_CLOSET_TO_TRY, ClosetToTryPage, ACCESSIBILITY.ClosetWantTab],
  [MY_CLOSET_WISH, ClosetWishPage, ACCESSIBILITY.ClosetReturnedTab],
  [MY_CLOSET_OWNED, ClosetKeptPage, ACCESSIBILITY.ClosetMyLooksTab],
] as const;

const { Navigator, Screen } = createMaterialTopTabNavigator();

const screens = PAGES.map(([name, page, tabBarButtonTestID]) => (
  <Screen
    key={name}
    name={name}
    component={page}
    options={{ title: LABEL_TEXT_BY_SCREEN[name], tabBarButtonTestID }}
  />
));

/** The Cart tab: the cart, the wish list and the kept items. */
export default function MyClosetStack() {
  return (
    <View style={useStyles().page}>
      <Navigator initialRouteName={MY_CLOSET_TO_TRY} tabBar={ClosetTabBar}>
        {screens}
      </Navigator>
    </View>
  );
}

const useStyles = createStyles({
  page: { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.background) },
});
