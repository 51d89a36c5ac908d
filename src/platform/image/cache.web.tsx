import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import type { PictureProps, Preload } from './types';

const DIGITS =
  '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** The average colour of a blurred picture: enough to stand in for it while it loads. */
const getColor = (blurhash: string | undefined) => {
  const digits = [...(blurhash ?? '').slice(2, 6)].map(digit => DIGITS.indexOf(digit));
  if (digits.length < 4 || digits.includes(-1)) {
    return undefined;
  }
  const value = digits.reduce((sum, digit) => sum * DIGITS.length + digit, 0);
  return `#${value.toString(16).padStart(6, '0').slice(-6)}`;
};

const FILL = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  // Keeps a long press from opening the browser's menu, and a mouse from dragging the picture off.
  pointerEvents: 'none',
} as const;

/**
 * The browser's HTTP cache keeps the pictures. A remote one is a plain `img`: react-native-web's
 * `Image` would render three times for it and measure itself.
 */
export function CachingImage({ source, style, ...props }: PictureProps) {
  // In a browser build the app's own pictures are records with their size.
  if (typeof source === 'number' || 'width' in source) {
    return <Image {...props} source={source} style={style as StyleProp<ImageStyle>} />;
  }
  const { resizeMode, blurRadius, accessibilityLabel, onLoadEnd, onError, ...box } = props;
  const blurhash = 'blurhash' in source ? source.blurhash : undefined;
  return (
    <View {...box} style={[styles.box, { backgroundColor: getColor(blurhash) }, style]}>
      <img
        // An element would go on showing its former picture until the next has loaded.
        key={source.uri}
        src={source.uri}
        alt={accessibilityLabel ?? ''}
        decoding="async"
        onLoad={() => onLoadEnd?.()}
        onError={({ currentTarget }) => {
          currentTarget.hidden = true;
          onError?.();
          onLoadEnd?.();
        }}
        style={{
          ...FILL,
          objectFit: resizeMode ?? 'cover',
          filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
        }}
      />
    </View>
  );
}

export const preload: Preload = sources => {
  for (const { uri, priority = 'low' } of sources) {
    const image = document.createElement('img');
    image.fetchPriority = priority === 'normal' ? 'auto' : priority;
    image.src = uri;
  }
};

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
