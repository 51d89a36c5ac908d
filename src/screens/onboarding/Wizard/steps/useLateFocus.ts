import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { MODAL_ANIMATION_DURATION } from '@/config/layout';

/** Focuses a field once the screen has slid in: a keyboard that rises meanwhile makes it stutter. */
export function useLateFocus() {
  const input = useRef<TextInputInstance>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = () => clearTimeout(timer.current);
  useEffect(() => {
    timer.current = setTimeout(() => input.current?.focus(), MODAL_ANIMATION_DURATION);
    return () => clearTimeout(timer.current);
  }, []);
  return { input, cancel };
}
