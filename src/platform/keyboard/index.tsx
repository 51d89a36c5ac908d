import { forwardRef, useImperativeHandle, useRef } from 'react';
import { type ScrollViewInstance, View } from 'react-native';
import {
  KeyboardAwareScrollView as AwareScrollView,
  type KeyboardAwareScrollViewRef,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import Animated, { type AnimatedScrollViewProps, useAnimatedStyle } from 'react-native-reanimated';
import { SheetScrollView } from '../pan/SheetScrollView';
import type { KeyboardAvoidingViewProps, KeyboardAwareScrollViewProps } from './types';

/**
 * A column that reaches the bottom of the screen, and whose content ends above the keyboard: a chat.
 * keyboard-controller's own measures where it lies, and gets that wrong in a sheet that slides in.
 */
export function KeyboardAvoidingView({
  enabled = true,
  bottomInset = 0,
  children,
  ...view
}: KeyboardAvoidingViewProps) {
  // Negative while the keyboard is up.
  const { height } = useReanimatedKeyboardAnimation();
  const covered = useAnimatedStyle(() => ({
    height: enabled ? Math.max(0, -height.get() - bottomInset) : 0,
  }));
  return (
    <View {...view}>
      {children}
      <Animated.View testID="keyboardSpace" style={covered} />
    </View>
  );
}

const AnimatedScrollView = Animated.createAnimatedComponent(SheetScrollView);
// keyboard-controller's types ask for a `forwardRef`.
const Scroller = forwardRef<Animated.ScrollView, AnimatedScrollViewProps>((props, ref) => (
  <AnimatedScrollView {...props} ref={ref} />
));

/** Its content ends above the keyboard, and scrolls to keep the focused field in sight: a form. */
export function KeyboardAwareScrollView({ ref, ...props }: KeyboardAwareScrollViewProps) {
  const scrollView = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle<ScrollViewInstance | null, ScrollViewInstance | null>(
    ref,
    () => scrollView.current,
    [],
  );
  return (
    <AwareScrollView {...props} ref={scrollView} mode="layout" ScrollViewComponent={Scroller} />
  );
}
