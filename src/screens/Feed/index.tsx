import { useEffect, useState } from 'react';
import { useFetchFeed } from '@/hooks/feed/useFetchFeed';
import { useFetchMoreFeed } from '@/hooks/feed/useFetchMoreFeed';
import { usePrefetchUser } from '@/hooks/feed/usePrefetchUser';
import { useSendGuestVotes } from '@/hooks/feed/useSendGuestVotes';
import { useShowErrors } from '@/hooks/feed/useShowErrors';
import { useTemplateFeed } from '@/hooks/feed/useTemplateFeed';
import { useAppSelector } from '@/hooks/store';
import { feed } from '@/state/feed/feed';
import { FeedCompanions } from './FeedCompanions';
import { FeedLayout } from './FeedLayout';

/** Milliseconds that the first look has the phone to itself. */
const FIRST_LOOK = 1000;

const useIsFirstLookOver = () => {
  const isWaiting = useAppSelector(feed.selectors.selectIsUnfetched);
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (isWaiting) {
      return;
    }
    const timer = setTimeout(() => setOver(true), FIRST_LOOK);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return isOver;
};

/** The Feed: the first tab, and the only one whose code is loaded with the app. */
export default function FeedTabRoot() {
  useFetchFeed();
  useShowErrors();
  useSendGuestVotes();
  useTemplateFeed();
  useFetchMoreFeed();
  usePrefetchUser();
  const isFirstLookOver = useIsFirstLookOver();
  return (
    <>
      {isFirstLookOver && <FeedCompanions />}
      <FeedLayout />
    </>
  );
}
