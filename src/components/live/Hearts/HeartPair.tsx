import { memo, useEffect, useMemo, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';
import { Animated, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { createHeartFlight } from './createHeartFlight';

const HEART_SIZE = 24;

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
  rightInset,
  initialDelay,
}: HeartProps) => {
  const position = useAnimatedValue(0);
  const positionX = useAnimatedValue(0);
  const bloom = useAnimatedValue(0);
  const burst = useAnimatedValue(0);
  const finish = useEvent(() => onFinish?.());

  // The keyboard changes `topInset`, which aims a flying heart anew.
  useEffect(() => {
    if (!isAnimating) {
      return;
    }
    const values = { position, positionX, bloom, burst };
    const flight = createHeartFlight({ ...values, topInset, rightInset, initialDelay });
    flight.start(({ finished }) => finished && finish());
    return () => flight.stop();
  }, [isAnimating, topInset, rightInset, initialDelay]);

  const motion = useMemo(
    () => ({
      opacity: burst.interpolate({ inputRange: [0, 0.3, 1], outputRange: [1, 0, 0] }),
      transform: [
        { translateY: position },
        { translateX: positionX },
        {
          scale: Animated.multiply(
            bloom.interpolate({ inputRange: [0, 0.3, 0.6, 1], outputRange: [1, 1.6, 1.2, 1.4] }),
            burst.interpolate({ inputRange: [0, 0.3, 1], outputRange: [1, 1.6, 1.6] }),
          ),
        },
      ],
    }),
    [],
  );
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
