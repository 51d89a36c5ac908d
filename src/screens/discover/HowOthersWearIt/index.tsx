import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { fetchPostByHash } from '@/api/endpoints/posts';
import { TrackedBackButton } from '@/components/catalogue/TrackedBackButton/TrackedBackButton';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useLeave } from '@/hooks/discover/useLeave';
import { t } from '@/i18n/t';
import { FETCH_ITEMS_LIMIT, relatedPosts } from '@/state/catalogue/relatedPosts';
import { dropRepeats } from '@/state/discover/searchSelectors';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

const { creators, selectors } = relatedPosts;

/** A link names a post: the screen turns to the product in it, or closes. */
const useFetchDeeplinking = () => {
  const { setParams } = useNavigation();
  const postHash = useNavigationParam('HowOthersWearIt', 'postHash');
  const leave = useLeave();
  // No clean-up of the effect below could do this: it runs as soon as the effect clears `postHash`.
  const awaited = useRef<string>(undefined);
  useMountEffect(() => () => {
    awaited.current = undefined;
  });
  useEffect(() => {
    if (!postHash) {
      return;
    }
    awaited.current = postHash;
    setParams({ postHash: null });
    void fetchPostByHash(postHash).then(response => {
      if (awaited.current !== postHash) {
        return;
      }
      const productId = response.ok ? response.data?.data?.item?._id : undefined;
      if (productId) {
        setParams({ productId });
      } else {
        leave();
      }
    });
  }, [postHash, leave]);
};

/** The looks that show one product. Its own screen has often loaded the first page already. */
export default function HowOthersWearIt() {
  useFetchDeeplinking();
  const { bottomInset } = useLayout();
  const getState = useGetState();
  const dispatch = useDispatch();
  const productId = useNavigationParam('HowOthersWearIt', 'productId');
  const load = () => {
    const state = getState();
    const isStarted =
      selectors.selectNextPage(state, productId) || selectors.selectItemLoading(state, productId);
    if (productId && !isStarted) {
      dispatch(creators.fetch({ data: { productId, limit: FETCH_ITEMS_LIMIT } }));
    }
  };
  useLoad(load, [productId], useSelectorFor(selectors.selectItemHasFailedToLoad, productId));
  const fetchMore = () => {
    const page = selectors.selectNextPage(getState(), productId);
    if (productId && page && selectors.selectCanFetchMore(getState(), productId)) {
      dispatch(creators.fetchMore({ data: { productId, page, limit: FETCH_ITEMS_LIMIT } }));
    }
  };
  return (
    <ScreenHeader title={t('howOthersWearIt.title')} headerLeft={TrackedBackButton}>
      <PostsGrid
        data={useAppSelector(state => dropRepeats(selectors.selectItems(state, productId)))}
        arePostsLoading={useAppSelector(state => !selectors.selectItem(state, productId))}
        isMoreLoading={useSelectorFor(selectors.selectIsMoreLoading, productId)}
        onEndReached={fetchMore}
        contentContainerStyle={{ paddingTop: 24, paddingBottom: bottomInset || 16 }}
      />
    </ScreenHeader>
  );
}
