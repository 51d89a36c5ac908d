import { useEndFirstLook } from '@/hooks/core/firstLook';
import { useAppSelector } from '@/hooks/core/store';
import { useFetchFeed } from '@/hooks/feed/useFetchFeed';
import { useFetchMoreFeed } from '@/hooks/feed/useFetchMoreFeed';
import { usePrefetchUser } from '@/hooks/feed/usePrefetchUser';
import { useShowErrors } from '@/hooks/feed/useShowErrors';
import { useTemplateFeed } from '@/hooks/feed/useTemplateFeed';
import { feed } from '@/state/feed/feed';
import type { AppState } from '@/state/kit';
import { FeedLayout } from './FeedLayout';

const { selectIsUnfetched, selectHasItems } = feed.selectors;

const selectIsEmpty = (state: AppState) => !selectIsUnfetched(state) && !selectHasItems(state);

/** The Feed: the first tab, and the only one whose code is loaded with the app. */
export default function FeedTabRoot() {
  useFetchFeed();
  useShowErrors();
  useTemplateFeed();
  useFetchMoreFeed();
  usePrefetchUser();
  // There will be no look: the customer needs to be told why.
  useEndFirstLook(useAppSelector(selectIsEmpty));
  return <FeedLayout />;
}
