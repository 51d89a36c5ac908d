import { StyleSheet } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { PostTile, type PostTileProps } from './PostTile';

/** A post as one of a product's pictures: it fills its slide, without votes. */
export function PostSlideTile(props: PostTileProps) {
  return (
    <PostTile
      hideVotes
      hideDiscover
      showVoteResult={false}
      hasPlayButton={useSelectorFor(post.selectors.selectIsVideo, props.postId)}
      style={styles.slide}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, width: '100%', height: 'auto', marginHorizontal: 0, borderRadius: 0 },
});
