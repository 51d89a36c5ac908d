import { Image, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import type { PictureProps, Preload } from './types';

/** An image with a disk cache, by expo-image. */
export function CachingImage({ source, resizeMode = 'cover', style, ...props }: PictureProps) {
  const remote = typeof source === 'object' && 'blurhash' in source ? source : undefined;
  return (
    <Image
      {...props}
      source={source}
      // Clears the picture when a list recycles the view for another item.
      recyclingKey={typeof source === 'object' ? source.uri : String(source)}
      contentFit={resizeMode}
      cachePolicy="memory-disk"
      priority={remote?.priority}
      placeholder={remote?.blurhash ? { blurhash: remote.blurhash } : undefined}
      placeholderContentFit="cover"
      style={style as StyleProp<ImageStyle>}
    />
  );
}

export const preload: Preload = sources => {
  if (sources.length > 0) {
    void Image.prefetch(
      sources.map(({ uri }) => uri),
      'memory-disk',
    );
  }
};
