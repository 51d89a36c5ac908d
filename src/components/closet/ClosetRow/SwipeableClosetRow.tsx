import { type ReactNode, type Ref, type RefObject, useState } from 'react';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import { screenWidth } from '@/config/screen';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useGetState } from '@/hooks/core/store';
import { CART_SWIPERS, explainers } from '@/state/onboarding/explainers';
import { COLORS } from '@/theme/colors';
import { type SwipeAction, SwipeRow, type SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';
import { ITEM_HEIGHT } from './layout';

type Panel = Pick<SwipeAction, 'label' | 'onWillOpen' | 'onOpen'>;

type Props = {
  productId: string;
  swipeable: Ref<SwipeRowHandle>;
  opacity: SharedValue<number>;
  enabled: boolean;
  /** The panels are narrow, and opening them does nothing. */
  isDemoMode?: boolean;
  /** Green, behind a drag to the right. */
  left?: Panel;
  /** Red, behind a drag to the left. */
  right?: Panel;
  children: ReactNode;
};

export function SwipeableClosetRow({
  productId,
  swipeable,
  opacity,
  enabled,
  isDemoMode = false,
  left,
  right,
  children,
}: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const toAction = (panel: Panel | undefined, color: string, demoShare: number) =>
    panel &&
    (isDemoMode
      ? { label: panel.label, color, width: demoShare * screenWidth }
      : { ...panel, color });
  return (
    <SwipeRow
      ref={swipeable}
      testID={`ClosetRow-${productId}`}
      enabled={enabled && !isDemoMode}
      left={toAction(left, COLORS.lightGreen, 0.4)}
      right={toAction(right, COLORS.redCarnation, 0.3)}
      style={[{ height: ITEM_HEIGHT }, fade]}
    >
      {children}
    </SwipeRow>
  );
}

/** Shows once, on a list's first row, that rows can be swiped. True while it plays. */
export const useCartSwiperDemo = (row: RefObject<SwipeRowHandle | null>, isFirst: boolean) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const [isDemoMode, setIsDemoMode] = useState(
    () => isFirst && explainers.selectors.selectCanShowCartSwiper(getState()),
  );
  useMountEffect(() => {
    if (!isDemoMode) {
      return;
    }
    // Ends with the last panel, not after a time: a busy app would take a late one for a swipe.
    const end = () => {
      setIsDemoMode(false);
      dispatch(explainers.creators.setIsVisible({ type: CART_SWIPERS, isSeen: true }));
    };
    const timers = [
      setTimeout(() => row.current?.openRight(), 100),
      setTimeout(() => row.current?.close(), 500),
      setTimeout(() => row.current?.openLeft(), 600),
      setTimeout(() => row.current?.close(end), 1000),
    ];
    return () => timers.forEach(clearTimeout);
  });
  return isDemoMode;
};
