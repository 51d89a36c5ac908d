import { useLayoutEffect } from 'react';
import { layoutAnimation } from '@/ui/SwipeRow/fades';

/** Lets the rows glide to their places when their number changes. */
export const useItemsAnimation = (count: number) => useLayoutEffect(layoutAnimation, [count]);
