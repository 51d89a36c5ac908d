import { type ReactNode, type Ref, useRef } from 'react';
import {
  // biome-ignore lint/plugin: `List` is vertical
  FlatList,
  type FlatListProps,
  Platform,
  type ScrollViewProps,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import { screenWidth } from '@/config/screen';

const IS_BROWSER = Platform.OS === 'web';

/** A browser's list that is not `scrollEnabled` keeps the page around it from scrolling too. */
const unswipeable: object = { overflowX: 'hidden', touchAction: 'pan-y' };

/** A browser wraps each page in a box of its own, whose height the page must fill. */
const Page = ({ children, onLayout }: Pick<ViewProps, 'children' | 'onLayout'>) => (
  <View onLayout={onLayout} style={styles.page}>
    {children}
  </View>
);

export type PagedListHandle<Item> = FlatList<Item>;

type Props<Item> = Omit<FlatListProps<Item>, 'data' | 'renderItem'> & {
  data: readonly Item[];
  renderItem: (page: { item: Item; index: number }) => ReactNode;
  itemWidth?: number;
  /** The list came to rest on another page. */
  onSnapToItem?: (index: number) => void;
  carouselRef?: Ref<PagedListHandle<Item>>;
};

/** Pages side by side that fill their parent's height. Only those near the shown one are drawn. */
export function PagedList<Item>({
  renderItem,
  itemWidth = screenWidth,
  onSnapToItem,
  carouselRef,
  onScroll,
  scrollEnabled = true,
  style,
  ...list
}: Props<Item>) {
  const reported = useRef(0);
  const report: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const index = Math.round(nativeEvent.contentOffset.x / itemWidth);
    if (index !== reported.current) {
      reported.current = index;
      onSnapToItem?.(index);
    }
  };
  return (
    <FlatList
      ref={carouselRef}
      horizontal
      pagingEnabled
      snapToAlignment="start"
      disableIntervalMomentum
      bounces={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      initialNumToRender={1}
      windowSize={2}
      removeClippedSubviews={false}
      keyExtractor={(_, index) => String(index)}
      getItemLayout={(_, index) => ({ length: itemWidth, offset: itemWidth * index, index })}
      CellRendererComponent={Page}
      onMomentumScrollEnd={report}
      {...list}
      // A browser doesn't say when its scrolling has ended.
      onScroll={event => {
        onScroll?.(event);
        if (IS_BROWSER) {
          report(event);
        }
      }}
      scrollEnabled={scrollEnabled || IS_BROWSER}
      style={[{ width: itemWidth }, IS_BROWSER && !scrollEnabled && unswipeable, style]}
      renderItem={({ item, index }) => (
        <View style={{ width: itemWidth }}>{renderItem({ item, index })}</View>
      )}
    />
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, flexDirection: 'row' } });
