import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterFirstLook, useEndFirstLook, useLimitFirstLook } from '@/hooks/core/firstLook';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { feed } from '@/state/feed/feed';
import { feedTemplate } from '@/state/feed/feedTemplate';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { FeedSwiper } from './FeedSwiper';
import { useFetchFeed, useFetchMoreFeed } from './useFetchFeed';
import { useShowErrors } from './useShowErrors';

const FeedFrame = afterFirstLook(() => import('./FeedFrame'));

const { selectActiveItem, selectIsUnfetched, selectHasItems, selectTemplateHash } = feed.selectors;

const selectIsEmpty = (state: AppState) => !selectIsUnfetched(state) && !selectHasItems(state);

const selectAuthor = (state: AppState) => post.selectors.selectUser(state, selectActiveItem(state));

/** Remembers which posts of a curated feed a guest has left behind. */
const useTemplateFeed = () => {
  const getState = useGetState();
  const setExcludeId = useAction(feedTemplate.creators.setExcludeId);
  const shown = useAppSelector(selectActiveItem);
  const templateHash = useAppSelector(selectTemplateHash);
  const before = useRef<string>(undefined);
  useEffect(() => {
    const id = before.current;
    before.current = shown;
    if (id && templateHash && !auth.selectors.selectIsAuthenticated(getState())) {
      setExcludeId({ templateHash, id });
    }
  }, [shown, templateHash]);
};

/** Loads the profile of the shown post's author, for the customer who opens it next. */
const usePrefetchUser = () => {
  const getState = useGetState();
  const fetch = useAction(user.creators.fetch);
  const author = useAppSelector(selectAuthor);
  useEffect(() => {
    const state = getState();
    if (
      author &&
      !user.selectors.selectIsFullProfileLoaded(state, author) &&
      !user.selectors.selectItemLoading(state, author)
    ) {
      fetch({ data: author });
    }
  }, [author]);
};

/** Memoised, since the hooks below render the screen again at every page. */
const Layout = memo(() => (
  <View style={styles.screen}>
    <FeedSwiper />
    <FeedFrame />
  </View>
));

/** The Feed: the first tab, and the only one whose code is loaded with the app. */
export default function FeedTabRoot() {
  useFetchFeed();
  useShowErrors();
  useTemplateFeed();
  useFetchMoreFeed();
  usePrefetchUser();
  // An empty feed ends the first look too: what tells the customer about it is only loaded then.
  useEndFirstLook(useAppSelector(selectIsEmpty));
  useLimitFirstLook();
  return <Layout />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
