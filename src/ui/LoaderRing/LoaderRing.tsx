import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';

type Props = { isLoading: boolean };

const Ring = ({ size }: { size: number }) => {
  const turn = useAnimatedValue(0);
  useEffect(() => {
    const loop = Animated.loop(timing(turn, { toValue: 1, duration: 900, easing: Easing.linear }));
    loop.start();
    return () => loop.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View
      role="progressbar"
      accessibilityLabel={t('loading')}
      style={[
        styles.ring,
        { width: size, height: size, borderRadius: size / 2, transform: [{ rotate }] },
      ]}
    />
  );
};

export function LoaderRing({ isLoading, size = 20 }: Props & { size?: number }) {
  return isLoading ? <Ring size={size} /> : null;
}

export function AbsoluteLoaderRing({ isLoading }: Props) {
  return isLoading ? (
    <View pointerEvents="none" style={styles.layer}>
      <Ring size={20} />
    </View>
  ) : null;
}

/** Fades in the first time that it shows. */
export const AnimatedLoaderRing = memo(({ isLoading }: Props) => {
  const opacity = useAnimatedValue(0);
  useEffect(() => {
    if (isLoading) {
      timing(opacity, { toValue: 1, duration: 500 }).start();
    }
  }, [isLoading, opacity]);
  return isLoading ? (
    <Animated.View pointerEvents="none" style={[styles.layer, { opacity }]}>
      <Ring size={20} />
    </Animated.View>
  ) : null;
});

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { borderWidth: 2, borderColor: COLORS.lowOpacityWhite, borderTopColor: COLORS.white },
});
