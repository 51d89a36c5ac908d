/*
 * Displays the list component as a grid, in sections and as an inverted chat, along with a row
 * that can be swiped. The data are plain numbers made on the spot, and a small hook imitates a
 * slow server by delivering longer or fresh pages after a delay. The grid and the chat each call
 * that hook and so page independently; the sections are constant.
 */
import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { List, type ListEntry } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { SwipeRow, type SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';
import { Info, RegularText, SemiBoldText } from '@/ui/Text/Text';

const PAGE = 20;
/**
 * Counts from one: upTo(3) gives [1, 2, 3]. As the numbers do not repeat, their text can serve as
 * keys.
 */
const upTo = (length: number) => Array.from({ length }, (_, index) => index + 1);

/** Pages that take a second to come. */
const usePages = () => {
  const [data, setData] = useState(upTo(PAGE));
  // Tells the two kinds of loading apart, so that the indicator at the end and the one for
  // refreshing do not show together; undefined means idle.
  const [loading, setLoading] = useState<'more' | 'anew'>();
  // The list is built anew at the requested length when the timer fires, not appended to. The old
  // items stay visible until then.
  const load = (kind: typeof loading, length: number) => {
    setLoading(kind);
    setTimeout(() => {
      setData(upTo(length));
      setLoading(undefined);
    }, 1000);
  };
  return {
    paging: {
      data,
      keyExtractor: String,
      isLoadingMore: loading === 'more',
      // Goes from 20 to 40 to 60 without end. A second call before the data arrive asks for the
      // same length again, so no page is skipped.
      onEndReached: () => load('more', data.length + PAGE),
    },
    refresh: { refreshing: loading === 'anew', onRefresh: () => load('anew', PAGE) },
  };
};

const Tile = ({ label }: { label: string }) => (
  <View style={useStyles().tile}>
    <RegularText>{label}</RegularText>
  </View>
);
const renderTile = ({ item }: ListEntry<number>) => <Tile label={`Look ${item}`} />;
const TilePlaceholder = () => <LoaderPlaceholder height={72} borderRadius={8} marginBottom={0} />;

/**
 * The scroll position travels in a shared value, which moves the bar without rendering the
 * component again: an offset of 200 makes it 50 wide. The first scroll, by contrast, goes through
 * state, as it changes the text. Item 3 takes a whole row to show a break in the two columns.
 */
export function GridList() {
  const styles = useStyles();
  const { paging, refresh } = usePages();
  const [hasScrolled, setHasScrolled] = useState(false);
  const scrollOffset = useSharedValue(0);
  const progress = useAnimatedStyle(() => ({ width: scrollOffset.get() / 4 }));
  return (
    <View style={styles.frame}>
      <Info>{hasScrolled ? 'Scrolled' : 'Pull down to refresh'}</Info>
      <Animated.View testID="offset" style={[styles.progress, progress]} />
      <List
        {...paging}
        {...refresh}
        renderItem={renderTile}
        numColumns={2}
        columnGap={8}
        rowGap={8}
        sideInset={16}
        isFullWidth={item => item === 3}
        Placeholder={TilePlaceholder}
        scrollOffset={scrollOffset}
        onFirstScroll={() => setHasScrolled(true)}
      />
    </View>
  );
}

/**
 * Shifts each section by five, giving 1 to 5, 6 to 10 and 11 to 15, so that keys stay unique
 * across the sections.
 */
const SECTIONS = ['Today', 'This week', 'Earlier'].map((title, index) => ({
  title,
  data: upTo(5).map(item => item + 5 * index),
}));

export function SectionedList() {
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      <List
        sections={SECTIONS}
        keyExtractor={String}
        renderItem={renderTile}
        renderSectionHeader={({ title }) => (
          <SemiBoldText style={styles.heading}>{title}</SemiBoldText>
        )}
        stickySectionHeaders
        rowGap={8}
        sideInset={16}
      />
    </View>
  );
}

/**
 * Inverted, the list starts with message 1 at the bottom, and its end, where more is loaded, is at
 * the top.
 */
export function ChatList() {
  const { paging } = usePages();
  return (
    <View style={useStyles().frame}>
      <List
        {...paging}
        inverted
        renderItem={({ item }) => <Tile label={`Message ${item}`} />}
        rowGap={8}
        sideInset={16}
      />
    </View>
  );
}

export function SwipeRows() {
  const styles = useStyles();
  const row = useRef<SwipeRowHandle>(null);
  const [last, setLast] = useState('Drag the row aside');
  // Returns a handler for the given text. It closes the row through its ref, since the row is
  // otherwise left open after an action; before mounting the ref is null and the call is skipped.
  const end = (text: string) => () => {
    setLast(text);
    row.current?.close();
  };
  return (
    <SwipeRow
      ref={row}
      left={{ label: 'Move to Wishlist', color: COLORS.lightGreen, onOpen: end('Moved') }}
      right={{ label: 'Remove', color: COLORS.redCarnation, width: 96, onPress: end('Removed') }}
      style={styles.row}
    >
      <Pressable onPress={() => setLast('Pressed')}>
        <Tile label={last} />
      </Pressable>
    </SwipeRow>
  );
}

/**
 * The fixed height of the frame gives the lists something to scroll within. The heading has a
 * background of its own because rows pass beneath it while it sticks.
 */
const useStyles = createStyles({
  frame: { height: 320, gap: 4, marginHorizontal: -16 },
  tile: {
    height: 72,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
  progress: { height: 2, backgroundColor: COLORS.primary },
  heading: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  row: { borderRadius: 8 },
});
