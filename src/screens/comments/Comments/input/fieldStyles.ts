import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { createStyles, setTheme } from '@/theme/theme';

export const useFieldStyles = createStyles({
  frame: { flex: 1, maxHeight: 58, marginVertical: 8 },
  text: {
    paddingHorizontal: 0,
    paddingTop: 4,
    paddingBottom: 4,
    fontFamily: FONTS.regular,
    fontSize: 14,
    lineHeight: 18,
    color: setTheme(COLORS.dark, COLORS.light),
  },
});
