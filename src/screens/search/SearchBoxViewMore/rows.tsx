import { StyleSheet } from 'react-native';
import { PostTile } from '@/components/posts/PostTile/PostTile';
import { useOpenResult } from '@/components/search/SearchResult/result';
import { SearchResultItem } from '@/components/search/SearchResult/SearchResultItem';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { post } from '@/state/posts/post';
import { listFilters } from '@/state/search/selectedFilters';
import { SemiBoldText } from '@/ui/Text/Text';
import { useChosenFilters, useResultType } from './params';

/** Opens the deck, which needs the filters to go on with the same list. */
export function ViewMorePostTile({ postId }: { postId: string }) {
  const type = useResultType();
  const [filters] = useChosenFilters();
  const open = useOpenResult(useSelectorFor(post.selectors.selectSearchInsights, postId));
  const onPress = useEvent(() =>
    open('SearchBoxPreview', { postId, type, ...(listFilters(filters).length > 0 && { filters }) }),
  );
  return <PostTile postId={postId} onPress={onPress} />;
}

export function ViewMoreWideRow({ id }: { id: string }) {
  return <SearchResultItem type={useResultType()} id={id} wide />;
}

export function ViewMoreLabel() {
  return (
    <SemiBoldText style={styles.label}>
      {useNavigationParam('SearchBoxViewMore', 'label')}
    </SemiBoldText>
  );
}

const styles = StyleSheet.create({
  label: { marginLeft: 16, fontSize: 12, lineHeight: 15, textTransform: 'uppercase' },
});
