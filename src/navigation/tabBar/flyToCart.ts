import { useRef, useState } from 'react';
import { useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useGetState } from '@/hooks/core/store';
import { Animated, Easing, spring, timing, useAnimatedValue } from '@/platform/animated';
import { productSize } from '@/state/closet/productSize';

/** Milliseconds from an add to the cart until its picture has landed there. */
export const TOTAL_ANIMATION_DURATION = 815;

/** Plays an animation each time the count rises, in place of the one before. */
const useOnRise = (
  count: number,
  make: (previous: number) => Animated.CompositeAnimation | undefined,
  onFinish?: () => void,
) => {
  const running = useRef<Animated.CompositeAnimation>(undefined);
  useOnChange(count, previous => {
    const next = count > previous ? make(previous) : undefined;
    if (next) {
      running.current?.stop();
      running.current = next;
      next.start(({ finished }) => finished && onFinish?.());
    }
  });
  useUnmountEffect(() => running.current?.stop());
};

type Flight = {
  badgeCount: number;
  /** The size that was added last. */
  productId: string;
  translateYAnim: Animated.Value;
  scaleAnim: Animated.Value;
  opacityAnim: Animated.Value;
};

/** Lets the added size's picture pop up, hang and drop. Gives the picture while it is under way. */
export const useProductAnimation = (flight: Flight) => {
  const { badgeCount, productId, translateYAnim, scaleAnim, opacityAnim } = flight;
  const getState = useGetState();
  const [picture, setPicture] = useState<{ url: string; blurHash?: string }>();

  const moveTo = (
    offset: number,
    size: number,
    config: Omit<Parameters<typeof timing>[1], 'toValue'>,
  ) =>
    Animated.parallel([
      timing(translateYAnim, { toValue: offset, ...config }),
      timing(scaleAnim, { toValue: size, ...config }),
      timing(opacityAnim, { toValue: size, ...config }),
    ]);
  const fly = () => {
    const url = productSize.selectors.selectImage(getState(), productId);
    if (!url) {
      return undefined;
    }
    setPicture({ url, blurHash: productSize.selectors.selectBlurHash(getState(), productId) });
    return Animated.sequence([
      moveTo(-25, 0, { duration: 0, delay: 100 }),
      moveTo(-75, 1, { duration: 300, easing: Easing.bezier(0, 0, 0.01, 0.99) }),
      moveTo(25, 0, { duration: 180, delay: 200 }),
    ]);
  };
  useOnRise(badgeCount, fly, () => setPicture(undefined));
  return picture;
};

/** The Cart tab's icon gives way as the picture lands, and a badge that was empty fades in. */
export const useBadgeAnimation = ({ badgeCount }: { badgeCount: number }) => {
  const cartScaleAnim = useAnimatedValue(1);
  const badgeOpacityAnim = useAnimatedValue(1);
  useOnRise(badgeCount, previous =>
    Animated.parallel([
      Animated.sequence([
        timing(cartScaleAnim, { toValue: 1, duration: 0, delay: 645 }),
        timing(cartScaleAnim, { toValue: 0.75, duration: 70 }),
        spring(cartScaleAnim, { toValue: 1, friction: 4, tension: 50 }),
      ]),
      Animated.sequence([
        timing(badgeOpacityAnim, { toValue: previous > 0 ? 1 : 0, duration: 0, delay: 645 }),
        timing(badgeOpacityAnim, { toValue: 1, duration: 100 }),
      ]),
    ]),
  );
  return { cartScaleAnim, badgeOpacityAnim };
};
