import { useMountEffect } from '@/hooks/core/lifecycle';
import { useGetState } from '@/hooks/core/store';
import { getSharedPost } from '@/hooks/posts/trackShared';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { post } from '@/state/posts/post';
import type { ShareOption } from './options';

type Shared = { context?: string; postId?: string };

/** Tracks that the sheet opened. Returns a function that tracks its closing without a choice. */
export const useTrackShareMediaLoaded = ({ context, postId }: Shared) => {
  useMountEffect(() => track(ACTION_NAMES.SHARE_MEDIA_LOADED, { context, postId }));
  return () => track(ACTION_NAMES.SHARE_MEDIA_CLOSED, { context, postId });
};

export const useTrackShareOptionPressed = ({ context, postId }: Shared) => {
  const getState = useGetState();
  return (option: ShareOption) => {
    const state = getState();
    track(ACTION_NAMES.SHARE_MEDIA_OPTION_PRESSED, {
      context,
      option,
      ...getSharedPost(state, postId),
      postedByMe: post.selectors.selectIsMyPost(state, postId),
      isAuthenticated: auth.selectors.selectIsAuthenticated(state),
    });
  };
};
