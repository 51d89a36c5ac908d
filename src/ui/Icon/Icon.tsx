import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import { GLYPHS, ICON_NAMES, type IconName } from '@/theme/glyphs';

type Props = {
  name: IconName;
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
};

const names = Object.fromEntries(ICON_NAMES.map(name => [name, name])) as {
  readonly [Name in IconName]: Name;
};

/** A pictogram. Screen readers pass over it: the control around it carries the name. */
function Glyph({ name, size, color, style }: Props) {
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }, style]}>
      <Text allowFontScaling={false} style={[styles.glyph, { fontSize: 0.9 * size, color }]}>
        {GLYPHS[name]}
      </Text>
    </View>
  );
}

export const Icon = Object.assign(memo(Glyph), { names });

type CloseIconProps = { fill?: string; size?: number };

/** Up to this size the strokes of the regular glyph are too thin to be seen well. */
const SMALL = 14;

export function CloseIcon({ fill = COLORS.dark, size = 20 }: CloseIconProps) {
  return <Icon name={size <= SMALL ? 'closeBold' : 'close'} size={size} color={fill} />;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  glyph: {
    fontFamily: 'Icons',
    textAlign: 'center',
    includeFontPadding: false,
    letterSpacing: 0,
    userSelect: 'none',
  },
});
