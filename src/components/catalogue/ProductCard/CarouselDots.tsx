import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnChange } from '@/hooks/core/lifecycle';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';

const Dot = memo(({ isActive }: { isActive: boolean }) => {
  const pulse = useAnimatedValue(0);
  const [scale] = useState(() =>
    pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.35, 1] }),
  );
  useOnChange(isActive, () => {
    pulse.setValue(0);
    timing(pulse, { toValue: 1, duration: 240 }).start();
  });
  return (
    <Animated.View style={[styles.dot, isActive && styles.active, { transform: [{ scale }] }]} />
  );
});

/** Which of its slides a card shows. */
export function CarouselDots({ count, active }: { count: number; active: number }) {
  return (
    count > 1 && (
      <View aria-hidden style={styles.row}>
        {Array.from({ length: count }, (_, index) => (
          <Dot key={String(index)} isActive={index === active} />
        ))}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 4,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: COLORS.grey4 },
  active: { backgroundColor: COLORS.primary },
});
