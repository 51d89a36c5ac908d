import { type ComponentType, useRef, useState } from 'react';
import { Platform, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

/** The share of an entry that must show for it to count as the active one. */
const VIEWABLE = 0.51;

type Props<Item> = {
  data: readonly Item[];
  ItemComponent: ComponentType<Item & { active: boolean; onPress: () => void }>;
  itemSize: number;
  itemMargin: number;
  /** Between the carousel's edge and the entry at rest. */
  startPadding: number;
};

/**
 * A row that rests on one entry at a time. The first stands at the right, and later ones follow to
 * the left. It is laid out backwards, not mirrored, which would turn a mouse's drag around.
 */
export function SnapCarousel<Item>({
  data,
  ItemComponent,
  itemSize,
  itemMargin,
  startPadding,
}: Props<Item>) {
  const row = useRef<ScrollViewInstance>(null);
  const [active, setActive] = useState(0);
  const interval = itemSize + itemMargin;
  const last = data.length - 1;
  const getOffset = (position: number) => (last - position) * interval;
  const getPosition = (offset: number) => {
    const passed = Math.ceil((getOffset(0) - offset - (1 - VIEWABLE) * itemSize) / interval);
    return Math.min(last, Math.max(0, passed));
  };
  if (data.length === 0) {
    return null;
  }
  return (
    <ScrollView
      ref={row}
      testID="snapCarousel"
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={interval}
      disableIntervalMomentum
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => setActive(getPosition(nativeEvent.contentOffset.x))}
      onContentSizeChange={() => row.current?.scrollTo({ x: getOffset(active), animated: false })}
      style={styles.row}
      contentContainerStyle={[styles.content, { paddingHorizontal: startPadding - itemMargin / 2 }]}
    >
      {data.map((item, position) => (
        <View key={getOffset(position)} style={[styles.entry, { width: interval }]}>
          <ItemComponent
            {...item}
            active={position === active}
            onPress={() => row.current?.scrollTo({ x: getOffset(position), animated: true })}
          />
        </View>
      ))}
    </ScrollView>
  );
}

// A browser knows no `snapToInterval`, and snaps by its styles.
const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', ...Platform.select({ web: { scrollSnapType: 'x mandatory' } }) },
  content: { flexDirection: 'row-reverse' },
  entry: {
    alignItems: 'center',
    ...Platform.select({ web: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } }),
  },
});
