import { Image, type ImageStyle, type StyleProp } from 'react-native';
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

/** The browser's HTTP cache keeps the pictures. */
export const CachingImage = ({ source, style, ...props }: PictureProps) => {
  const blurhash = typeof source === 'object' && 'blurhash' in source ? source.blurhash : undefined;
  return (
    <Image
      {...props}
      source={source}
      style={[{ backgroundColor: getColor(blurhash) }, style as StyleProp<ImageStyle>]}
    />
  );
};

export const preload: Preload = sources => {
  for (const { uri, priority = 'low' } of sources) {
    const image = document.createElement('img');
    image.fetchPriority = priority === 'normal' ? 'auto' : priority;
    image.src = uri;
  }
};
