import { type RefObject, useEffect, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { IS_TESTING } from '@/config/build';
import { ACTIONS, LABEL_TYPE } from '@/hooks/closet/constants';
import { useTrackCartAction, useTrackListSwitched } from '@/hooks/closet/useTrackCartAction';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_CHOICES } from '@/platform/analytics/eventValues';
import { type LeavingSlice, moveToCart, moveToWish } from '@/state/closet/requests';
import { layoutAnimation, swipeableFadeOut } from '@/ui/SwipeRow/fades';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';

/** How a line leaves its list: what is done before its row fades, and what afterwards. */
type Exit = readonly [start: (onRefused: () => void) => void, onAnimationEnd: () => void];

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

const useExit = ({ creators }: LeavingSlice, productId: string, track: () => void) => {
  const dispatch = useDispatch();
  const data = { productId };
  const start = (onError?: () => void) => {
    track();
    dispatch(creators.fetch({ data, onError }));
  };
  return [start, () => dispatch(creators.animationEnded({ data }))] as const satisfies Exit;
};

export const useMoveToWish = (productId: string) => {
  const track = useTrackListSwitched(productId);
  return useExit(moveToWish, productId, () => track({ switchedTo: LABEL_TYPE.WISH }));
};

/** Moves the size whatever its stock and its limit: the row has checked them. */
export const useMoveToCart = (productId: string) => {
  const track = useTrackListSwitched(productId);
  return useExit(moveToCart, productId, () => track({ switchedTo: LABEL_TYPE.CART }));
};

/** @param slice `removeFromCart` or `removeFromWish` */
export const useRemove = (
  slice: LeavingSlice,
  productId: string,
  interaction: RefObject<string>,
) => {
  const track = useTrackCartAction({ productId, interaction });
  return useExit(slice, productId, () => track(ACTIONS.UNREQUEST));
};
