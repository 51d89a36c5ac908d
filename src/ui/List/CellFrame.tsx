import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewInstance, type ViewProps } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';

type Props = Pick<ViewProps, 'children' | 'onLayout' | 'style'> & { ref?: Ref<ViewInstance> };

/**
 * A browser reports a layout late, to the handler that the view had when its size changed. A
 * recycled cell has another index by then, and FlashList throws at one that the list no longer has.
 */
export function CellFrame({ onLayout, ...props }: Props) {
  const report = useEvent((event: LayoutChangeEvent) => onLayout?.(event));
  return <View {...props} onLayout={report} />;
}
