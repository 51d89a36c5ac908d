import { createContext, useMemo } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector, type LegacyPanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import type { MotionValue } from './motion';
import type { PullProps } from './types';

/** The pull of the sheet around the caller. */
export const PullContext = createContext<LegacyPanGesture | null>(null);

/** An area that one finger can pull down. Sideways drags and pinches are left to what it holds. */
export function PullArea({
  enabled,
  reach,
  minDistance,
  maxCrossDistance,
  translation,
  onEnd,
  style,
  children,
}: PullProps<MotionValue>) {
  const pull = useMemo(
    () =>
      Gesture.Pan()
        .withTestId('pull')
        .enabled(enabled)
        .maxPointers(1)
        .hitSlop({ top: 0, height: reach })
        .activeOffsetY(minDistance)
        .failOffsetY(-maxCrossDistance)
        .failOffsetX([-maxCrossDistance, maxCrossDistance])
        .onUpdate(({ translationY }) => translation.set(Math.max(0, translationY)))
        .onEnd(({ translationY, velocityY }, isReleased) =>
          // A pull that the system took away, for a call perhaps, counts as none.
          scheduleOnRN(onEnd, {
            translation: isReleased ? translationY : 0,
            velocity: isReleased ? velocityY : 0,
          }),
        ),
    [enabled, reach, minDistance, maxCrossDistance, translation, onEnd],
  );
  return (
    <PullContext value={pull}>
      <GestureDetector gesture={pull}>
        <View style={style}>{children}</View>
      </GestureDetector>
    </PullContext>
  );
}
