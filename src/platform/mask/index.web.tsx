/*
 * Fades the content's top and bottom with a CSS mask.
 */
import { View } from 'react-native';
import { FADED_PART, type FadingEdgeMaskProps } from './types';

/**
 * In percent: 0.05 gives 5, so the content is opaque from 5% to 95%.
 */
const edge = 100 * FADED_PART;
const mask: object = {
  maskImage: `linear-gradient(transparent, white ${edge}%, white ${100 - edge}%, transparent)`,
};

export function FadingEdgeMask({ style, children }: FadingEdgeMaskProps) {
  return <View style={[style, mask]}>{children}</View>;
}
