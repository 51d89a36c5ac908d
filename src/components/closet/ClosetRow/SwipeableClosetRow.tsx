import type { ReactNode, Ref } from 'react';
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { screenWidth } from '@/config/screen';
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
