import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { roundLine } from '@/theme/fragments';

const BOX = 'M10 24v26a3 3 0 0 0 3 3h34a3 3 0 0 0 3-3V24zM10 24L3 14h17l3 10M50 24l7-10H40l-3 10';
const NAME =
  'M18 42v-8l3.5 6 3.5-6v8M28.5 36.5V42M31.5 36.5l2.3 5.5 2.3-5.5M43.6 39.3a2.7 2.7 0 1 0-5.4 0 2.7 2.7 0 1 0 5.4 0';

/** An open box. `fill` is the colour of the name on its front. */
export function BoxWarningIcon({
  size = 60,
  fill = COLORS.white,
}: {
  size?: number;
  fill?: string;
}) {
  return (
    <Svg width={size} height={size} viewBox="0 0 60 60">
      <Path d={BOX} stroke={COLORS.primary} strokeWidth={2} {...roundLine} />
      <Path d={NAME} stroke={fill} strokeWidth={1.5} {...roundLine} />
    </Svg>
  );
}
