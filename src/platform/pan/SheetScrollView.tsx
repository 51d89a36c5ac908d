import { type Ref, useContext, useMemo, useState } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { Gesture, GestureDetector, type LegacyPanGesture } from 'react-native-gesture-handler';
import { PullContext } from './PullArea';

type Props = ScrollViewProps & { ref?: Ref<ScrollViewInstance> };

/**
 * A scroll view that shares the finger with the sheet around it: at its top a pull moves the sheet,
 * further down it scrolls. Outside a sheet it is a plain one. Also a list's `renderScrollComponent`.
 */
export function SheetScrollView(props: Props) {
  const pull = useContext(PullContext);
  return pull && !props.horizontal ? (
    <SharingScrollView {...props} pull={pull} />
  ) : (
    <ScrollView {...props} />
  );
}

function SharingScrollView({ pull, onScroll, ...props }: Props & { pull: LegacyPanGesture }) {
  const [isScrolled, setScrolled] = useState(false);
  const isRefreshable = !!props.refreshControl;
  const keepsFinger = isScrolled || isRefreshable;
  const scroll = useMemo(() => {
    const native = Gesture.Native()
      .withTestId('sheetScroll')
      .disallowInterruption(true)
      .shouldCancelWhenOutside(false);
    return keepsFinger
      ? native.blocksExternalGesture(pull)
      : native.simultaneousWithExternalGesture(pull);
  }, [keepsFinger, pull]);
  return (
    <GestureDetector gesture={scroll}>
      <ScrollView
        bounces={isRefreshable}
        overScrollMode="never"
        {...props}
        onScroll={event => {
          setScrolled(event.nativeEvent.contentOffset.y >= 1);
          onScroll?.(event);
        }}
      />
    </GestureDetector>
  );
}
