import { useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { IS_TESTING } from '@/config/build';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_CHOICES } from '@/platform/analytics/eventValues';
import { layoutAnimation, swipeableFadeOut } from '@/ui/SwipeRow/fades';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';

/** How a line leaves its list: what is done before its row fades, and what afterwards. */
export type Exit = readonly [start: (onRefused: () => void) => void, onAnimationEnd: () => void];

const { SWIPE, TAP } = ACTION_CHOICES.INTERACTION;

/** The state of a row that can be swiped off its list. */
export const useClosetRow = () => {
  const swipeable = useRef<SwipeRowHandle>(null);
  const interaction = useRef<string>(SWIPE);
  const opacity = useSharedValue(1);
  const [phase, setPhase] = useState<'idle' | 'fading' | 'faded'>('idle');
  const pending = useRef<() => void>(undefined);

  const comeBack = useEvent(() => {
    pending.current = undefined;
    interaction.current = SWIPE;
    opacity.set(1);
    swipeable.current?.close();
    setPhase('idle');
  });
  const finish = useEvent(() => {
    const onAnimationEnd = pending.current;
    pending.current = undefined;
    if (onAnimationEnd) {
      layoutAnimation();
      onAnimationEnd();
      setPhase('faded');
    }
  });
  // A row that outlives its fade is still on the list, and must not stay invisible.
  useEffect(() => {
    if (phase === 'faded') {
      comeBack();
    }
  }, [phase]);
  useUnmountEffect(() => pending.current?.());

  /** A refusal that comes before the fade has ended keeps the row. */
  const leave = ([start, onAnimationEnd]: Exit) => {
    if (!pending.current) {
      pending.current = onAnimationEnd;
      setPhase('fading');
      start(comeBack);
      swipeableFadeOut(opacity, finish);
    }
  };
  return { swipeable, interaction, opacity, enabled: phase === 'idle', leave };
};

type Row = ReturnType<typeof useClosetRow>;

/** The remove button swipes the row. Automated tests of the UI remove at once instead. */
export const useRemovePress = (
  { swipeable, interaction, enabled }: Row,
  removeAtOnce: () => void,
) =>
  useDebounceCallback(() => {
    if (IS_TESTING) {
      removeAtOnce();
    } else if (enabled) {
      interaction.current = TAP;
      swipeable.current?.openRight();
    }
  });
