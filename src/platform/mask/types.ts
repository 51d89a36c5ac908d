import type { ViewProps } from 'react-native';

export type FadingEdgeMaskProps = Pick<ViewProps, 'style' | 'children'>;

/** How much of the height fades at each edge. */
export const FADED_PART = 0.05;
