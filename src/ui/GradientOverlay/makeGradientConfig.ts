import type { GradientProps } from '@/platform/gradient';

/** In fractions of a view's width and height. */
export type Point = { x: number; y: number };

type Config = Pick<GradientProps, 'colors' | 'locations' | 'angle'>;

/**
 * The gradient that runs from one point of a view to another, as the platform draws it: along a line
 * that always crosses the whole view. Nothing when the two lists don't match.
 */
export const makeGradientConfig = (
  colors: readonly string[],
  locations: readonly number[],
  start: Point,
  stop: Point,
): Config | undefined => {
  const [first, second, ...more] = colors;
  if (first === undefined || second === undefined || colors.length !== locations.length) {
    return undefined;
  }
  const [x, y] = [stop.x - start.x, stop.y - start.y];
  const length = Math.hypot(x, y) || 1;
  const [alongX, alongY] = [x / length, y / length];
  const whole = Math.abs(alongX) + Math.abs(alongY) || 1;
  const offset = (start.x - 0.5) * alongX + (start.y - 0.5) * alongY + whole / 2;
  return {
    colors: [first, second, ...more],
    locations: locations.map(location => (offset + location * length) / whole) as [number, number],
    angle: (Math.atan2(x, -y) * 180) / Math.PI,
  };
};
