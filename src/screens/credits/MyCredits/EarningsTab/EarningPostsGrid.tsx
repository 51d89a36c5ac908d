import { List, type ListEntry } from '@/ui/List/List';
import { EarningPostPlaceholder, EarningPostTile } from './EarningPostTile';
import { EarningsHeader } from './EarningsHeader';
import { NoEarningPostsCard } from './NoEarningPostsCard';

const GAP = 8;
const SIDE_INSET = 16;

const renderTile = ({ item }: ListEntry<string>) => <EarningPostTile postId={item} />;

type Props = {
  data: readonly string[];
  isUnfetched: boolean;
  isLoadingMore: boolean;
  bottomInset: number;
  onEndReached: () => void;
};

/** The whole tab is this one list: all that stands above the posts is its header. */
export function EarningPostsGrid({ isUnfetched, bottomInset, ...list }: Props) {
  return (
    <List
      {...list}
      testID="earningPosts"
      renderItem={renderTile}
      keyExtractor={String}
      numColumns={2}
      columnGap={GAP}
      rowGap={GAP}
      sideInset={SIDE_INSET}
      isLoading={isUnfetched}
      Placeholder={EarningPostPlaceholder}
      placeholderCount={4}
      ListHeaderComponent={EarningsHeader}
      ListEmptyComponent={NoEarningPostsCard}
      contentContainerStyle={{ paddingBottom: bottomInset || SIDE_INSET }}
    />
  );
}
