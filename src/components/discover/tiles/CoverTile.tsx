import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { activeOpacity } from '@/config/constants';
import { TILE_RADIUS } from '@/config/tiles';
import { Gradient } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { BoldText } from '@/ui/Text/Text';

/** Dark behind the name and clear above and below it, so that the picture keeps its colours. */
const VEIL = [COLORS.transparentDark, COLORS.greyOverlay, COLORS.transparentDark] as const;

type Props = {
  label?: string;
  image?: string;
  blurHash?: string;
  /** The full picture instead of its thumbnail. */
  raw?: boolean;
  fontSize?: number;
  /** Its size. */
  style: StyleProp<ViewStyle>;
  onPress: () => void;
  /** Follows the label. */
  children?: ReactNode;
};

/** A picture with its name across it: a department, a collection or a group of shows. */
export function CoverTile({
  label,
  image,
  blurHash,
  raw,
  fontSize = 16,
  style,
  onPress,
  children,
}: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={activeOpacity}
      onPress={onPress}
      style={[styles.tile, style]}
    >
      <RemoteImage url={image} blurHash={blurHash} raw={raw} style={StyleSheet.absoluteFill} />
      <Gradient colors={VEIL} style={styles.veil}>
        <BoldText fontSize={fontSize} color={COLORS.white} numberOfLines={2} style={styles.label}>
          {label}
        </BoldText>
        {children}
      </Gradient>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: TILE_RADIUS, overflow: 'hidden' },
  veil: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
  },
  label: { ...textShadow, flexShrink: 1, textAlign: 'center' },
});
