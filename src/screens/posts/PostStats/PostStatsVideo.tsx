/*
 * Plays a post's video as a backdrop, with a play badge over it while it is paused. The address
 * and the poster come from the store by postId, while the caller owns isPaused and so decides when
 * the video runs. A post with no address in the store draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { VideoPlayer } from '@/components/posts/VideoPlayer/VideoPlayer';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { centred } from '@/theme/fragments';
import { Icon } from '@/ui/Icon/Icon';

export function PostStatsVideo({ postId, isPaused }: { postId: string; isPaused: boolean }) {
  const url = useSelectorFor(post.selectors.selectVideo, postId);
  const poster = useSelectorFor(post.selectors.selectPoster, postId);
  if (!url) {
    return null;
  }
  return (
    <View style={styles.stage}>
      <VideoPlayer
        url={url}
        poster={poster}
        resume={!isPaused}
        disableManualPause
        disableFocusedPause
        hidePlay
      />
      {isPaused && (
        <View testID="PostStatsPlay" style={styles.badge}>
          <Icon name="play" size={24} color={COLORS.white} />
        </View>
      )}
    </View>
  );
}

/**
 * The stage and the badge inside it take no touches, so presses have to be handled by the caller.
 * A radius of 39, half of 78, makes the badge a circle.
 */
const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, ...centred, pointerEvents: 'none' },
  badge: {
    ...centred,
    position: 'absolute',
    width: 78,
    height: 78,
    borderRadius: 39,
    backgroundColor: COLORS.blueTransparent,
  },
});
