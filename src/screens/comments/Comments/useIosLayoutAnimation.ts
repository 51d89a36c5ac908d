import { useLayoutEffect, useRef } from 'react';
import { IS_IOS } from '@/config/build';
import { layoutAnimation } from '@/ui/SwipeRow/fades';

/** On iOS the views glide into the layout that comes with each new `value`. */
export const useIosLayoutAnimation = (value: unknown) => {
  const last = useRef(value);
  useLayoutEffect(() => {
    if (IS_IOS && last.current !== value) {
      layoutAnimation();
    }
    last.current = value;
  }, [value]);
};
