import MaskedView from '@react-native-masked-view/masked-view';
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

/** Its content fades out towards its top and bottom edges, whatever lies behind it. */
export const FadingEdgeMask = (props: FadingEdgeMaskProps) => (
  <MaskedView {...props} maskElement={mask} />
);
