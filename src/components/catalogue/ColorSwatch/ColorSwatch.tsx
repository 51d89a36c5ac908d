import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Gradient } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';
import { useDarkTheme } from '@/theme/theme';

const RELATED_WHITE = 'white';
const RELATED_MULTI = 'multi';
const RELATED_CLEAR = 'clear';
const WHITE_COLOR_HEX = '#ffffff';

/** Colours that would be lost on the page without a border. */
const LIGHT_COLORS = ['light', 'beige', 'blonde', 'white', 'silver'];
const DARK_COLORS = ['black'];

const CLEAR = ['#FFFFFF', '#C4C4C4'] as const;
const RAINBOW = ['#F24954', '#F2AE49', '#F2EA49', '#49F295', '#01B5DD'] as const;

const getBorderColor = (name: string, darkTheme: boolean) => {
  if (darkTheme) {
    return DARK_COLORS.includes(name) ? COLORS.grey42 : COLORS.background;
  }
  return LIGHT_COLORS.includes(name) ? COLORS.lightGray : COLORS.white;
};

type Props = {
  color?: string | null;
  colorHex?: string | null;
  /** Stands in for a missing `colorHex`. */
  fallbackColor?: string;
  /** Gives the size and the corners. */
  style?: StyleProp<ViewStyle>;
};

/** One colour of a product. */
export function ColorSwatch({ color, colorHex, fallbackColor, style }: Props) {
  const darkTheme = useDarkTheme();
  const textColor = darkTheme ? COLORS.white : COLORS.black;
  const hex = (colorHex ?? fallbackColor ?? textColor).trim().toLowerCase();
  const name = (color ?? RELATED_WHITE).trim().toLowerCase();
  if (name === RELATED_CLEAR && hex === WHITE_COLOR_HEX) {
    return <Gradient colors={CLEAR} style={style} />;
  }
  if (name === RELATED_MULTI) {
    return <Gradient colors={RAINBOW} angle={90} style={style} />;
  }
  const borderColor = getBorderColor(name, darkTheme);
  return (
    <View style={[{ backgroundColor: hex || textColor, borderWidth: 1, borderColor }, style]} />
  );
}
