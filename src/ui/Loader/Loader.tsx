import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Spinner } from '@/platform/spinner';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';

type Props = { color?: string; size?: number; style?: StyleProp<ViewStyle> };

export function Loader({ color = COLORS.grey4, size = 24, style }: Props) {
  return (
    <Spinner
      color={color}
      size={size}
      testID={TEST_IDS.loader}
      style={[{ width: size, height: size }, style]}
    />
  );
}

/** A `Loader` in the middle of its parent, over what that shows. */
export function AbsoluteLoader({ style, ...props }: Props) {
  return <Loader {...props} style={[styles.cover, style]} />;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, width: 'auto', height: 'auto' },
});
