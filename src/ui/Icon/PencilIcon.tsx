import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';

const SQUARE = 'M11 5H6a2 2 0 0 0-2 2v11a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2v-5';
const PENCIL = 'M9.5 14.5l.7-3.2 7.6-7.6a1.75 1.75 0 0 1 2.5 2.5l-7.6 7.6z';

export function PencilIcon({ fill = COLORS.grey6, size = 24 }: { fill?: string; size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path
        d={SQUARE + PENCIL}
        fill="none"
        stroke={fill}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
