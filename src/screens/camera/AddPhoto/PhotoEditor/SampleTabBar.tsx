import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  TAB_BAR_ICONS,
  TAB_BAR_LABELS,
  TAB_ROUTENAMES,
  type TabRoute,
} from '@/components/shell/tabs';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';

const SampleTabBarItem = memo(({ routeName }: { routeName: TabRoute }) => {
  const color = useTheme(COLORS.grey5, COLORS.white);
  return (
    <View style={styles.item}>
      <Icon name={TAB_BAR_ICONS[routeName]} size={24} color={color} />
      <RegularText fontSize={10} color={color}>
        {TAB_BAR_LABELS[routeName]}
      </RegularText>
    </View>
  );
});

/** A picture of the tab bar. */
export function SampleTabBar() {
  return (
    <View style={[styles.bar, { bottom: useLayout().bottomInset }]}>
      {TAB_ROUTENAMES.map(routeName => (
        <SampleTabBarItem key={routeName} routeName={routeName} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: TAB_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
  },
  item: { flex: 1, alignItems: 'center' },
});
