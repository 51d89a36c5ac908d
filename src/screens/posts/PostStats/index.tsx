import { useEffect, useState } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { postStats } from '@/state/credits/postStats';
import { PostStatsView } from './PostStatsView';

/** How one of a creator's posts did, on a sheet over its video. */
export default function PostStats() {
  const postId = useNavigationParam('PostStats', 'postId', '');
  const fetch = useAction(postStats.creators.fetch);
  useEffect(() => {
    fetch({ data: { id: postId } });
  }, [postId, fetch]);
  const [isPaused, setPaused] = useState(true);
  return (
    <PostStatsView
      postId={postId}
      isLoading={useSelectorFor(postStats.selectors.selectIsUnfetched, postId)}
      isPaused={isPaused}
      onPress={() => setPaused(!isPaused)}
    />
  );
}
