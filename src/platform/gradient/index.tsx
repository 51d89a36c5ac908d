import { LinearGradient } from 'expo-linear-gradient';
import type { GradientProps } from './types';

export type { GradientProps } from './types';

/** The ends of the line along which the colours run, in a box that is 1 wide and 1 high. */
const getEnds = (angle: number) => {
  const radians = (angle * Math.PI) / 180;
  const [sin, cos] = [Math.sin(radians), Math.cos(radians)];
  const half = (Math.abs(sin) + Math.abs(cos)) / 2;
  return {
    start: { x: 0.5 - sin * half, y: 0.5 + cos * half },
    end: { x: 0.5 + sin * half, y: 0.5 - cos * half },
  };
};

/** A view filled with colours that run into each other. */
export function Gradient({ angle = 180, ...props }: GradientProps) {
  return <LinearGradient {...props} {...getEnds(angle)} />;
}
