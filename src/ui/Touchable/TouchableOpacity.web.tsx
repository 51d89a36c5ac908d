import type { ComponentType } from 'react';
// biome-ignore lint/plugin: this is the door to it
import { TouchableOpacity as WebTouchable } from 'react-native';
import type { TouchableOpacityProps } from './TouchableOpacity';

export type { TouchableOpacityProps } from './TouchableOpacity';

/** react-native-web's own fades by CSS. Its `Pressable` would drop `aria-disabled`. */
export const TouchableOpacity = WebTouchable as ComponentType<TouchableOpacityProps>;
