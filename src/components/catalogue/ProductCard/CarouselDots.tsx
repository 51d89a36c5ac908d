import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';

/** Swells once, as the card turns to its slide or away from it. */
function TurningDot({ isActive }: { isActive: boolean }) {
  const pulse = useSharedValue(0);
  useEffect(() => {
    pulse.set(0);
    pulse.set(withTiming(1, { duration: 240 }));
  }, [isActive]);
  const swelling = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(pulse.get(), [0, 0.5, 1], [1, 1.35, 1]) }],
  }));
  return <Animated.View style={[styles.dot, isActive && styles.active, swelling]} />;
}

/** Which of its slides a card shows. Plain views until it turns: a grid draws many of them. */
export function CarouselDots({ count, active }: { count: number; active: number }) {
  const [{ from, to }, setTurn] = useState({ from: active, to: active });
  if (to !== active) {
    setTurn({ from: to, to: active });
  }
  return (
    count > 1 && (
      <View aria-hidden style={styles.row}>
        {Array.from({ length: count }, (_, index) =>
          from !== to && (index === from || index === to) ? (
            <TurningDot key={String(index)} isActive={index === active} />
          ) : (
            <View key={String(index)} style={[styles.dot, index === active && styles.active]} />
          ),
        )}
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
