import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { swallowNextClick } from '@/platform/swallowClick';
import { Deferred } from '@/ui/Deferred/Deferred';
import { HiddenButton } from '@/ui/HiddenButton/HiddenButton';
import { type SwipeAction, SwipePanel } from './SwipePanel';

export type { SwipeAction };

export type SwipeRowHandle = {
  openLeft(): void;
  openRight(): void;
  /** `onClosing` is called after the callbacks of earlier commands. */
  close(onClosing?: () => void): void;
};

type Side = 'left' | 'right';

type Props = {
  ref?: Ref<SwipeRowHandle>;
  /** Uncovered by a drag to the right. */
  left?: SwipeAction;
  /** Uncovered by a drag to the left. */
  right?: SwipeAction;
  /** When false, the row can't be dragged. Its handle still opens and closes it. */
  enabled?: boolean;
  /** Styles the panels and the content together. May be animated. */
  style?: ComponentProps<typeof Animated.View>['style'];
  /** Names the gesture too, for Gesture Handler's test helpers. */
  testID?: string;
  /** The content of the row. It needs a background, or the panels would show through. */
  children: ReactNode;
};

/** Points of movement that decide between a swipe and a scroll. */
const SLOP = 12;
/** A released row opens if its speed would take it far enough within this many seconds. */
const FLIGHT = 0.08;
const SLIDE = { duration: 220, easing: Easing.out(Easing.cubic) };

/** A row that is dragged aside to uncover an action. It opens past half of the panel's width. */
export function SwipeRow({ ref, left, right, enabled = true, style, testID, children }: Props) {
  const [rowWidth, setRowWidth] = useState(screenWidth);
  const leftWidth = left ? (left.width ?? rowWidth) : 0;
  const rightWidth = right ? (right.width ?? rowWidth) : 0;
  const dragX = useSharedValue(0);
  const dragStart = useSharedValue(0);
  /** Where the row rests or is heading. */
  const heading = useSharedValue<Side | undefined>(undefined);
  const [isOpen, setIsOpen] = useState(false);

  const actions = { left, right };
  const onTurn = useEvent((side: Side | undefined) => {
    setIsOpen(side !== undefined);
    if (side) {
      actions[side]?.onWillOpen?.();
    }
  });
  const onArrive = useEvent((side: Side) => actions[side]?.onOpen?.());
  const arrived = useSharedValue<Side | undefined>(undefined);

  const { slide, pan } = useMemo(() => {
    const slide = (wanted: Side | undefined) => {
      'worklet';
      const to = wanted === 'left' ? leftWidth : wanted === 'right' ? -rightWidth : 0;
      const side = to === 0 ? undefined : wanted;
      if (heading.get() !== side) {
        heading.set(side);
        arrived.set(undefined);
        scheduleOnRN(onTurn, side);
      }
      dragX.set(
        withTiming(to, SLIDE, isFinished => {
          if (isFinished && side && arrived.get() !== side) {
            arrived.set(side);
            scheduleOnRN(onArrive, side);
          }
        }),
      );
    };
    const pan = Gesture.Pan()
      .withTestId(testID ?? 'SwipeRow')
      .enabled(enabled)
      .activeOffsetX([-SLOP, SLOP])
      .failOffsetY([-SLOP, SLOP])
      .onStart(() => {
        dragStart.set(dragX.get());
      })
      .onUpdate(({ translationX }) => {
        dragX.set(clamp(dragStart.get() + translationX, -rightWidth, leftWidth));
      })
      .onEnd(({ translationX, velocityX }, isReleased) => {
        if (!isReleased) {
          slide(heading.get());
          return;
        }
        scheduleOnRN(swallowNextClick);
        const at = dragStart.get() + translationX;
        const aim = at + velocityX * FLIGHT;
        // A flick back closes the row, and never opens the other side.
        if (at > 0) {
          slide(aim > leftWidth / 2 ? 'left' : undefined);
        } else {
          slide(aim < -rightWidth / 2 ? 'right' : undefined);
        }
      });
    return { slide, pan };
  }, [
    leftWidth,
    rightWidth,
    enabled,
    testID,
    dragX,
    dragStart,
    heading,
    arrived,
    onTurn,
    onArrive,
  ]);

  const command = useEvent((side?: Side, onTurned?: () => void) =>
    scheduleOnUI(() => {
      'worklet';
      slide(side);
      if (onTurned) {
        scheduleOnRN(onTurned);
      }
    }),
  );
  useImperativeHandle(
    ref,
    () => ({
      openLeft: () => command('left'),
      openRight: () => command('right'),
      close: onClosing => command(undefined, onClosing),
    }),
    [command],
  );

  const offer = (side: Side) => {
    const action = actions[side];
    return (
      enabled &&
      action && (
        <HiddenButton
          label={action.label}
          onPress={action.onPress ?? (() => command(side))}
          style={styles[side]}
        />
      )
    );
  };
  const content = useAnimatedStyle(() => ({ transform: [{ translateX: dragX.get() }] }));
  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <Animated.View
        testID={testID}
        style={[styles.row, style]}
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setRowWidth(layout.width)}
      >
        <Deferred>
          {left && <SwipePanel action={left} sign={1} width={leftWidth} dragX={dragX} />}
          {right && <SwipePanel action={right} sign={-1} width={rightWidth} dragX={dragX} />}
        </Deferred>
        <Animated.View style={content}>
          {children}
          {isOpen && enabled && (
            <Pressable
              aria-hidden
              tabIndex={-1}
              style={StyleSheet.absoluteFill}
              onPress={() => command()}
            />
          )}
        </Animated.View>
        <Deferred>
          {offer('left')}
          {offer('right')}
        </Deferred>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', overflow: 'hidden' },
  left: { left: 8, top: 8 },
  right: { right: 8, top: 8 },
});
