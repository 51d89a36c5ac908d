import type { ComponentProps } from 'react';
import { LivePost } from '@/components/live/LivePost/LivePost';
import { PostCard } from '@/components/posts/PostCard/PostCard';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';

/** A page of a preview's deck: a look or a live show. */
export function PostPreviewItem(props: ComponentProps<typeof PostCard>) {
  const isLive = useSelectorFor(post.selectors.selectIsLive, props.postId);
  return isLive ? <LivePost liveId={props.postId} /> : <PostCard {...props} />;
}
