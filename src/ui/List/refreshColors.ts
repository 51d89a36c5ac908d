import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

export const useRefreshColors = () => ({
  wheel: useTheme(COLORS.black, COLORS.white),
  disc: useTheme(COLORS.white, COLORS.grey9),
});
