import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, type ViewInstance } from 'react-native';
import { Animated } from '@/platform/animated';

export const ACTIVE_OPACITY = 1;

type Props = {
  index: number;
  scrollX: Animated.Value;
  width: number;
  offset: number;
  inactiveOpacity: number;
  isCurrent: boolean;
  children: ReactNode;
};

/** Follows the list's scroll position by itself: it does not re-render while that moves. */
export function CarouselSlide({
  index,
  scrollX,
  width,
  offset,
  inactiveOpacity,
  isCurrent,
  children,
}: Props) {
  const [style] = useState(() => {
    const inputRange = [(index - 1) * width, index * width, (index + 1) * width];
    const follow = (outputRange: number[]) => scrollX.interpolate({ inputRange, outputRange });
    return {
      width,
      paddingHorizontal: 2 * offset,
      transform: [{ translateX: follow([-4 * offset, 0, 4 * offset]) }],
      ...(inactiveOpacity !== ACTIVE_OPACITY && {
        opacity: follow([inactiveOpacity, ACTIVE_OPACITY, inactiveOpacity]),
      }),
    };
  });

  // Nobody should land in the fields of a step that can't be seen.
  const isOutOfReach = inactiveOpacity === 0 && !isCurrent;
  const slide = useRef<ViewInstance>(null);
  useEffect(() => {
    if (Platform.OS === 'web' && slide.current) {
      (slide.current as unknown as HTMLElement).inert = isOutOfReach;
    }
  }, [isOutOfReach]);
  return (
    <Animated.View ref={slide} aria-hidden={isOutOfReach} style={style}>
      {children}
    </Animated.View>
  );
}
