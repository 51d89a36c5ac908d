import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { NUMBER_OF_POST_COLUMNS } from '@/config/constants';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { HORIZONTAL_SEPARATOR_WIDTH, VERTICAL_SEPARATOR_HEIGHT } from '@/config/tiles';
import { useNavigation } from '@/hooks/core/navigation';
import { useIsFirstRenderOver } from '@/hooks/core/render';
import { List, type ListHandle, type ListProps } from '@/ui/List/List';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { PlaceholderItem } from './PlaceholderItems';
import { PostGridItem } from './PostGridItem';

type Props = Partial<Omit<ListProps<string>, 'ref' | 'isLoading' | 'isLoadingMore'>> & {
  /** The screen is loading. */
  isLoading?: boolean;
  /** The first page is on its way: placeholders stand in for the posts. */
  arePostsLoading?: boolean;
  isMoreLoading?: boolean;
  isLoadingHeader?: boolean;
  /** Stands above the list while the header is loading. */
  ListHeaderComponentPlaceholder?: ReactNode;
  /** Room above the first row, and, besides the tab bar's, below the last. */
  topInset?: number;
  bottomInset?: number;
};

const getId = (id: string) => id;
const renderPost = ({ item }: { item: string }) => <PostGridItem postId={item} />;

type ContainerProps = { isLoading: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Fills the screen. While it is loading, the placeholders in it shimmer. */
const Container = ({ style, ...props }: ContainerProps) => (
  <ShimmerLoader {...props} style={[styles.container, style]} />
);

/**
 * Tiles in two columns. The deck that a tile opens can take the grid back to its top, by way of the
 * screen's parameter `rootScrollToTop`.
 */
export function PostsGrid({
  data,
  renderItem = renderPost,
  keyExtractor = getId,
  isLoading = false,
  arePostsLoading = false,
  isMoreLoading = false,
  isLoadingHeader = false,
  ListHeaderComponentPlaceholder,
  topInset = 0,
  bottomInset = 0,
  contentContainerStyle,
  ...list
}: Props) {
  const ref = useRef<ListHandle>(null);
  const { setParams } = useNavigation();
  // A new parameter renders the navigators again, which the screen's first frame need not wait for.
  const isReady = useIsFirstRenderOver() && !isLoading;
  useEffect(() => {
    if (isReady) {
      setParams({ rootScrollToTop: () => ref.current?.scrollToStart({ animated: false }) });
    }
  }, [isReady, setParams]);

  return (
    <Container isLoading={isLoading || isLoadingHeader || arePostsLoading || isMoreLoading}>
      {isLoadingHeader && ListHeaderComponentPlaceholder}
      <List
        numColumns={NUMBER_OF_POST_COLUMNS}
        rowGap={VERTICAL_SEPARATOR_HEIGHT}
        Placeholder={PlaceholderItem}
        {...list}
        ref={ref}
        data={arePostsLoading ? undefined : data}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        isLoading={arePostsLoading}
        isLoadingMore={isMoreLoading}
        sideInset={HORIZONTAL_SEPARATOR_WIDTH}
        contentContainerStyle={[
          { paddingTop: topInset, paddingBottom: bottomInset + TAB_BAR_HEIGHT },
          contentContainerStyle,
        ]}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
