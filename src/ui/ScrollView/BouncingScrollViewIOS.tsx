import { type Ref, useRef, useState } from 'react';
import type {
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
  ScrollViewProps,
} from 'react-native';
import { TOP_OFFSET_MODAL } from '@/config/layout';
import { screenHeight } from '@/config/screen';
import { whenIdle } from '@/platform/idle';
import { ScrollView } from './ScrollView';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type Props = ScrollViewProps & {
  scrollRef?: Ref<ScrollViewInstance>;
  /** Called at the end of a drag and of a fling, once all motion is over. */
  onScrollEndDrag: (event: ScrollEvent) => void;
};

/** From here down a sheet's content may bounce; above, a pull must move the sheet instead. */
const FAR_DOWN = 0.45 * (screenHeight - TOP_OFFSET_MODAL);

/** For sheets that a pull closes: it bounces only after it was scrolled down far enough. */
export function BouncingScrollViewIOS({ onScrollEndDrag, ...props }: Props) {
  const [bounces, setBounces] = useState(false);
  const start = useRef(0);
  const begin = ({ nativeEvent }: ScrollEvent) => {
    start.current = nativeEvent.contentOffset.y;
  };
  const end = (event: ScrollEvent) => {
    const { y } = event.nativeEvent.contentOffset;
    const wentDown = y >= start.current;
    whenIdle(() => {
      setBounces(wentDown && y > FAR_DOWN);
      onScrollEndDrag(event);
    });
  };
  return (
    <ScrollView
      {...props}
      bounces={bounces}
      onScrollBeginDrag={begin}
      onMomentumScrollBegin={begin}
      onScrollEndDrag={end}
      onMomentumScrollEnd={end}
    />
  );
}
