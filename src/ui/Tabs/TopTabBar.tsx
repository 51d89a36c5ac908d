import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

export type TopTabOptions = {
  /** The tab's label. */
  title?: string;
  tabBarButtonTestID?: string;
  /** Fills the page while the code of a `React.lazy` component loads. */
  lazyPlaceholder?: () => ReactNode;
};

type Tab = { key: string; name: string };

export type TopTabBarProps = {
  navigationState: { index: number; routes: readonly Tab[] };
  descriptors: Readonly<Record<string, { options: TopTabOptions }>>;
  jumpTo: (name: string) => void;
};

type Props = TopTabBarProps & {
  /** Called before the tab changes, and also for a press on the tab that already shows. */
  onTabPress?: (press: { route: Tab }) => void;
  /** The colour of the current tab's label. */
  activeColor?: string;
};

export function TopTabBar({
  navigationState,
  descriptors,
  jumpTo,
  onTabPress,
  activeColor,
}: Props) {
  const styles = useStyles();
  return (
    <View role="tablist" style={styles.bar}>
      {navigationState.routes.map((route, index) => {
        const { title = route.name, tabBarButtonTestID } = descriptors[route.key]?.options ?? {};
        const isActive = index === navigationState.index;
        return (
          <Pressable
            key={route.key}
            role="tab"
            aria-selected={isActive}
            testID={tabBarButtonTestID}
            hitSlop={6}
            onPress={() => {
              onTabPress?.({ route });
              jumpTo(route.name);
            }}
            style={[styles.tab, isActive && styles.active]}
          >
            <SemiBoldText
              numberOfLines={1}
              color={activeColor}
              style={[styles.label, !isActive && styles.inactiveLabel]}
            >
              {title}
            </SemiBoldText>
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = createStyles({
  bar: {
    height: 36,
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: setTheme(COLORS.grey2, COLORS.grey8),
  },
  tab: {
    height: 34,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 2,
    borderBottomColor: COLORS.transparent,
  },
  active: { borderBottomColor: COLORS.primary },
  label: { fontSize: 12, letterSpacing: 0.5, textTransform: 'uppercase' },
  inactiveLabel: { color: setTheme(COLORS.grey4, COLORS.grey5) },
});
