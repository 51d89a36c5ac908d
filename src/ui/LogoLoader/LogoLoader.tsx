import { useEffect } from 'react';
import { t } from '@/i18n/t';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { MARK } from '@/ui/Logo/shapes';

type Props = { size?: number; color?: string };

/** The app's loader: its mark, turning for as long as it is drawn. */
export function LogoLoader({ size = 84, color = COLORS.light }: Props) {
  const turn = useAnimatedValue(0);
  useEffect(() => {
    const round = { toValue: 1, duration: 1400, easing: inTwoSwings, isInteraction: false };
    const turning = Animated.loop(timing(turn, round));
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  const scale = turn.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.86, 1] });
  return (
    <Animated.View
      role="progressbar"
      accessibilityLabel={t('loading')}
      style={{ width: size, height: size, transform: [{ rotate }, { scale }] }}
    >
      <Shape path={MARK} canvas={[-16, -16, 132, 132]} width={size} height={size} fill={color} />
    </Animated.View>
  );
}

const swing = Easing.bezier(0.6, 0, 0.3, 1);
const inTwoSwings = (time: number) =>
  time < 0.5 ? swing(2 * time) / 2 : (1 + swing(2 * time - 1)) / 2;
