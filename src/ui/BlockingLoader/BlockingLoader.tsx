import { StyleSheet, View, type ViewProps } from 'react-native';
import { IS_TESTING } from '@/config/build';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { LogoLoader } from '@/ui/LogoLoader/LogoLoader';

/** Where the loader lies among what is drawn beside it. */
export const Z_INDEX = { DEFAULT: 0, OVERLAY: 10 } as const;

type Props = { isVisible: boolean; zIndex?: number; style?: ViewProps['style'] };

/** Dims all it lies over, and takes every touch, while something must not be interrupted. */
export function BlockingLoader({ isVisible, zIndex = Z_INDEX.DEFAULT, style }: Props) {
  if (!isVisible || IS_TESTING) {
    return null;
  }
  return (
    <View
      testID={TEST_IDS.blockLoading}
      style={[StyleSheet.absoluteFill, styles.layer, { zIndex }, style]}
    >
      <LogoLoader size={84} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentBlackHeavy,
  },
});
