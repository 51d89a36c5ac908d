import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { isBrokenGoogleBot } from '../device';
import { CachingImage } from './cache';
import type { CachedImageProps, PictureProps } from './types';

export { preload } from './cache';
export type { CachedImageProps, ImagePriority, ImageSource, RemoteSource } from './types';

const PlainImage = ({ style, ...props }: PictureProps) => (
  <Image {...props} style={style as StyleProp<ImageStyle>} />
);

/** An image with a cache; a plain one for the crawler, which cannot run that. */
export function CachedImage({ children, style, ...props }: CachedImageProps) {
  const Picture = isBrokenGoogleBot ? PlainImage : CachingImage;
  // Only where none are given: children that come and go (`isNew && …`) must not load it anew.
  if (children === undefined) {
    return <Picture {...props} style={style} />;
  }
  return (
    <View style={[styles.box, style]}>
      <Picture {...props} style={styles.fill} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  // Without a size, a picture of the app's own would keep that of its file.
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
