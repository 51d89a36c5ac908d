import type { ComponentType, ReactElement, ReactNode, Ref } from 'react';
import type { FlatListProps, ScrollViewProps, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export type ListHandle = {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
  /** `viewPosition` 0 puts the item at the top, 0.5 in the middle, 1 at the bottom. */
  scrollToIndex(to: { index: number; animated?: boolean; viewPosition?: number }): void;
  /** Scrolls to the header, which in an inverted list is at the bottom. */
  scrollToStart(options?: { animated?: boolean }): void;
  scrollToEnd(options?: { animated?: boolean }): void;
};

/** `index` counts the items of all sections. */
export type ListEntry<Item> = { item: Item; index: number };

export type ListSection<Item> = { title: string; data: readonly Item[] };

export type Slot = ComponentType | ReactElement | null;

/** A browser knows no drags: there these tell when the customer's scrolling starts and rests. */
export type ScrollPhases = Pick<
  ScrollViewProps,
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'onMomentumScrollBegin'
  | 'onMomentumScrollEnd'
>;

type PassedOn = Pick<
  ScrollViewProps,
  | 'bounces'
  | 'contentContainerStyle'
  | 'keyboardDismissMode'
  | 'keyboardShouldPersistTaps'
  | 'nestedScrollEnabled'
  | 'onLayout'
  | 'scrollEnabled'
  | 'scrollIndicatorInsets'
  | 'showsVerticalScrollIndicator'
  | 'tabIndex'
  | 'testID'
>;

export type ListProps<Item> = PassedOn &
  ScrollPhases & {
    ref?: Ref<ListHandle>;
    data?: readonly Item[];
    /** Names the search that found the items. What another one finds starts at its top. */
    groupKey?: string;
    renderItem: (entry: ListEntry<Item>) => ReactNode;
    keyExtractor: (item: Item, index: number) => string;

    /** Use them in place of `data` for items under headers. A section without items is left out. */
    sections?: readonly ListSection<Item>[];
    renderSectionHeader?: (section: ListSection<Item>) => ReactNode;
    /** Headers stay at the top while their items scroll. They need a background of their own. */
    stickySectionHeaders?: boolean;

    numColumns?: number;
    columnGap?: number;
    rowGap?: number;
    /** Room left and right of the items. Headers and the footer keep the whole width. */
    sideInset?: number;
    /** An item that takes a whole row of a grid. */
    isFullWidth?: (item: Item) => boolean;
    /**
     * As in a chat: the first item stands at the bottom, where the list starts and follows new
     * items. The end, with its footer and `onEndReached`, is at the top. Not for sections.
     */
    inverted?: boolean;
    /**
     * Hands the components of an item that scrolled away to the next item, state and all. Faster,
     * but only for items that keep no state.
     */
    recyclesItems?: boolean;

    ListHeaderComponent?: Slot;
    ListFooterComponent?: Slot;
    /** Shows when there are no items and none are loading. With `flex: 1` it fills the list. */
    ListEmptyComponent?: Slot;
    ItemSeparatorComponent?: ComponentType;

    /** The first page is on its way. Items that are already there stay. */
    isLoading?: boolean;
    isLoadingMore?: boolean;
    /** One item that is still to come, of `LoaderPlaceholder`s. Without it a wheel turns. */
    Placeholder?: ComponentType;
    placeholderCount?: number;
    /** Never while the list is empty or loading more, and after a failure only on a new scroll. */
    onEndReached?: () => void;
    /** How near the end counts as reached, in heights of the list. */
    onEndReachedThreshold?: number;

    onRefresh?: () => void;
    refreshing?: boolean;
    /** Moves the refresh wheel below a header that lies over the list. */
    progressViewOffset?: number;

    /** FlashList takes it, like `viewabilityConfig`, only if it is there from the first render on. */
    onViewableItemsChanged?: (change: { viewableItems: ListEntry<Item>[] }) => void;
    viewabilityConfig?: FlatListProps<Item>['viewabilityConfig'];
    /** Follows the scroll position on the UI thread. */
    scrollOffset?: SharedValue<number>;
    /** Once, when the customer first scrolls: by finger, wheel or key. */
    onFirstScroll?: () => void;
    style?: ViewStyle;
  };

export type RefreshProps = {
  refreshing: boolean;
  onRefresh: () => void;
  progressViewOffset?: number;
  /** Given by the scroll view, which puts itself inside on Android and in the browser. */
  children?: ReactNode;
};
