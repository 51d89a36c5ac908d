import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { swallowNextClick } from '../swallowClick';
import type { MotionValue } from './motion.web';
import type { PanEnd, PanProps } from './types';

export type { PanEnd } from './types';

/** How a drag ends that the browser or the app takes away from the finger. */
const AT_REST: PanEnd = { translation: 0, velocity: 0 };

type Sample = { at: number; time: number };

/** Speed over the last moments only: a finger that rests before it leaves throws nothing. */
const getVelocity = (samples: readonly Sample[], now: number) => {
  const recent = samples.filter(({ time }) => now - time < 80);
  const first = recent[0];
  const last = recent.at(-1);
  return first && last && last.time > first.time
    ? (1000 * (last.at - first.at)) / (last.time - first.time)
    : 0;
};

/** An area that can be dragged sideways, by touch or with a mouse. */
export function PanArea({
  enabled,
  minDistance,
  maxCrossDistance,
  translation,
  onStart,
  onEnd,
  style,
  children,
}: PanProps<MotionValue>) {
  const area = useRef<ViewInstance>(null);

  useEffect(() => {
    if (!enabled) {
      return;
    }
    const element = area.current as unknown as HTMLElement;
    element.style.touchAction = 'pan-y';
    const controller = new AbortController();
    const { signal } = controller;
    let drag:
      | { id: number; x: number; y: number; isActive: boolean; samples: Sample[] }
      | undefined;

    const end = (event: PointerEvent) => {
      if (event.pointerId !== drag?.id) {
        return;
      }
      const { isActive, samples } = drag;
      drag = undefined;
      if (isActive && event.type === 'pointercancel') {
        onEnd(AT_REST);
      } else if (isActive) {
        swallowNextClick();
        onEnd({
          translation: samples.at(-1)?.at ?? 0,
          velocity: getVelocity(samples, event.timeStamp),
        });
      }
    };
    const move = (event: PointerEvent) => {
      if (event.pointerId !== drag?.id) {
        return;
      }
      const along = event.clientX - drag.x;
      const across = event.clientY - drag.y;
      if (!drag.isActive) {
        if (Math.abs(across) > maxCrossDistance) {
          drag = undefined;
          return;
        }
        if (Math.abs(along) < minDistance) {
          return;
        }
        drag.isActive = true;
        element.setPointerCapture(event.pointerId);
        onStart();
      }
      drag.samples.push({ at: along, time: event.timeStamp });
      translation.setValue(along);
    };
    const start = (event: PointerEvent) => {
      if (event.isPrimary && event.button === 0) {
        drag = {
          id: event.pointerId,
          x: event.clientX,
          y: event.clientY,
          isActive: false,
          samples: [],
        };
      }
    };
    element.addEventListener('pointerdown', start, { signal });
    element.addEventListener('pointermove', move, { signal });
    element.addEventListener('pointerup', end, { signal });
    element.addEventListener('pointercancel', end, { signal });
    // Pictures would start a drag of their own under the mouse.
    element.addEventListener('dragstart', event => event.preventDefault(), { signal });
    return () => {
      controller.abort();
      if (drag?.isActive) {
        onEnd(AT_REST);
      }
    };
  }, [enabled, minDistance, maxCrossDistance, translation, onStart, onEnd]);

  return (
    <View ref={area} style={style}>
      {children}
    </View>
  );
}
