import { useEffect, useMemo, useRef } from 'react';
import { Platform } from 'react-native';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewItem } from '@/components/posts/PostPreviewItem/PostPreviewItem';
import { PostPreviewLayout } from '@/components/posts/PostPreviewLayout/PostPreviewLayout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useIsAnswered } from '@/hooks/core/render';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { usePreviewPost } from '@/hooks/posts/previewPost';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { useSearchQuery, useSearchResults } from '@/hooks/search/useSearchResults';
import { t } from '@/i18n/t';
import { _liveType } from '@/state/discover/constants';
import { post } from '@/state/posts/post';
import { searchBoxLives, searchBoxPosts } from '@/state/search/searchBox';
import { filtersToRequestPayload } from '@/state/search/selectedFilters';

/** A browser has no gesture or key that goes back. */
const NEEDS_BACK_BUTTON = Platform.OS === 'web';

const renderPost = (id: string) => <PostPreviewItem postId={id} inUserProfile />;

/**
 * The results, headed by the tapped one if they lack it. The search box shows the results of one
 * text until those of the next are there, and a tap on them must open what was tapped.
 */
const usePages = (ids: readonly string[], isAnswered: boolean) => {
  const tappedId = useNavigationParam('SearchBoxPreview', 'postId');
  const isKnown = !!useSelectorFor(post.selectors.selectItem, tappedId);
  // It stays in front when a further page brings it, or the pages would move under the customer.
  const head = useRef<string>(undefined);
  if (tappedId && isKnown && isAnswered && !ids.includes(tappedId)) {
    head.current = tappedId;
  }
  const first = head.current;
  return useMemo(() => (first ? [...new Set([first, ...ids])] : ids), [first, ids]);
};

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
  const isAnswered = useIsAnswered(isLoading);
  const pages = usePages(ids, isAnswered || ids.length > 0);
  const isEmpty = pages.length === 0;
  usePopulatePosts(pages);

  const { postId, position, setPosition } = usePreviewPost(pages);
  // The first page stands in for a post that the list lacks. The header's menu must mean that page.
  const isMissing = !isEmpty && pages[position] !== postId;
  useEffect(() => {
    if (isMissing) {
      setPosition(0);
    }
  }, [isMissing, setPosition]);

  useFetchMoreEffect({
    isLastPage: useAppSelector(slice.selectors.selectIsLastPage),
    isLoading,
    dataLength: pages.length,
    position,
    fetchMore: fetchNextPage,
  });
  const onVote = useOnVote({ postId, position });

  return (
    // The page of a show brings its own header.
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
