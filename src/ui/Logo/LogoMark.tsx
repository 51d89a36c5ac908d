import { View } from 'react-native';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { SERVICE } from './shapes';

type Props = { fill?: string };

/** The word mark of the service. */
export function LogoMark({ fill = COLORS.primary }: Props) {
  return (
    <View role="img" aria-label="Mivo">
      <Shape path={SERVICE} canvas={[0, 0, 150, 150]} width={120} height={120} fill={fill} />
    </View>
  );
}
