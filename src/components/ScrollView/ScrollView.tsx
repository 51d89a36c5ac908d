import type { Ref } from 'react';
import type { ScrollView as KitScrollView, ScrollViewProps } from 'react-native';
import { Animated } from '@/platform/animated';

type Props = ScrollViewProps & { scrollRef?: Ref<KitScrollView> };

/** A scroll view whose `onScroll` may be an animated event. */
export function ScrollView({ scrollRef, ...props }: Props) {
  return <Animated.ScrollView ref={scrollRef} {...props} />;
}
