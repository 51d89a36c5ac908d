import { StyleSheet } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton, type IconButtonProps } from '@/ui/IconButton/IconButton';

const GAP = 12;

/** A larger area above or below would take taps from the next button of a column. */
const HIT_SLOP = { ...getHitSlop(15), top: GAP / 2, bottom: GAP / 2 };

/** Makes the `Icon` of a `RoundOverlayButton`. Call it once, outside any component. */
export const createOverlayIcon = (name: IconName, size: number) => () => (
  <Icon name={name} size={size} color={COLORS.white} />
);

/** A button that stays visible on any picture. */
export function RoundOverlayButton({
  size = 40,
  style,
  ...button
}: IconButtonProps & { size?: number }) {
  return (
    <IconButton
      hitSlop={HIT_SLOP}
      {...button}
      style={[styles.circle, { width: size, height: size, borderRadius: size }, style]}
    />
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: GAP,
    backgroundColor: COLORS.transparentBlack,
  },
});
