import { type ReactNode, useRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useEvent } from '@/hooks/core/useEvent';

/** Milliseconds. */
const DOUBLE_TAP_INTERVAL = 300;
const LONG_PRESS_DURATION = 500;

type Props = {
  /** Called once it is clear that no second tap follows. */
  onPress: () => void;
  onDoublePress: () => void;
  onLongPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A Pressable, since Gesture Handler's taps would also fire for the links and buttons inside. Screen
 * readers pass over it to reach those, and find its actions on the author's name.
 */
export function CommentGestures({ onPress, onDoublePress, ...pressable }: Props) {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopWaiting = () => {
    clearTimeout(waiting.current);
    waiting.current = undefined;
  };
  useUnmountEffect(stopWaiting);
  const pressOnce = useEvent(() => {
    stopWaiting();
    onPress();
  });
  const tap = () => {
    if (waiting.current === undefined) {
      waiting.current = setTimeout(pressOnce, DOUBLE_TAP_INTERVAL);
    } else {
      stopWaiting();
      onDoublePress();
    }
  };
  return (
    <Pressable
      {...pressable}
      accessible={false}
      tabIndex={-1}
      delayLongPress={LONG_PRESS_DURATION}
      onPress={tap}
    />
  );
}
