import { useEffect, useRef } from 'react';
import { useIsAnswered } from '@/hooks/core/render';
import { useEvent } from '@/hooks/core/useEvent';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { usePreviewPost, usePreviewPostId } from '@/hooks/posts/previewPost';
import type { UserPosts } from '@/hooks/posts/useUserPosts';

/**
 * The deck's pages. While the shown post is missing from a list that is being refetched, the deck
 * keeps the pages that it had: only the customer's own swipe leaves the post.
 */
const useSteadyPages = (items: readonly string[], postId: string | undefined) => {
  const pages = useRef(items);
  if (!postId || items.includes(postId) || !pages.current.includes(postId)) {
    pages.current = items;
  }
  return pages.current;
};

/** Pages through somebody's posts, and on to the post that the screen was opened for. */
export const useUserPostsDeck = ({
  items,
  storedLength,
  isLastPage,
  isLoading,
  fetchMore,
}: UserPosts) => {
  const pages = useSteadyPages(items, usePreviewPostId());
  const { postId, position, setPosition } = usePreviewPost(pages, items[0]);
  const isPresent = !!postId && items.includes(postId);
  const isAnswered = useIsAnswered(isLoading);

  useFetchMoreEffect({
    isLastPage,
    isLoading,
    dataLength: storedLength,
    // Until the server answers, the stored part of the list doesn't tell how near its end is.
    position: isAnswered && isPresent ? position : 0,
    fetchMore,
  });
  const seekPost = useEvent(() => {
    if (!isLoading) {
      fetchMore();
    }
  });
  useEffect(() => {
    if (storedLength > 0 && !isLastPage && !isPresent) {
      seekPost();
    }
  }, [storedLength, isLastPage, isPresent, isAnswered]);

  return {
    pages,
    postId,
    position,
    setPosition,
    /** The whole list is here, as it is now, and the post is not in it. */
    isMissing: isAnswered && !isLoading && isLastPage && !isPresent,
  };
};
