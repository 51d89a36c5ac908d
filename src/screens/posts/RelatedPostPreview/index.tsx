import { useMemo } from 'react';
import { TrackedBackButton } from '@/components/catalogue/TrackedBackButton/TrackedBackButton';
import { PostDeck } from '@/components/posts/PostDeck/PostDeck';
import { SourceContextProvider, useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { useScrollOnVote } from '@/hooks/feed/useScrollOnVote';
import { useDeckPages } from '@/hooks/posts/useDeckPages';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { useBackGestureOverShows, usePostDeck } from '@/hooks/posts/usePostDeck';
import { usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { brand } from '@/state/catalogue/brand';
import { categoryPosts } from '@/state/catalogue/categoryPosts';
import { FETCH_ITEMS_LIMIT as BRAND_PAGE_SIZE } from '@/state/catalogue/constants';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { FETCH_ITEMS_LIMIT, relatedPosts } from '@/state/catalogue/relatedPosts';
import { customBox } from '@/state/orders/customBox';
import { COLORS } from '@/theme/colors';

const NO_POSTS: readonly string[] = [];

const WhiteBackButton = () => <TrackedBackButton fill={COLORS.white} />;

/** The posts of the brand's active category. An empty list is near its end: that fetches page one. */
function BrandPostsPreviewDeck({ brandId }: { brandId: string }) {
  const { creators, selectors } = categoryPosts;
  const category = useSelectorFor(brand.selectors.selectActiveCategory, brandId);
  const data = useAppSelector(state => selectors.selectItems(state, brandId, category));
  const page = useAppSelector(state => selectors.selectNextPage(state, brandId, category));
  const isLastPage = useAppSelector(state => selectors.selectIsLastPage(state, brandId, category));
  const isLoading = useAppSelector(state => selectors.selectIsLoading(state, brandId, category));
  const fetchMore = useAction(creators.fetchMore);

  const pages = useDeckPages(data, isLoading);
  const deck = usePostDeck(pages, FEED_ACCESS_KEYS.discover, data[0]);
  usePostLoadedTracking(deck.postId);
  useFetchMoreEffect({
    isLastPage,
    isLoading,
    dataLength: data.length,
    position: deck.position,
    fetchMore: () => fetchMore({ data: { page, brandId, category, limit: BRAND_PAGE_SIZE } }),
  });
  return (
    <PostDeck
      deck={deck}
      scrollToTop={useScrollOnVote({ isLastPage, lastPostId: data.at(-1) })}
      headerLeft={WhiteBackButton}
      isLoaderVisible={pages.length === 0}
    />
  );
}

/** The posts that came with the product's family, then all others about the product. */
function RelatedPostsPreviewDeck() {
  const { creators, selectors } = relatedPosts;
  const productId = useNavigationParam('RelatedPostPreview', 'relatedProductId');
  const sizelessSku = useNavigationParam('RelatedPostPreview', 'sizelessSku');
  const sample = useSelectorFor(productSizeless.selectors.selectPostsSample, sizelessSku);
  const related = useSelectorFor(selectors.selectItems, productId);
  const page = useSelectorFor(selectors.selectNextPage, productId);
  const isLastPage = useSelectorFor(selectors.selectIsLastPage, productId);
  const isLoading = useSelectorFor(selectors.selectNegativeItemLoading, productId);
  const fetchMore = useAction(creators.fetchMore);
  const data = useMemo(() => [...new Set([...sample, ...related])], [sample, related]);

  const pages = useDeckPages(data, isLoading);
  const deck = usePostDeck(pages, FEED_ACCESS_KEYS.discover, related[0]);
  usePopulatePosts(sample);
  usePostLoadedTracking(deck.postId);
  useFetchMoreEffect({
    isLastPage,
    isLoading,
    dataLength: related.length,
    position: deck.position,
    fetchMore: () => {
      if (productId) {
        fetchMore({ data: { page, limit: FETCH_ITEMS_LIMIT, productId } });
      }
    },
  });
  return (
    <PostDeck
      deck={deck}
      scrollToTop={useScrollOnVote({ isLastPage, lastPostId: related.at(-1) })}
      headerLeft={WhiteBackButton}
      hideHeader={useBackGestureOverShows(deck.postId)}
      isLoaderVisible={isLoading && pages.length === 0}
    />
  );
}

/** The posts of a box, as the box's own screen loaded them. */
function BoxPostsPreviewDeck({ boxId }: { boxId: string }) {
  const data = useSelectorFor(customBox.selectors.selectPosts, boxId);
  const deck = usePostDeck(data, FEED_ACCESS_KEYS.getMyBox, data[0]);
  usePostLoadedTracking(deck.postId);
  return <PostDeck deck={deck} isLoaderVisible={data.length === 0} />;
}

function CustomPostsPreviewDeck() {
  const data = useNavigationParam('RelatedPostPreview', 'data') ?? NO_POSTS;
  const firstId = useNavigationParam('RelatedPostPreview', 'initialPostId') ?? data[0];
  return <PostDeck deck={usePostDeck(data, FEED_ACCESS_KEYS.custom, firstId)} />;
}

function ChosenDeck() {
  const brandId = useNavigationParam('RelatedPostPreview', 'brandId');
  const boxId = useNavigationParam('RelatedPostPreview', 'boxId');
  const isCustom = useNavigationParam('RelatedPostPreview', 'customPreview');
  if (brandId) {
    return <BrandPostsPreviewDeck brandId={brandId} />;
  }
  if (boxId) {
    return <BoxPostsPreviewDeck boxId={boxId} />;
  }
  return isCustom ? <CustomPostsPreviewDeck /> : <RelatedPostsPreviewDeck />;
}

/** The posts of a product, a brand or a box, or those that the opener names. */
export default function RelatedPostPreview() {
  return (
    <SourceContextProvider value={useCartSource()}>
      <ChosenDeck />
    </SourceContextProvider>
  );
}
