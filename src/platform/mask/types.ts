import type { ViewProps } from 'react-native';

export type FadingEdgeMaskProps = Pick<ViewProps, 'style' | 'children'>;

/** Of the height, at each edge. */
export const FADED_PART = 0.05;
