import { memo, useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { screenHeight } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

const HEART_SIZE = 24;

// Milliseconds. The first two are for the screen's whole height.
const RISE = 2800;
const BURST_AFTER = 2180;
const BURST = { duration: 2065, easing: Easing.linear };
const BLOOM = { duration: 600, easing: Easing.linear };

const RISING = Easing.bezier(0.42, 0, 1, 1);

/** Reduced motion would end the flight at once, and a host would see none of the viewers' hearts. */
const fly = (delay: number, flight: number) => withDelay(delay, flight, ReduceMotion.Never);

type Props = {
  isAnimating: boolean;
  onFinish?: () => void;
  /** The hearts stop so far below the top of the screen. */
  topInset: number;
};

type HeartProps = Props & { color: string; rightInset?: number; initialDelay?: number };

const FlyingHeart = ({
  isAnimating,
  onFinish,
  topInset,
  color,
  rightInset = 0,
  initialDelay = 0,
}: HeartProps) => {
  const position = useSharedValue(0);
  const positionX = useSharedValue(0);
  /** From 0 to 1 as the heart swells at the start, and as it bursts near the top. */
  const bloom = useSharedValue(0);
  const burst = useSharedValue(0);
  const finish = useEvent(() => onFinish?.());

  // The keyboard changes `topInset`, which aims a flying heart anew.
  useEffect(() => {
    if (!isAnimating) {
      return;
    }
    const distance = screenHeight - 12 - topInset;
    const ratio = distance / screenHeight;
    const rise = { duration: RISE * ratio, easing: RISING };
    bloom.set(fly(initialDelay, withTiming(1, BLOOM)));
    position.set(fly(initialDelay, withTiming(-distance, rise)));
    positionX.set(fly(initialDelay, withTiming(rightInset, rise)));
    const end = (isOver?: boolean) => {
      'worklet';
      if (isOver) {
        scheduleOnRN(finish);
      }
    };
    burst.set(fly(initialDelay + BURST_AFTER * ratio, withTiming(1, BURST, end)));
  }, [isAnimating, topInset, rightInset, initialDelay]);

  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(burst.get(), [0, 0.3, 1], [1, 0, 0]),
    transform: [
      { translateY: position.get() },
      { translateX: positionX.get() },
      {
        scale:
          interpolate(bloom.get(), [0, 0.3, 0.6, 1], [1, 1.6, 1.2, 1.4]) *
          interpolate(burst.get(), [0, 0.3, 1], [1, 1.6, 1.6]),
      },
    ],
  }));
  return (
    <Animated.View pointerEvents="none" style={[styles.heart, motion]}>
      <Icon name="heart" size={HEART_SIZE} color={color} />
    </Animated.View>
  );
};

/** Two hearts that rise from the middle of their parent, the second a little later and aside. */
export const HeartPair = memo(({ onFinish, ...flight }: Props) => {
  const [secondHeartOffset] = useState(() => Math.random() * 40 - 20);
  return (
    <>
      <FlyingHeart
        {...flight}
        color={COLORS.liveGradientStart}
        rightInset={secondHeartOffset}
        initialDelay={100}
      />
      <FlyingHeart {...flight} color={COLORS.liveGradientEnd} onFinish={onFinish} />
    </>
  );
});

const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    marginTop: -HEART_SIZE / 2,
    marginLeft: -HEART_SIZE / 2,
    // Or a browser would paint the page anew for each step of the flight.
    ...Platform.select({ web: { willChange: 'transform, opacity' } }),
  },
});
