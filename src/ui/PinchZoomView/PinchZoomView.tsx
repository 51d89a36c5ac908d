import { type ReactNode, useMemo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';

const RETURN_DURATION = 200;
/** Until it is laid out, the content is taken for a square as wide as the screen. */
const MIDDLE = { x: screenWidth / 2, y: screenWidth / 2 };

/** Spreading the fingers is followed one to one; closing them gives way only a little. */
const getShownScale = (scale: number) => {
  'worklet';
  return scale < 1 ? 0.98 + 0.02 * scale : scale;
};

type Props = {
  /** Once at the start of each pinch. */
  onZoom?: () => void;
  children?: ReactNode;
};

/** Enlarges its content around the fingers for as long as they pinch. */
export function PinchZoomView({ onZoom, children }: Props) {
  const scale = useSharedValue(1);
  const origin = useSharedValue({ x: 0, y: 0 });
  const middle = useSharedValue(MIDDLE);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    middle.set({ x: layout.width / 2, y: layout.height / 2 });
  const reportZoom = useEvent(() => onZoom?.());
  const pinch = useMemo(
    () =>
      Gesture.Pinch()
        .withTestId('pinch')
        .onStart(({ focalX, focalY }) => {
          origin.set({ x: focalX - middle.get().x, y: focalY - middle.get().y });
          scheduleOnRN(reportZoom);
        })
        .onUpdate(event => scale.set(event.scale))
        .onEnd(() => scale.set(withTiming(1, { duration: RETURN_DURATION }))),
    [],
  );
  const zoomed = useAnimatedStyle(() => {
    const { x, y } = origin.get();
    const shown = getShownScale(scale.get());
    return {
      transform: [
        { translateX: x * (1 - shown) },
        { translateY: y * (1 - shown) },
        { scale: shown },
      ],
    };
  });
  return (
    <GestureDetector gesture={pinch} touchAction="pan-y">
      <View collapsable={false} onLayout={measure} style={styles.fill}>
        <Animated.View testID="PinchZoomView" style={[styles.fill, zoomed]}>
          {children}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
