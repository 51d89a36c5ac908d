import { useEffect, useMemo, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  clamp,
  Easing,
  ReduceMotion,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useEvent } from '@/hooks/core/useEvent';
import {
  getLineRange,
  getTravel,
  MILLISECONDS_IN_SECOND,
  moveHandle,
  type Offsets,
  type Selection,
  toSelection,
} from './geometry';

export type TrimmerProps = {
  /** Milliseconds. */
  videoLength: number;
  /** Moves the preview to a second of the clip. */
  seek: (seconds: number) => void;
  onDragStart: () => void;
  onDragEnd: () => void;
  onChange: (selection: Selection) => void;
};

const AT_REST: Offsets = { left: 0, right: 0 };
/** A finger that moves less than this only taps. */
const TAP_SLOP = 2;
const FOR_EVER = -1;

/** The handles' and the scrubber's places, worked out on the UI thread, and the drags that move them. */
export const useTrimmerMotion = ({ videoLength, ...props }: TrimmerProps) => {
  const offsets = useSharedValue(AT_REST);
  const dragged = useSharedValue<keyof Offsets | 'line' | undefined>(undefined);
  const dragStart = useSharedValue(AT_REST);
  /** Where the last drag left the scrubber's line. The next drag goes on from there. */
  const heldLine = useSharedValue(0);
  /** From 0 to 1 while the preview plays the selection once. */
  const pass = useSharedValue(0);
  const [settled, setSettled] = useState(() => toSelection(AT_REST));

  const onDragStart = useEvent(props.onDragStart);
  const onDragEnd = useEvent(props.onDragEnd);
  const rewind = useEvent(({ start }: Selection) =>
    props.seek((start * videoLength) / MILLISECONDS_IN_SECOND),
  );
  const report = useEvent((selection: Selection) => {
    rewind(selection);
    props.onChange(selection);
  });

  const { play, nudge, ...gestures } = useMemo(() => {
    const travel = getTravel(videoLength);

    const play = () => {
      'worklet';
      const selection = toSelection(offsets.get());
      const duration = (selection.end - selection.start) * videoLength;
      // The line tells the time: it must run also for who has turned motion off.
      const reduceMotion = ReduceMotion.Never;
      const once = withTiming(1, { duration, easing: Easing.linear, reduceMotion }, isFinished => {
        if (isFinished) {
          scheduleOnRN(rewind, selection);
        }
      });
      pass.set(0);
      pass.set(withRepeat(once, FOR_EVER, false, undefined, reduceMotion));
    };

    const move = (side: keyof Offsets, from: Offsets, dx: number) => {
      'worklet';
      offsets.set(moveHandle(side, from, dx, travel));
      heldLine.set(0);
      scheduleOnRN(report, toSelection(offsets.get()));
    };

    const makeDrag = (part: keyof Offsets | 'line') =>
      Gesture.Pan()
        .withTestId(`trimmer-${part}`)
        .activeOffsetX([-TAP_SLOP, TAP_SLOP])
        .onStart(() => {
          'worklet';
          cancelAnimation(pass);
          dragged.set(part);
          dragStart.set(offsets.get());
          scheduleOnRN(onDragStart);
        })
        .onEnd(() => {
          'worklet';
          dragged.set(undefined);
          scheduleOnRN(report, toSelection(offsets.get()));
          scheduleOnRN(setSettled, toSelection(offsets.get()));
          scheduleOnRN(onDragEnd);
          play();
        });

    const dragHandle = (side: keyof Offsets) =>
      makeDrag(side).onUpdate(({ translationX }) => {
        'worklet';
        // With both handles held, the other one counts where it is now.
        move(side, { ...offsets.get(), [side]: dragStart.get()[side] }, translationX);
      });

    return {
      play,
      nudge: (side: keyof Offsets, dx: number) => {
        'worklet';
        move(side, offsets.get(), dx);
        scheduleOnRN(setSettled, toSelection(offsets.get()));
        play();
      },
      left: dragHandle('left'),
      right: dragHandle('right'),
      line: makeDrag('line').onChange(({ changeX }) => {
        'worklet';
        const { first, last } = getLineRange(offsets.get());
        heldLine.set(clamp(Math.max(first, heldLine.get()) + changeX, first, last));
      }),
    };
  }, [videoLength]);

  useEffect(() => {
    scheduleOnUI(play);
    return () => cancelAnimation(pass);
  }, [play]);

  const line = useDerivedValue(() => {
    const { first, last } = getLineRange(offsets.get());
    switch (dragged.get()) {
      case 'left':
        return first;
      case 'right':
        return last;
      case 'line':
        return clamp(heldLine.get(), first, last);
      default:
        return first + pass.get() * (last - first);
    }
  });

  return {
    offsets,
    line,
    gestures,
    /** The selection when the handles last came to rest, for a screen reader. */
    settled,
    /** Moves a handle without a drag, for a screen reader. */
    nudge: (side: keyof Offsets, dx: number) => scheduleOnUI(nudge, side, dx),
  };
};
