import { type StyleProp, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';

const TRIANGLE_ROTATE = { top: '0deg', right: '90deg', bottom: '180deg', left: '270deg' } as const;

type Props = {
  color?: string;
  /** Half the base, in points. */
  size?: number;
  /** Half the base divided by the height. */
  baseToBranch?: number;
  direction?: keyof typeof TRIANGLE_ROTATE;
  style?: StyleProp<ViewStyle>;
};

/** A triangle made of the borders of an empty box. */
export function Triangle({
  color = COLORS.light,
  size = 10,
  baseToBranch = 1.2,
  direction = 'bottom',
  style,
}: Props) {
  return (
    <View
      style={[
        {
          width: 0,
          height: 0,
          borderStyle: 'solid',
          borderLeftWidth: size,
          borderRightWidth: size,
          borderBottomWidth: size / baseToBranch,
          borderLeftColor: 'transparent',
          borderRightColor: 'transparent',
          borderBottomColor: color,
          transform: [{ rotate: TRIANGLE_ROTATE[direction] }],
        },
        style,
      ]}
    />
  );
}
