import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProductGrid } from '@/components/catalogue/ProductGrid/ProductGrid';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { PostTile } from '@/components/posts/PostTile/PostTile';
import { PersonHorizontalPlaceholder, PersonRow } from '@/components/search/PersonRow/PersonRow';
import { useOpenResult } from '@/components/search/SearchResult/result';
import { SearchResultItem } from '@/components/search/SearchResult/SearchResultItem';
import {
  RightArrow,
  Separator,
  WIDE_PICTURE_SIZE,
} from '@/components/search/SearchResult/SearchResultRow';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { _liveType, _postsType, _productsType, _userType } from '@/state/discover/constants';
import { post } from '@/state/posts/post';
import { listFilters } from '@/state/search/searchBoxFilters';
import { List, type ListEntry } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SemiBoldText } from '@/ui/Text/Text';
import { FilterChipsList } from './header';
import { useChosenFilters, useResultType } from './params';

/** Opens SearchBoxPreview, which needs the filters to load more of the same results. */
function ViewMorePostTile({ postId }: { postId: string }) {
  const type = useResultType();
  const [filters] = useChosenFilters();
  const open = useOpenResult(useSelectorFor(post.selectors.selectSearchInsights, postId));
  const onPress = useEvent(() =>
    open('SearchBoxPreview', { postId, type, ...(listFilters(filters).length > 0 && { filters }) }),
  );
  return <PostTile postId={postId} onPress={onPress} />;
}

function ViewMoreWideRow({ id }: { id: string }) {
  return <SearchResultItem type={useResultType()} id={id} wide />;
}

function ViewMoreLabel() {
  return (
    <SemiBoldText style={styles.label}>
      {useNavigationParam('SearchBoxViewMore', 'label')}
    </SemiBoldText>
  );
}

function PersonPlaceholderList() {
  return (
    <ShimmerLoader isLoading style={styles.loader}>
      <PersonHorizontalPlaceholder />
      <PersonHorizontalPlaceholder />
      <PersonHorizontalPlaceholder />
    </ShimmerLoader>
  );
}

/** Shimmers in the place of brands or collections that are still to come. */
function ResultRowsPlaceholder({ count }: { count: number }) {
  return (
    <ShimmerLoader isLoading style={styles.loader}>
      {Array.from({ length: count }, (_, index) => (
        <Fragment key={String(index)}>
          {index > 0 && <Separator />}
          <View style={styles.row}>
            <LoaderPlaceholder
              width={WIDE_PICTURE_SIZE}
              height={WIDE_PICTURE_SIZE}
              borderRadius={8}
              marginBottom={0}
            />
            <View style={styles.lines}>
              <LoaderPlaceholder width={100} height={12} marginBottom={0} />
              <LoaderPlaceholder width={130} height={16} marginBottom={0} />
              <LoaderPlaceholder width={70} height={12} marginBottom={0} />
            </View>
            <RightArrow />
          </View>
        </Fragment>
      ))}
    </ShimmerLoader>
  );
}

type Props = {
  type: string;
  ids: readonly string[];
  groupKey: string;
  /** Also while a further page loads. */
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The header then shows the search text, and the chips of the filters stand above the list. */
  hasQuery: boolean;
  onEndReached: () => void;
};

const renderPost = ({ item }: ListEntry<string>) => <ViewMorePostTile postId={item} />;
const renderPerson = ({ item }: ListEntry<string>) => <PersonRow userId={item} />;
const renderWideRow = ({ item }: ListEntry<string>) => <ViewMoreWideRow id={item} />;

export function ViewMoreList({
  type,
  ids,
  groupKey,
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
    // `List` calls `onEndReached` once for each end: during a request the call would be lost.
    onEndReached: isLoading ? undefined : onEndReached,
    contentContainerStyle: { paddingBottom: bottomInset },
  };
  switch (type) {
    case _postsType:
    case _liveType:
      return (
        <PostsGrid
          data={ids}
          groupKey={groupKey}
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
          groupKey={groupKey}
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

const styles = StyleSheet.create({
  loader: { alignItems: 'stretch' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  lines: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
  label: { marginLeft: 16, fontSize: 12, lineHeight: 15, textTransform: 'uppercase' },
  chips: { paddingHorizontal: 12, paddingBottom: 8 },
});
