import { useMemo } from 'react';
import { Platform } from 'react-native';
import { screenWidth } from '@/config/screen';
import type { MotionValue } from '@/platform/pan/motion';
import type { Range } from '@/platform/pan/types';
import { maxSwipeVelocity } from '@/state/feed/constants';

const minSwipePoint = screenWidth / 3;
/**
 * Android gives a finger to the deck once it has moved by 8 points up or down. A thumb swipes in an
 * arc, so the card must take it earlier there.
 */
export const swipeMinDist = Platform.OS === 'android' ? 10 : 20;
export const swipeFailOffset = 20;

/** Which way a released card votes: by where it stands, not by where the finger was heading. */
export const getVoteOfRelease = (translation: number, velocity: number) => {
  const isVote =
    translation !== 0 &&
    (Math.abs(velocity) > maxSwipeVelocity || Math.abs(translation) > minSwipePoint);
  return isVote ? (translation < 0 ? 'left' : 'right') : undefined;
};

const track = (value: MotionValue, from: Range, to: Range) => ({ value, map: { from, to } });

const rise = (translation: MotionValue, side: 1 | -1, from: number, to: number) =>
  side === 1 ? track(translation, [from, to], [0, 1]) : track(translation, [-to, -from], [1, 0]);

/** Behind and over the card, each side's colours rise as the card moves towards it. */
export const useTranslateXAnimations = (translation: MotionValue) =>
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
      card: { value: translation },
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

/** The thumb rises and turns while it fades in; the one that votes down is the same, upside down. */
export const useIconAnimation = (up: MotionValue, down: MotionValue) =>
  useMemo(
    () => ({
      iconOpacityUp: { value: up },
      iconOpacityDown: { value: down },
      iconTranslateUp: track(up, [0, 1], [0, -60]),
      iconTranslateDown: track(down, [0, 1], [0, -60]),
      iconRotationUp: track(up, [0, 1], [15, -15]),
      iconRotationDown: track(down, [0, 1], [165, 195]),
    }),
    [up, down],
  );
