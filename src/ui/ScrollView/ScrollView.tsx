import type { Ref } from 'react';
import type { ScrollView as NativeScrollView, ScrollViewProps } from 'react-native';
import { AnimatedScrollView } from '@/platform/animated/lists';

type Props = ScrollViewProps & { scrollRef?: Ref<NativeScrollView> };

/** A scroll view whose `onScroll` may be an animated event. */
export function ScrollView({ scrollRef, ...props }: Props) {
  return <AnimatedScrollView ref={scrollRef} {...props} />;
}
