import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage, type CachedImageProps } from '@/platform/image';
import { Spinner } from '@/platform/spinner';
import { COLORS } from '@/theme/colors';
import { getImage, getThumbImage } from '@/utils/pictures';

type Props = Omit<CachedImageProps, 'source' | 'style'> & {
  /** The picture's address without its file extension. */
  url: string | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A large picture: its thumbnail comes first, and the whole one covers it. */
export function ProgressiveImage({ url, style, children, onLoadEnd, ...props }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  const [thumb, whole] = useMemo(
    () =>
      [
        { uri: getThumbImage(url), priority: 'high' },
        { uri: getImage(url), priority: 'normal' },
      ] as const,
    [url],
  );
  const endLoad = useCallback(() => {
    if (!isLoaded) {
      setLoaded(true);
      onLoadEnd?.();
    }
  }, [isLoaded, onLoadEnd]);
  return (
    <View style={style}>
      {url && (
        <>
          <CachedImage {...props} source={thumb} onLoadEnd={endLoad} style={styles.fill} />
          <CachedImage {...props} source={whole} onLoadEnd={endLoad} style={styles.fill} />
          {!isLoaded && <Spinner color={COLORS.grey5} style={styles.fill} />}
        </>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
