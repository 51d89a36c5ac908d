import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import {
  FlatList,
  type FlatListProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { NUMBER_OF_POST_COLUMNS } from '@/config/constants';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import {
  HORIZONTAL_SEPARATOR_WIDTH,
  ITEM_HEIGHT_WIDE,
  VERTICAL_SEPARATOR_HEIGHT,
} from '@/config/tiles';
import { useNavigation } from '@/hooks/core/navigation';
import { AnimatedFlatList } from '@/platform/animated/lists';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { PlaceholderItem, PlaceholderItems } from './PlaceholderItems';
import { PostGridItem } from './PostGridItem';

type ListProps = Pick<
  FlatListProps<string>,
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'onEndReached'
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'onMomentumScrollBegin'
  | 'onMomentumScrollEnd'
  | 'contentContainerStyle'
  | 'style'
>;

type Props = ListProps & {
  /** The posts, in the order in which they stand. */
  data?: readonly string[];
  renderItem?: (item: { item: string; index: number }) => ReactElement | null;
  keyExtractor?: (id: string, index: number) => string;
  isLoading?: boolean;
  /** The first page is on its way: placeholders stand in for the posts. */
  arePostsLoading?: boolean;
  isMoreLoading?: boolean;
  isLoadingHeader?: boolean;
  /** Stands above the list while the header is loading. */
  ListHeaderComponentPlaceholder?: ReactNode;
  /** For a screen that moves other things with the scroll position. */
  animated?: boolean;
  /** Room above the first row, and, besides the tab bar's, below the last. */
  topInset?: number;
  bottomInset?: number;
};

const ROW_HEIGHT = ITEM_HEIGHT_WIDE + VERTICAL_SEPARATOR_HEIGHT;

const NO_POSTS: readonly string[] = [];
const PLACEHOLDERS: readonly string[] = Array.from({ length: 8 }, (_, index) => String(index));

const getId = (id: string) => id;
const renderPost = ({ item }: { item: string }) => <PostGridItem postId={item} />;
const renderPlaceholder = () => <PlaceholderItem />;
const getRowLayout = (_: unknown, index: number) => ({
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
  index,
});

type ContainerProps = { isLoading: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Fills the screen. While it is loading, the placeholders in it shimmer. */
export const Container = ({ style, ...props }: ContainerProps) => (
  <ShimmerLoader {...props} style={[styles.container, style]} />
);

/**
 * Tiles in two columns. The deck that a tile opens can take the grid back to its top, by way of the
 * screen's parameter `rootScrollToTop`.
 */
export const PostsGrid = ({
  data = NO_POSTS,
  renderItem = renderPost,
  keyExtractor = getId,
  isLoading = false,
  arePostsLoading = false,
  isMoreLoading = false,
  isLoadingHeader = false,
  ListHeaderComponentPlaceholder,
  animated = false,
  topInset = 0,
  bottomInset = 0,
  contentContainerStyle,
  style,
  ...list
}: Props) => {
  const ref = useRef<FlatList<string>>(null);
  const { setParams } = useNavigation();
  useEffect(() => {
    if (!isLoading) {
      setParams({
        rootScrollToTop: () => ref.current?.scrollToOffset({ offset: 0, animated: false }),
      });
    }
  }, [isLoading]);

  const List = (animated ? AnimatedFlatList : FlatList) as typeof FlatList<string>;
  return (
    <Container isLoading={isLoading || isLoadingHeader || arePostsLoading || isMoreLoading}>
      {isLoadingHeader && ListHeaderComponentPlaceholder}
      <List
        {...list}
        ref={ref}
        data={arePostsLoading ? PLACEHOLDERS : data}
        renderItem={arePostsLoading ? renderPlaceholder : renderItem}
        keyExtractor={arePostsLoading ? getId : keyExtractor}
        numColumns={NUMBER_OF_POST_COLUMNS}
        getItemLayout={getRowLayout}
        initialNumToRender={3}
        onEndReachedThreshold={0.5}
        scrollEventThrottle={16}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        ListFooterComponent={isMoreLoading ? PlaceholderItems : null}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[
          styles.content,
          { paddingTop: topInset, paddingBottom: bottomInset + TAB_BAR_HEIGHT },
          contentContainerStyle,
        ]}
        style={[styles.list, style]}
      />
    </Container>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1 },
  list: { alignSelf: 'stretch' },
  content: { flexGrow: 1 },
  row: { paddingHorizontal: HORIZONTAL_SEPARATOR_WIDTH, marginBottom: VERTICAL_SEPARATOR_HEIGHT },
});
