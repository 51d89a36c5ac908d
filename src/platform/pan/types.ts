import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewInstance, ViewProps, ViewStyle } from 'react-native';

// `Value` is a number that moves: Reanimated's shared value on phones, an `Animated.Value` in a browser.

export type Range = readonly [number, number];

/** A value as it is, or mapped from one range to another and held at that range's ends. */
export type Track<Value> = { value: Value; map?: { from: Range; to: Range } };

export type MotionViewProps<Value> = ViewProps & {
  ref?: Ref<ViewInstance>;
  opacity?: Track<Value>;
  translateX?: Track<Value>;
  translateY?: Track<Value>;
  /** Degrees. */
  rotate?: Required<Track<Value>>;
};

type Spring = { stiffness: number; damping: number; velocity: number };

/** `onEnd` is also called when another motion cuts this one short. */
export type Motion<Value> = {
  useMotionValue(initial: number): Value;
  jumpTo(value: Value, to: number): void;
  /** Starts fast and slows down. */
  slideTo(value: Value, to: number, duration: number, onEnd?: () => void): void;
  springTo(value: Value, to: number, spring: Spring, onEnd?: () => void): void;
};

/** Where a drag stood when the finger left: points, and points a second. */
export type PanEnd = { translation: number; velocity: number };

type DragProps<Value> = {
  enabled: boolean;
  /** Points in the drag's direction after which it counts. */
  minDistance: number;
  /** Points in another direction that end the attempt before it counts: the finger means to scroll. */
  maxCrossDistance: number;
  /** Follows the finger while it drags. */
  translation: Value;
  /** Must keep its identity, as `onStart` must: a new one sets the gesture up anew. */
  onEnd: (end: PanEnd) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export type PanProps<Value> = DragProps<Value> & { onStart: () => void };

export type PullProps<Value> = DragProps<Value> & {
  /** Points below the area's top edge within which a pull may start. Phones only. */
  reach: number;
};
