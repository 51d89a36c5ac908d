import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';

const BOX =
  'M100 84l56 22-56 22-56-22zM100 128v58M44 132v32l56 22 56-22v-32M44 106l-18 19 56 22 18-19 18 19 56-22-18-19M44 106L28 88l56-22 16 18 16-18 56 22-16 18';
const DOTS = 'M76 52V28M100 54V14M124 52V28';

const line = {
  fill: 'none',
  stroke: COLORS.primary,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** An open box with nothing in it. */
export function OrdersEmptyIcon() {
  return (
    <Svg width={200} height={200} viewBox="0 0 200 200" aria-hidden>
      <Path d={BOX} strokeWidth={2} {...line} />
      <Path d={DOTS} strokeWidth={3.5} strokeDasharray="0.1 9.9" {...line} />
    </Svg>
  );
}
