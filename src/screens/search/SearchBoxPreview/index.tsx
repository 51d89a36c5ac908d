import { useEffect } from 'react';
import { Platform } from 'react-native';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewItem } from '@/components/posts/PostPreviewItem/PostPreviewItem';
import { PostPreviewLayout } from '@/components/posts/PostPreviewLayout/PostPreviewLayout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { usePreviewPost } from '@/hooks/posts/previewPost';
import { useDeckPages } from '@/hooks/posts/useDeckPages';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { useSearchQuery, useSearchResults } from '@/hooks/search/useSearchResults';
import { t } from '@/i18n/t';
import { _liveType } from '@/state/discover/constants';
import { searchBoxLives, searchBoxPosts } from '@/state/search/searchBox';
import { filtersToRequestPayload } from '@/state/search/searchBoxFilters';

/** A browser has no gesture or key that goes back. */
const NEEDS_BACK_BUTTON = Platform.OS === 'web';

const renderPost = (id: string) => <PostPreviewItem postId={id} inUserProfile />;

/** The looks or the shows that the search box found, as a deck. */
export default function SearchBoxPreview() {
  const isLive = useNavigationParam('SearchBoxPreview', 'type') === _liveType;
  const slice = isLive ? searchBoxLives : searchBoxPosts;
  const { ids, isLoading, fetchFirstPage, fetchNextPage } = useSearchResults(slice, {
    ...filtersToRequestPayload(useNavigationParam('SearchBoxPreview', 'filters')),
    ...useSearchQuery(),
  });
  useMountEffect(() => {
    if (ids.length === 0) {
      fetchFirstPage();
    }
  });
  const pages = useDeckPages(ids, isLoading);
  const isEmpty = pages.length === 0;
  usePopulatePosts(pages);

  const { postId, position, setPosition } = usePreviewPost(pages);
  // If the results lack the opened post, the deck and the header's menu turn to their first one.
  const isMissing = !isEmpty && pages[position] !== postId;
  useEffect(() => {
    if (isMissing) {
      setPosition(0);
    }
  }, [isMissing, setPosition]);

  useFetchMoreEffect({
    isLastPage: useAppSelector(slice.selectors.selectIsLastPage),
    isLoading,
    dataLength: ids.length,
    position,
    fetchMore: fetchNextPage,
  });
  const onVote = useOnVote({ postId, position });

  return (
    // Live shows have a header of their own.
    <PostPreviewLayout
      pagePostId={pages[position]}
      isLoaderVisible={isEmpty}
      hideHeader={isLive && !(isEmpty && NEEDS_BACK_BUTTON)}
    >
      <PostSwiper
        data={pages}
        position={position}
        setPosition={setPosition}
        renderItem={renderPost}
        onSwipe={onVote}
        voteUpText={t('feed.keepIt')}
        voteDownText={t('feed.returnIt')}
      />
    </PostPreviewLayout>
  );
}
