import { useCallback } from 'react';
import { useRouteParams } from '@/hooks/core/navigation';

type Deck = { isLastPage: boolean | undefined; lastPostId: string | undefined };

/** Takes the grid that opened a deck back to its top once the deck's last post has been voted on. */
export const useScrollOnVote = ({ isLastPage, lastPostId }: Deck) => {
  const scrollToTop = useRouteParams()?.rootScrollToTop;
  return useCallback(
    (postId: string) => {
      if (typeof scrollToTop === 'function' && isLastPage && postId === lastPostId) {
        scrollToTop();
      }
    },
    [scrollToTop, isLastPage, lastPostId],
  );
};
