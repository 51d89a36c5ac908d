/*
 * Draws the SERVICE path at a fixed 120 by 120, in the primary colour unless told otherwise.
 */
import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { SERVICE } from './shapes';

type Props = { fill?: string };

/** The word mark of the service. */
export function LogoMark({ fill = COLORS.primary }: Props) {
  return (
    <Svg width={120} height={120} viewBox="0 0 150 150" role="img" aria-label="Mivo">
      <Path d={SERVICE} fill={fill} />
    </Svg>
  );
}
