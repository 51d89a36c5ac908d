import type { ComponentProps } from 'react';
import { LivePost } from '@/components/LivePost/LivePost';
import { PostCard } from '@/components/PostCard/PostCard';
import { useAppSelector } from '@/hooks/store';
import { post } from '@/state/posts/post';

/** A page of a preview's deck: a look or a live show. */
export const PostPreviewItem = (props: ComponentProps<typeof PostCard>) => {
  const isLive = useAppSelector(state => post.selectors.selectIsLive(state, props.postId));
  return isLive ? <LivePost liveId={props.postId} /> : <PostCard {...props} />;
};
