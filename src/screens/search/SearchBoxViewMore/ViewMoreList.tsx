import { StyleSheet } from 'react-native';
import { ProductGrid } from '@/components/catalogue/ProductGrid/ProductGrid';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { PersonRow } from '@/components/search/PersonRow/PersonRow';
import { Separator } from '@/components/search/SearchResult/SearchResultRow';
import { useLayout } from '@/hooks/core/layout';
import { _liveType, _postsType, _productsType, _userType } from '@/state/discover/constants';
import { List, type ListEntry } from '@/ui/List/List';
import { FilterChipsList } from './header';
import { PersonPlaceholderList, ResultRowsPlaceholder } from './placeholders';
import { ViewMoreLabel, ViewMorePostTile, ViewMoreWideRow } from './rows';

type Props = {
  type: string;
  ids: readonly string[];
  /** Also while a further page loads. */
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The text fills the header, so the chips head the list. */
  hasQuery: boolean;
  onEndReached: () => void;
};

const renderPost = ({ item }: ListEntry<string>) => <ViewMorePostTile postId={item} />;
const renderPerson = ({ item }: ListEntry<string>) => <PersonRow userId={item} />;
const renderWideRow = ({ item }: ListEntry<string>) => <ViewMoreWideRow id={item} />;

export function ViewMoreList({
  type,
  ids,
  isLoading,
  isLoadingMore,
  hasQuery,
  onEndReached,
}: Props) {
  const { bottomInset } = useLayout();
  const isFirstPageLoading = isLoading && !isLoadingMore;
  const chips = hasQuery ? <FilterChipsList style={styles.chips} /> : undefined;
  const rows = {
    data: ids,
    keyExtractor: String,
    // A list reports each end once, and one reached during a request would be lost.
    onEndReached: isLoading ? undefined : onEndReached,
    contentContainerStyle: { paddingBottom: bottomInset },
  };
  switch (type) {
    case _postsType:
    case _liveType:
      return (
        <PostsGrid
          data={ids}
          renderItem={renderPost}
          arePostsLoading={isFirstPageLoading}
          isMoreLoading={isLoadingMore}
          onEndReached={onEndReached}
          bottomInset={bottomInset}
          ListHeaderComponent={type === _postsType ? chips : undefined}
        />
      );
    case _productsType:
      return (
        <ProductGrid
          data={isFirstPageLoading ? undefined : ids}
          isLoading={isLoading}
          onEndReached={onEndReached}
          ListHeaderComponent={chips}
        />
      );
    case _userType:
      return (
        <List
          {...rows}
          renderItem={renderPerson}
          ListFooterComponent={isLoading ? PersonPlaceholderList : undefined}
        />
      );
    default:
      return (
        <List
          {...rows}
          renderItem={renderWideRow}
          ItemSeparatorComponent={Separator}
          ListHeaderComponent={ViewMoreLabel}
          ListFooterComponent={
            isLoading ? <ResultRowsPlaceholder count={isLoadingMore ? 1 : 6} /> : undefined
          }
        />
      );
  }
}

const styles = StyleSheet.create({ chips: { paddingHorizontal: 12, paddingBottom: 8 } });
