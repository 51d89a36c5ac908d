import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';
import type { ScrollPhases } from './types';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Milliseconds without a scroll event after which the list is at rest. */
const REST = 150;
/** A scroll that follows an input within this time is the customer's, not the app's. */
const INPUT_REACH = 500;

let lastInput = Number.NEGATIVE_INFINITY;
const noteInput = (event: Event) => {
  const { type, target } = event;
  const isTyping =
    type === 'keydown' && target instanceof Element && target.matches('input, textarea');
  const isHovering = event instanceof PointerEvent && event.buttons === 0;
  if (!isHovering && !isTyping) {
    lastInput = performance.now();
  }
};
for (const type of ['wheel', 'touchmove', 'pointermove', 'keydown']) {
  window.addEventListener(type, noteInput, { capture: true, passive: true });
}

/** Browsers report only scroll positions. This works out when a drag begins and ends. */
export const useScrollPhases = (handlers: ScrollPhases): ScrollPhases => {
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resting.current), []);

  const end = useEvent((event: ScrollEvent) => {
    resting.current = undefined;
    handlers.onScrollEndDrag?.(event);
    handlers.onMomentumScrollBegin?.(event);
    handlers.onMomentumScrollEnd?.(event);
  });
  const onScroll = (event: ScrollEvent) => {
    const isMoving = resting.current !== undefined;
    const begins = !isMoving && performance.now() - lastInput < INPUT_REACH;
    if (begins) {
      handlers.onScrollBeginDrag?.(event);
    }
    handlers.onScroll?.(event);
    if (begins || isMoving) {
      clearTimeout(resting.current);
      resting.current = setTimeout(end, REST, event);
    }
  };
  return { onScroll };
};
