import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { COLORS } from '@/theme/colors';

const BOW = 'M80 58C70 34 48 40 56 52c4 6 14 6 24 6zm0 0c10-24 32-18 24-6-4 6-14 6-24 6z';
const SPARKS = 'M22 36v12M16 42h12M138 92v10M133 97h10';

/** A wrapped present. */
export function GiftIllustration() {
  return (
    <Svg aria-hidden width={160} height={150} viewBox="0 0 160 150">
      <Circle cx={80} cy={78} r={68} fill={COLORS.lowOpacityPrimary} />
      <Rect x={48} y={72} width={64} height={46} rx={5} fill={COLORS.primary} />
      <Rect x={42} y={59} width={76} height={18} rx={4} fill={COLORS.liveGradientEnd} />
      <Rect x={74} y={59} width={12} height={59} fill={COLORS.lemon} />
      <G fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Path d={BOW} stroke={COLORS.lemon} strokeWidth={5} />
        <Path d={SPARKS} stroke={COLORS.primary} strokeWidth={2.5} />
      </G>
      <Circle cx={128} cy={34} r={4} fill={COLORS.liveGradientEnd} />
      <Circle cx={26} cy={104} r={3} fill={COLORS.lemon} />
    </Svg>
  );
}
