import { useCallback, useEffect, useMemo } from 'react';
import { useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useOnOpenedAgain, useRouteKey, useRouteParams } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import type { AppState } from '@/state/kit';
import { postPreview } from '@/state/posts/postPreview';

const usePostIdParam = () => (useRouteParams()?.postId as string | null | undefined) ?? undefined;

/** The post that this screen's deck shows. */
export const usePreviewPostId = () => {
  const screenKey = useRouteKey();
  const given = usePostIdParam();
  return useSelectorFor(postPreview.selectors.selectPost, screenKey) || given;
};

/** Selects a value of the shown post. */
export const usePreviewPostSelector = <Result>(
  select: (state: AppState, postId: string | undefined) => Result,
) => {
  const postId = usePreviewPostId();
  return useSelectorFor(select, postId);
};

/** Shows another post of the deck. */
export const useSetPreviewPost = () => {
  const screenKey = useRouteKey();
  const setPost = useAction(postPreview.creators.setPost);
  return useCallback((postId: string) => setPost({ screenKey, postId }), [setPost, screenKey]);
};

/**
 * Which post a deck shows, and where it stands in the deck's list. The post stays while the list
 * around it grows.
 */
export const usePreviewPost = (list: readonly string[], firstId?: string) => {
  const screenKey = useRouteKey();
  const reset = useAction(postPreview.creators.reset);
  const setPreviewPost = useSetPreviewPost();
  const shownId = usePreviewPostId();

  const showIfNone = useEvent((id: string) => {
    if (!shownId) {
      setPreviewPost(id);
    }
  });
  useEffect(() => {
    if (firstId) {
      showIfNone(firstId);
    }
  }, [firstId]);

  const given = usePostIdParam();
  useOnChange(given, previous => {
    if (previous && given) {
      setPreviewPost(given);
    }
  });

  // The same look was tapped again, and the deck may show another one by now.
  useOnOpenedAgain(() => {
    if (given) {
      setPreviewPost(given);
    }
  });

  useUnmountEffect(() => reset(screenKey));

  const postId = shownId || firstId;
  const position = useMemo(() => (postId ? Math.max(0, list.indexOf(postId)) : 0), [postId, list]);
  const setPosition = useCallback(
    (index: number) => setPreviewPost(list[index] ?? ''),
    [setPreviewPost, list],
  );
  return { postId, position, setPosition };
};
