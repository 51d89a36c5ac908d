import { useMemo } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { GradientProps } from './types';

export type { GradientProps } from './types';

/** The browser draws gradients by itself. */
export function Gradient({ colors, locations, angle = 180, style, ...props }: GradientProps) {
  const fill = useMemo(() => {
    const stops = colors.map((color, index) => {
      const location = locations?.[index];
      return location === undefined ? color : `${color} ${100 * location}%`;
    });
    return { backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})` } as ViewStyle;
  }, [colors, locations, angle]);
  return <View {...props} style={[style, fill]} />;
}
