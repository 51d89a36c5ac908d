import { Gradient } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

export const STRIP_WIDTH = 100;

const LIGHT = [COLORS.placeholderBg, COLORS.placeholderGradient, COLORS.placeholderBg] as const;
const DARK = [
  COLORS.darkPlaceholderBg,
  COLORS.darkPlaceholderGradient,
  COLORS.darkPlaceholderBg,
] as const;

/** The band of light, as high as the block that it crosses. */
export function ShimmerStrip() {
  return <Gradient colors={useTheme(LIGHT, DARK)} angle={90} style={style} />;
}

const style = { width: STRIP_WIDTH, height: '100%' } as const;
