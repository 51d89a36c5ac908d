import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useIsFocused } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { post } from '@/state/posts/post';
import { populatePosts } from '@/state/posts/requests';

/**
 * Loads the whole records of posts that are known only by id or in their short form. An id is asked
 * for when it joins the list, and only if the screen is in front then.
 */
export const usePopulatePosts = (postIds: readonly string[]) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const previous = useRef<readonly string[]>([]);
  const populate = useEvent(() => {
    const known = new Set([...previous.current, ...post.selectors.selectPopulatedIds(getState())]);
    const wanted = [...new Set(postIds)].filter(id => !known.has(id));
    previous.current = postIds;
    if (isFocused && wanted.length > 0) {
      dispatch(populatePosts.creators.fetch({ data: wanted }));
    }
  });
  useEffect(populate, [postIds]);
};
