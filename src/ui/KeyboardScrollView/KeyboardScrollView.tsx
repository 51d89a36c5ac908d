import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';
import { useAppReopened } from '@/hooks/core/appState';
import { useKeyboardHeightContext, useLayout } from '@/hooks/core/layout';
import { Animated, useAnimatedValue } from '@/platform/animated';
import { AnimatedScrollView } from '@/platform/animated/lists';
import type { KeyboardAvoidingProps, KeyboardScrollViewProps } from './types';

const OPEN_TIME = 180;
const CLOSE_TIME = 80;
/** Under a tall status bar the keyboard reports less than it covers. */
const TALL_STATUS_BAR = 24;
const MISSING_HEIGHT = 30;
const DISTANCE_TO_INPUT = 24;

/** A page of fields. It ends above the keyboard, and scrolls on once that is open. */
export function KeyboardScrollView({
  style,
  keyboardOffset = 0,
  enableScrollToInput = true,
  contentContainerStyle,
  showsVerticalScrollIndicator,
  testID,
  children,
}: KeyboardScrollViewProps) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const marginBottom = useAnimatedValue(0);
  const { topInset } = useLayout();
  const keyboardHeight = useKeyboardHeightContext();
  const covered =
    keyboardHeight > 0 && topInset > TALL_STATUS_BAR
      ? keyboardHeight + MISSING_HEIGHT
      : keyboardHeight;

  useEffect(() => {
    const isOpen = covered > 0;
    Animated.timing(marginBottom, {
      toValue: covered,
      duration: isOpen ? OPEN_TIME : CLOSE_TIME,
      useNativeDriver: false,
    }).start(() => {
      if (isOpen && enableScrollToInput) {
        scroll.current?.scrollTo({
          y: offset.current + keyboardOffset + DISTANCE_TO_INPUT,
          animated: true,
        });
      }
    });
  }, [covered, enableScrollToInput, keyboardOffset]);
  useAppReopened(Keyboard.dismiss);

  return (
    <AnimatedScrollView
      ref={scroll}
      style={[StyleSheet.flatten(style), { marginBottom }]}
      contentContainerStyle={contentContainerStyle}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      testID={testID}
    >
      {children}
    </AnimatedScrollView>
  );
}

export function KeyboardAvoidingContainer({
  style,
  pointerEvents,
  ...props
}: KeyboardAvoidingProps) {
  return <KeyboardScrollView {...props} style={[style, { pointerEvents }]} />;
}
