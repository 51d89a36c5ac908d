import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { SemiBoldText } from '@/ui/Text/Text';

/** A number in a small pill. */
export function CountBadge({ children }: { children: ReactNode }) {
  return (
    <View style={styles.pill}>
      <SemiBoldText fontSize={12} color={COLORS.light} style={styles.text}>
        {children}
      </SemiBoldText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 16,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.primary,
  },
  text: { lineHeight: 16 },
});
