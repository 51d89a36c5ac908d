import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { JUMP_FORWARD } from '@/state/posts/videoAnimation2';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

const SIZE = 58;

/** Shown over a video while it jumps: a triangle that runs towards where the viewer goes. */
export function JumpAnimation({ direction }: { direction: string }) {
  const run = useAnimatedValue(0);
  useEffect(() => {
    const loop = Animated.loop(timing(run, { toValue: 1, duration: 600 }));
    loop.start();
    return () => loop.stop();
  }, [run]);
  const translateX = run.interpolate({ inputRange: [0, 1], outputRange: [-8, 8] });
  const opacity = run.interpolate({ inputRange: [0, 0.3, 0.7, 1], outputRange: [0, 1, 1, 0] });
  return (
    <View pointerEvents="none" style={styles.layer}>
      <View style={[styles.box, direction !== JUMP_FORWARD && styles.backward]}>
        <Animated.View style={{ opacity, transform: [{ translateX }] }}>
          <Icon name="play" size={SIZE / 2} color={COLORS.white} />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  backward: { transform: [{ rotate: '180deg' }] },
});
