import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  type FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
} from 'react-native';
import { IS_IOS, IS_TESTING } from '@/config/build';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { Animated, useAnimatedValue } from '@/platform/animated';
import { AnimatedFlatList } from '@/platform/animated/lists';
import { ACTIVE_OPACITY, CarouselSlide } from './CarouselSlide';

/** Browsers send no momentum-end event: the list has settled after this long without a scroll. */
const REST_TIME = 120;
const IS_BROWSER = Platform.OS === 'web';

/** A browser's list that is not `scrollEnabled` keeps what lies in its slides from scrolling too. */
const unswipeable = { overflowX: 'hidden', touchAction: 'pan-y' } as object;

/** React Native's `Animated.FlatList` type would make every item an animated value. */
const AnimatedList = AnimatedFlatList as unknown as typeof FlatList;

export type CarouselHandle = { snapToItem: (index: number, animated?: boolean) => void };

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type Props<Item> = Omit<Partial<FlatListProps<Item>>, 'data' | 'renderItem'> & {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  itemWidth?: number;
  firstIndex?: number;
  /** Insets each slide and pulls its neighbours nearer. */
  cardOffset?: number;
  /** Opacity of the slides beside the current one; at 0 they are out of reach too. */
  inactiveSlideOpacity?: number;
  onSnapToItem?: (index: number) => void;
  innerRef?: Ref<CarouselHandle>;
};

/** Slides side by side, one at a time. */
export function Carousel<Item>({
  data,
  renderItem,
  itemWidth = screenWidth,
  firstIndex = 0,
  cardOffset = 0,
  inactiveSlideOpacity = ACTIVE_OPACITY,
  onSnapToItem,
  innerRef,
  scrollEnabled = true,
  style,
  ...listProps
}: Props<Item>): ReactElement {
  const list = useRef<FlatList<Item>>(null);
  const [current, setCurrent] = useState(firstIndex);
  const scrollX = useAnimatedValue(firstIndex * itemWidth);
  /** Ahead of `current` until the next render, so that one arrival is not reported twice. */
  const arrived = useRef(firstIndex);

  const arrive = useEvent((index: number) => {
    arrived.current = index;
    setCurrent(index);
    onSnapToItem?.(index);
  });
  useImperativeHandle(
    innerRef,
    () => ({
      snapToItem: (index, animated = true) => {
        if (!IS_TESTING) {
          list.current?.scrollToIndex({ index, animated });
          arrive(index);
        }
      },
    }),
    [],
  );

  const settle = useEvent((offset: number) => {
    const index = Math.round(offset / itemWidth);
    if (index !== arrived.current) {
      arrive(index);
    }
  });
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resting.current), []);
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver: !IS_BROWSER,
        listener: IS_BROWSER
          ? ({ nativeEvent }: ScrollEvent) => {
              clearTimeout(resting.current);
              resting.current = setTimeout(settle, REST_TIME, nativeEvent.contentOffset.x);
            }
          : undefined,
      }),
    [scrollX],
  );

  return (
    <AnimatedList<Item>
      ref={list}
      horizontal
      pagingEnabled
      snapToAlignment="center"
      disableIntervalMomentum
      initialScrollIndex={firstIndex}
      getItemLayout={(_, index) => ({ length: itemWidth, offset: itemWidth * index, index })}
      keyExtractor={(_, index) => String(index)}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onMomentumScrollEnd={({ nativeEvent }) => settle(nativeEvent.contentOffset.x)}
      removeClippedSubviews={false}
      showsHorizontalScrollIndicator={false}
      viewabilityConfig={IS_IOS ? { itemVisiblePercentThreshold: 90 } : undefined}
      {...listProps}
      scrollEnabled={scrollEnabled || IS_BROWSER}
      style={[style, IS_BROWSER && !scrollEnabled && unswipeable]}
      data={data}
      extraData={current}
      renderItem={({ item, index }) => (
        <CarouselSlide
          index={index}
          scrollX={scrollX}
          width={itemWidth}
          offset={cardOffset}
          inactiveOpacity={inactiveSlideOpacity}
          isCurrent={index === current}
        >
          {renderItem(item, index)}
        </CarouselSlide>
      )}
    />
  );
}
