import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode, Suspense, use, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteName } from '@/routes/names';
import { AppRouterContext } from '@/routes/routerGuard';
import { TabPages } from './TabPages';
import { TopTabBar, type TopTabBarProps, type TopTabOptions } from './TopTabBar';

type Props = {
  initialRouteName?: RouteName;
  /** Where the back button leads from a later tab: to the first one, unless this says otherwise. */
  backBehavior?: TabRouterOptions['backBehavior'];
  /** Stands above the pages; `TopTabBar` when absent. */
  tabBar?: ComponentType<TopTabBarProps>;
  screenOptions?: TopTabOptions;
  children: ReactNode;
};

function TopTabs({ tabBar: TabBar = TopTabBar, ...options }: Props) {
  const createAppRouter = use(AppRouterContext);
  const createRouter = useMemo(() => createAppRouter(TabRouter), [createAppRouter]);
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    TopTabOptions,
    Record<never, never>
  >(createRouter, options);

  const renderPage = (key: string) => (
    <Suspense fallback={descriptors[key]?.options.lazyPlaceholder?.()}>
      {descriptors[key]?.render()}
    </Suspense>
  );
  return render(
    <View style={styles.fill}>
      <TabBar navigationState={state} descriptors={descriptors} jumpTo={navigation.navigate} />
      <TabPages state={state} renderPage={renderPage} />
    </View>,
  );
}

type TopTabNavigator = {
  Navigator: ComponentType<Props>;
  Screen: ComponentType<{ name: RouteName; component: ComponentType; options?: TopTabOptions }>;
};

/**
 * Tabs inside a screen, behind the navigation guard. A page is built when it is first shown. Tabs
 * change by their bar or by a navigation, never by a swipe: that belongs to the rows on the pages.
 */
export const createMaterialTopTabNavigator = (): TopTabNavigator =>
  createNavigatorFactory(TopTabs)();

const styles = StyleSheet.create({ fill: { flex: 1 } });
