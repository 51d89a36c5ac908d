import { COLORS } from '@/theme/colors';
import { setTheme } from '@/theme/theme';

// Pieces of style that the screens about money share, for `createStyles`.

export const page = { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.background) };

export const card = {
  borderWidth: 1,
  borderRadius: 8,
  borderColor: setTheme(COLORS.grey3, COLORS.grey22),
};

/** The square behind a card's icon. */
export const iconTile = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 5,
  backgroundColor: setTheme(COLORS.grey2, COLORS.grey22),
} as const;

export const caption = { fontSize: 9, letterSpacing: 2, textTransform: 'uppercase' } as const;

export const quiet = { color: setTheme(COLORS.grey6, COLORS.darkShadow) };
