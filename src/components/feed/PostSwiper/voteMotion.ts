import { useMemo } from 'react';
import { screenWidth } from '@/config/screen';
import type { Animated } from '@/platform/animated';
import { maxSwipeVelocity } from '@/state/feed/constants';

export const minSwipePoint = screenWidth / 3;
export const swipeMinDist = 20;
export const swipeFailOffset = 20;

/** Which way a released card votes: by where it stands, not by where the finger was heading. */
export const getVoteOfRelease = (translation: number, velocity: number) => {
  const isVote =
    translation !== 0 &&
    (Math.abs(velocity) > maxSwipeVelocity || Math.abs(translation) > minSwipePoint);
  return isVote ? (translation < 0 ? 'left' : 'right') : undefined;
};

const rise = (translation: Animated.Value, side: 1 | -1, from: number, to: number) =>
  translation.interpolate({
    inputRange: side === 1 ? [from, to] : [-to, -from],
    outputRange: side === 1 ? [0, 1] : [1, 0],
    extrapolate: 'clamp',
  });

/** Behind and over the card, each side's colours rise as the card moves towards it. */
export const useTranslateXAnimations = (translation: Animated.Value) =>
  useMemo(() => {
    const getSide = (side: 1 | -1) => ({
      backgroundStart: rise(translation, side, 0, screenWidth / 6),
      backgroundEnd: rise(translation, side, screenWidth / 6, minSwipePoint),
      overlay: rise(translation, side, 0, screenWidth),
      text: rise(translation, side, screenWidth / 4, screenWidth / 2),
    });
    const up = getSide(1);
    const down = getSide(-1);
    return {
      leftColorBackgroundStart: up.backgroundStart,
      leftColorBackgroundEnd: up.backgroundEnd,
      rightColorBackgroundStart: down.backgroundStart,
      rightColorBackgroundEnd: down.backgroundEnd,
      leftOverlayImageOpacity: up.overlay,
      rightOverlayImageOpacity: down.overlay,
      rightTextOpacity: up.text,
      leftTextOpacity: down.text,
    };
  }, [translation]);

const between = <Output extends number | string>(value: Animated.Value, outputRange: Output[]) =>
  value.interpolate<Output>({ inputRange: [0, 1], outputRange: outputRange as string[] });

/** The thumb rises and turns while it fades in; the one that votes down is the same, upside down. */
export const useIconAnimation = (up: Animated.Value, down: Animated.Value) =>
  useMemo(
    () => ({
      iconTranslateUp: between(up, [0, -60]),
      iconTranslateDown: between(down, [0, -60]),
      iconRotationUp: between(up, ['15deg', '-15deg']),
      iconRotationDown: between(down, ['165deg', '195deg']),
    }),
    [up, down],
  );
