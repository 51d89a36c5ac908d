import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { CachedImage } from '@/platform/image';
import { Spinner } from '@/platform/spinner';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { getImage, getThumbImage } from '@/utils/pictures';

const PICTURE = { resizeMode: 'cover', testID: ACCESSIBILITY.PostImage } as const;

/** The photo of a post's page: its thumbnail comes first, and the whole picture covers it. */
export function PostImageLayer({ postId }: { postId: string }) {
  const url = useSelectorFor(post.selectors.selectImage, postId);
  const [isLoaded, setLoaded] = useState(false);
  const [thumb, whole] = useMemo(
    () =>
      [
        { uri: getThumbImage(url), priority: 'high' },
        { uri: getImage(url), priority: 'normal' },
      ] as const,
    [url],
  );
  const endLoad = useCallback(() => setLoaded(true), []);
  return (
    <View style={styles.page}>
      {url && (
        <>
          <CachedImage {...PICTURE} source={thumb} onLoadEnd={endLoad} style={styles.page} />
          <CachedImage {...PICTURE} source={whole} onLoadEnd={endLoad} style={styles.page} />
          {!isLoaded && <Spinner color={COLORS.grey5} style={styles.page} />}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
