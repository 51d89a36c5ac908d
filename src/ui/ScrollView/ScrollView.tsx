import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { SheetScrollView } from '@/platform/pan/SheetScrollView';

const AnimatedScrollView = Animated.createAnimatedComponent(SheetScrollView);

type AnimatedProps = ComponentProps<typeof AnimatedScrollView>;
type Props = Omit<AnimatedProps, 'ref'> & { scrollRef?: AnimatedProps['ref'] };

/** A scroll view, also for sheets, whose `onScroll` may be Reanimated's scroll handler. */
export function ScrollView({ scrollRef, ...props }: Props) {
  return <AnimatedScrollView ref={scrollRef} scrollEventThrottle={16} {...props} />;
}
