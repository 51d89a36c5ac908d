import { useMemo } from 'react';
import { PanResponder, View } from 'react-native';
import type { MotionValue } from './motion.web';
import type { PullProps } from './types';

/** Whether something under the finger wants the drag: a scrolled list, or a gesture of its own. */
const isClaimed = (element: unknown): boolean =>
  element instanceof Element &&
  (element.scrollTop > 0 ||
    getComputedStyle(element).touchAction === 'none' ||
    isClaimed(element.parentElement));

/**
 * An area that a finger or the mouse can pull down, from anywhere. PanResponder listens to touch
 * events, which go on over a list; pointer events end as soon as the browser might scroll.
 */
export function PullArea({
  enabled,
  minDistance,
  maxCrossDistance,
  translation,
  onEnd,
  style,
  children,
}: PullProps<MotionValue>) {
  const { panHandlers } = useMemo(() => {
    let hasFailed = false;
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ target, nativeEvent }) => {
        hasFailed = nativeEvent.touches.length > 1 || isClaimed(target);
        return false;
      },
      onMoveShouldSetPanResponder: (_, { dx, dy }) => {
        hasFailed ||= Math.abs(dx) > Math.max(maxCrossDistance, dy) || dy < -maxCrossDistance;
        return enabled && !hasFailed && dy > minDistance;
      },
      onPanResponderMove: (_, { dy }) => translation.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => onEnd({ translation: dy, velocity: 1000 * vy }),
      onPanResponderTerminate: () => onEnd({ translation: 0, velocity: 0 }),
    });
  }, [enabled, minDistance, maxCrossDistance, translation, onEnd]);
  return (
    <View {...panHandlers} style={style}>
      {children}
    </View>
  );
}
