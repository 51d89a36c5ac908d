import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

const useStyles = createStyles({
  frame: {
    marginHorizontal: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: setTheme(COLORS.grey3, COLORS.grey22),
  },
});

/** The look of the boxes above the Cart tab's lists. */
export const useFrameStyle = () => useStyles().frame;
