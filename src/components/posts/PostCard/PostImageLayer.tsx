import { StyleSheet } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { ACCESSIBILITY } from '@/theme/ids';
import { ProgressiveImage } from './ProgressiveImage';

/** The photo of a post's page. */
export function PostImageLayer({ postId }: { postId: string }) {
  return (
    <ProgressiveImage
      url={useSelectorFor(post.selectors.selectImage, postId)}
      resizeMode="cover"
      testID={ACCESSIBILITY.PostImage}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({
  page: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
