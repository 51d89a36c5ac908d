import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';

export const useFieldStyles = createStyles({
  frame: { flex: 1, maxHeight: 74 },
  text: {
    paddingHorizontal: 0,
    paddingTop: 12,
    paddingBottom: 12,
    fontFamily: FONTS.regular,
    fontSize: 14,
    lineHeight: 18,
    color: setTheme(COLORS.dark, COLORS.light),
  },
});
