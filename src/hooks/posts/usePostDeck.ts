import { useEffect } from 'react';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useOnVote } from '@/hooks/feed/useOnVote';
import type { FeedAccess } from '@/platform/analytics/eventValues';
import { post } from '@/state/posts/post';
import { usePreviewPost } from './previewPost';

/**
 * A deck over `data`: which post shows, and what a vote on it does. `firstId` counts only where the
 * screen was not opened on a post.
 */
export const usePostDeck = (data: readonly string[], access: FeedAccess, firstId?: string) => {
  const { postId, position, setPosition } = usePreviewPost(data, firstId);
  const onSwipe = useOnVote({ access, postId, position });
  return { data, postId, position, setPosition, onSwipe };
};

export type Deck = ReturnType<typeof usePostDeck>;

/** A swipe to the side votes on a look; over a live show it goes back. Says whether a show is on. */
export const useBackGestureOverShows = (postId: string | undefined) => {
  const isLive = useSelectorFor(post.selectors.selectIsLive, postId);
  const { setParams } = useNavigation();
  // Whoever opens the route again replaces its parameters.
  const disableGestures = useRouteParams()?.disableGestures;
  useEffect(() => {
    if (disableGestures !== !isLive) {
      setParams({ disableGestures: !isLive });
    }
  }, [isLive, disableGestures, setParams]);
  return isLive;
};
