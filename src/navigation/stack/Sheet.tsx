import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { PanResponder, Pressable, StyleSheet } from 'react-native';
import { screenHeight } from '@/config/screen';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { useDialogFocus } from '@/platform/dialogFocus';
import { COLORS } from '@/theme/colors';
import {
  GESTURE_DISABLED_MODALS,
  gestureResponseDistance,
  getRadius,
  getTopOffset,
} from '../sheetGeometry';

/** Callers wait 350 ms before they open what comes next. */
const DURATION = 300;
/** Points and points a millisecond: a swipe that goes as far, or ends as fast, closes the sheet. */
const FAR = 120;
const FAST = 0.6;

/** Whether what lies under the finger has been scrolled: then it wants the swipe for itself. */
const isScrolled = (element: Element | null): boolean =>
  !!element && (element.scrollTop > 0 || isScrolled(element.parentElement));

type Props = {
  name: string;
  /** Turns false once the sheet's route is gone. */
  isOpen: boolean;
  onClose: () => void;
  /** The sheet is out of sight. */
  onClosed: () => void;
  children: ReactNode;
};

/** A modal as it lies over the app: it slides in, and out by a swipe or a press above it. */
export function Sheet({ name, isOpen, onClose, onClosed, children }: Props) {
  const dialog = useDialogFocus(isOpen);
  const distance = useAnimatedValue(screenHeight);
  const latest = useRef({ isOpen, onClose, onClosed });
  latest.current = { isOpen, onClose, onClosed };

  const slide = useMemo(
    () => (toValue: number) =>
      timing(distance, { toValue, duration: DURATION, easing: Easing.out(Easing.cubic) }),
    [distance],
  );
  useEffect(() => {
    slide(isOpen ? 0 : screenHeight).start(() => {
      if (!latest.current.isOpen) {
        latest.current.onClosed();
      }
    });
  }, [isOpen, slide]);

  const top = getTopOffset(name);
  const swipe = useMemo(() => {
    const back = () => slide(0).start();
    let isTaken = false;
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ target }) => {
        isTaken = isScrolled(target as unknown as Element);
        return false;
      },
      onMoveShouldSetPanResponder: (_, { dx, dy, y0 }) =>
        latest.current.isOpen &&
        !isTaken &&
        !GESTURE_DISABLED_MODALS.has(name) &&
        dy > 12 &&
        dy > 2 * Math.abs(dx) &&
        y0 - top < gestureResponseDistance.vertical,
      onPanResponderMove: (_, { dy }) => distance.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) =>
        dy > FAR || vy > FAST ? latest.current.onClose() : back(),
      onPanResponderTerminate: back,
    });
  }, [distance, name, slide, top]);

  const dim = distance.interpolate({ inputRange: [0, screenHeight], outputRange: [1, 0] });
  const borderRadius = getRadius(name);
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: dim }]}>
        {/* The Escape key and the back button do the same for those who see no backdrop. */}
        <Pressable
          aria-hidden
          focusable={false}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
          testID="SheetBackdrop"
        />
      </Animated.View>
      <Animated.View
        ref={dialog}
        role="dialog"
        aria-modal
        {...swipe.panHandlers}
        style={[
          styles.sheet,
          { top, borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius },
          { transform: [{ translateY: distance }] },
        ]}
      >
        {children}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: COLORS.disabledInputText },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
});
