import { memo, type ReactElement, type ReactNode, useCallback, useState } from 'react';
// biome-ignore lint/plugin: a short row of cards of one size, which FlashList would measure
import { FlatList, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/config/screen';
import { ACCESSIBILITY } from '@/theme/ids';
import { useScrollPhases } from '@/ui/List/useScrollPhases';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

type ItemSize = { width?: number; height?: number };

type PlaceholderProps = { itemSize: ItemSize; children: ReactNode };

/** Three cards that shimmer until the list is there. */
export function SliderPlaceholderRow({ itemSize, children }: PlaceholderProps) {
  const cell = {
    ...itemSize,
    borderRadius: 8,
    marginHorizontal: 2,
    marginBottom: 0,
  };
  return (
    <View testID={ACCESSIBILITY.SectionSlider} style={styles.row}>
      <StretchLoaderPlaceholder {...cell} />
      <StretchLoaderPlaceholder {...cell} />
      <StretchLoaderPlaceholder {...cell}>{children}</StretchLoaderPlaceholder>
    </View>
  );
}

/** Points between two cards. */
const GAP = 2;
const FIRST_COUNT = 3;

type Item = { item: string; index: number };

type Props = {
  /** Ids, each once. */
  data?: readonly string[] | null;
  itemSize: ItemSize;
  renderItem: (item: Item) => ReactElement | null;
  onScrollBeginDrag?: () => void;
};

/** How many cards are drawn first: more than fit, as only a row that can be scrolled grows. */
const getFirstCount = ({ width }: ItemSize) =>
  width ? Math.max(FIRST_COUNT, Math.floor(screenWidth / (width + GAP)) + 1) : FIRST_COUNT;

/** A row of cards of one size. It draws only the first few until the customer scrolls it. */
export function LazyHorizontalList({ data, itemSize, renderItem, onScrollBeginDrag }: Props) {
  const [isWhole, setIsWhole] = useState(false);
  const growWhole = useCallback(() => setIsWhole(true), []);
  const startDrag = useCallback(() => {
    setIsWhole(true);
    onScrollBeginDrag?.();
  }, [onScrollBeginDrag]);
  return (
    <HorizontalItemList
      data={data}
      count={isWhole ? undefined : getFirstCount(itemSize)}
      width={itemSize.width}
      height={itemSize.height}
      renderItem={renderItem}
      onScrollBeginDrag={startDrag}
      // A mouse wheel and the Tab key move the row without a drag.
      onScroll={isWhole ? undefined : growWhole}
    />
  );
}

type ListProps = Omit<Props, 'itemSize'> &
  ItemSize & { count: number | undefined; onScroll?: () => void };

const HorizontalItemList = memo(function HorizontalItemList({
  data,
  count,
  width,
  height,
  renderItem,
  onScrollBeginDrag,
  onScroll,
}: ListProps) {
  const scrollHandlers = useScrollPhases({ onScroll, onScrollBeginDrag });
  const length = width ? width + GAP : undefined;
  return (
    <SliderPlaceholderRow itemSize={{ width, height }}>
      <FlatList
        horizontal
        data={data?.slice(0, count)}
        renderItem={({ item, index }) => (
          <View style={{ width: length, paddingRight: GAP }}>{renderItem({ item, index })}</View>
        )}
        keyExtractor={id => id}
        getItemLayout={
          length ? (_, index) => ({ length, offset: length * index, index }) : undefined
        }
        {...scrollHandlers}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </SliderPlaceholderRow>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: screenWidth, overflow: 'visible' },
  list: { flexGrow: 0 },
  content: { paddingHorizontal: 2 },
});
