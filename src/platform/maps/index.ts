import { Linking } from 'react-native';
import { IS_IOS } from '@/config/build';
import type { ShowLocation } from './types';

/** A bracket would end the label of a `geo:` link, and `encodeURIComponent` leaves it alone. */
const encode = (title: string) =>
  encodeURIComponent(title).replace(/\(/g, '%28').replace(/\)/g, '%29');

export const showLocation: ShowLocation = ({ latitude, longitude, title }) => {
  const position = `${Number(latitude)},${Number(longitude)}`;
  const url = IS_IOS
    ? `https://maps.apple.com/?ll=${position}&q=${encode(title || position)}`
    : `geo:${position}?q=${position}${title ? `(${encode(title)})` : ''}`;
  // Not asked with `canOpenURL` first: Android says no to a scheme that the manifest does not list.
  Linking.openURL(url).catch(() => {});
};
