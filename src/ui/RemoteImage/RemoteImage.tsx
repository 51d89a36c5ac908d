import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage, type CachedImageProps, type ImagePriority } from '@/platform/image';
import { IMAGES } from '@/theme/images';
import { getImage, getIsWholeAddress, getThumbImage, getTinyImage } from '@/utils/pictures';

type SourceProps = {
  /** The picture's address without its file extension. */
  url?: string | null;
  blurHash?: string | null;
  tiny?: boolean;
  /** The full picture instead of its thumbnail. */
  raw?: boolean;
  /** The address is whole: load it as it is. */
  withoutExtension?: boolean;
  placeholder?: number;
  priority?: ImagePriority;
};

export type RemoteImageProps = SourceProps &
  Pick<
    CachedImageProps,
    'resizeMode' | 'blurRadius' | 'accessibilityLabel' | 'testID' | 'onLoadEnd'
  > & {
    borderRadius?: number;
    style?: StyleProp<ViewStyle>;
    /** Drawn over the picture. */
    children?: ReactNode;
  };

/** The still of a fresh video may not exist yet: retry once, with a cache-busting URL. */
const useRetry = (canRetry: boolean) => {
  const [isRetry, setRetry] = useState(false);
  const retry = useCallback(() => setRetry(true), []);
  return { isRetry, onError: canRetry ? retry : undefined };
};

export function RemoteImage({
  url,
  blurHash,
  tiny,
  raw,
  withoutExtension = false,
  placeholder = IMAGES.imagePlaceholder,
  priority = 'low',
  borderRadius,
  style,
  children,
  ...props
}: RemoteImageProps) {
  const { isRetry, onError } = useRetry(withoutExtension);
  const source = useMemo(() => {
    if (!url) {
      return placeholder;
    }
    const blurhash = blurHash ?? undefined;
    if (withoutExtension || getIsWholeAddress(url)) {
      return { uri: isRetry ? `${url}&ts=${Date.now()}` : url, priority, blurhash };
    }
    const getVariant = tiny ? getTinyImage : raw ? getImage : getThumbImage;
    return { uri: getVariant(url), priority, blurhash };
  }, [url, blurHash, tiny, raw, withoutExtension, placeholder, priority, isRetry]);
  return (
    <View style={[styles.box, style]}>
      <CachedImage
        {...props}
        source={source}
        onError={onError}
        style={[styles.fill, { borderRadius }]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
