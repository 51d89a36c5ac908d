import { useFetchFeed } from '@/hooks/feed/useFetchFeed';
import { useFetchMoreFeed } from '@/hooks/feed/useFetchMoreFeed';
import { usePrefetchUser } from '@/hooks/feed/usePrefetchUser';
import { useSendGuestVotes } from '@/hooks/feed/useSendGuestVotes';
import { useShowErrors } from '@/hooks/feed/useShowErrors';
import { useTemplateFeed } from '@/hooks/feed/useTemplateFeed';
import { FeedLayout } from './FeedLayout';

/** The Feed: the first tab, and the only one whose code is loaded with the app. */
export default function FeedTabRoot() {
  useFetchFeed();
  useShowErrors();
  useSendGuestVotes();
  useTemplateFeed();
  useFetchMoreFeed();
  usePrefetchUser();
  return <FeedLayout />;
}
