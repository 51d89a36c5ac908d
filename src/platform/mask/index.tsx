import MaskedView from '@react-native-masked-view/masked-view';
import type { ComponentType, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Gradient } from '../gradient';
import { FADED_PART, type FadingEdgeMaskProps } from './types';

const mask = (
  <Gradient
    colors={['transparent', 'white', 'white', 'transparent']}
    locations={[0, FADED_PART, 1 - FADED_PART, 1]}
    style={StyleSheet.absoluteFill}
  />
);

/** The library's own types name what React Native no longer exports. */
const Mask = MaskedView as unknown as ComponentType<
  FadingEdgeMaskProps & { maskElement: ReactElement }
>;

/** Its content fades out towards its top and bottom edges, whatever lies behind it. */
export function FadingEdgeMask(props: FadingEdgeMaskProps) {
  return <Mask {...props} maskElement={mask} />;
}
