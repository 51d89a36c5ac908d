import { COLORS } from '@/theme/colors';

/** The size and the type of a button, each by its name. */
export const size = {
  tiny: 'tiny',
  small: 'small',
  smedium: 'smedium',
  medium: 'medium',
  large: 'large',
} as const;

export type ButtonSize = keyof typeof size;

type Measures = {
  height: number;
  /** More than half the height: the ends are always round. */
  borderRadius: number;
  /** At a side without an icon. */
  padding: number;
  /** At a side with an icon. */
  paddingWithIcon: number;
  /** Between an icon and the label. */
  iconPadding: number;
  fontSize: number;
};

// biome-ignore format: a table
export const BUTTON_SIZES: Readonly<Record<ButtonSize, Measures>> = {
  tiny:    { height: 20, borderRadius: 30, padding: 4,  paddingWithIcon: 4,  iconPadding: 2,  fontSize: 10 },
  small:   { height: 24, borderRadius: 25, padding: 16, paddingWithIcon: 4,  iconPadding: 4,  fontSize: 10 },
  smedium: { height: 32, borderRadius: 30, padding: 4,  paddingWithIcon: 8,  iconPadding: 2,  fontSize: 11 },
  medium:  { height: 40, borderRadius: 30, padding: 18, paddingWithIcon: 12, iconPadding: 12, fontSize: 14 },
  large:   { height: 50, borderRadius: 30, padding: 18, paddingWithIcon: 12, iconPadding: 12, fontSize: 14 },
};

export const type = {
  primary: 'primary',
  secondary: 'secondary',
  dimmed: 'dimmed',
  white: 'white',
  gray: 'gray',
  black: 'black',
  dimmedDark: 'dimmedDark',
  dimmedDarkDisabled: 'dimmedDarkDisabled',
  primaryDark: 'primaryDark',
  transparent: 'transparent',
  redText: 'redText',
  navButton: 'navButton',
  darkGray: 'darkGray',
  green: 'green',
  greenTransparent: 'greenTransparent',
} as const;

export type ButtonType = keyof typeof type;

type Colors = {
  backgroundColor: string;
  /** The label's colour on a filled button. */
  color: string;
  /** The label's colour when only the outline is drawn. */
  colorOutline: string;
};

const paint = (backgroundColor: string, color: string, colorOutline = backgroundColor): Colors => ({
  backgroundColor,
  color,
  colorOutline,
});

const { primary, light, white, grey11, transparent } = COLORS;

export const BUTTON_TYPES: Readonly<Record<ButtonType, Colors>> = {
  primary: paint(primary, light),
  secondary: paint(COLORS.secondary, light),
  dimmed: paint(COLORS.dimmed, light),
  white: paint(light, COLORS.dark),
  gray: paint(COLORS.grey3, COLORS.grey6, COLORS.grey5),
  black: paint(primary, white, white),
  dimmedDark: paint(grey11, white),
  dimmedDarkDisabled: paint(COLORS.grey10, white, grey11),
  primaryDark: paint(primary, COLORS.dark),
  transparent: paint(transparent, light),
  redText: paint(transparent, COLORS.red, transparent),
  navButton: paint(COLORS.grey24, light),
  darkGray: paint(COLORS.grey22, white, grey11),
  green: paint(COLORS.lightGreen, white),
  greenTransparent: paint(COLORS.lightGreenTransparent, COLORS.lightGreen),
};

/** The colours of a primary button, from the lower left to the upper right. */
export const gradientColors = [COLORS.liveGradientEnd, primary] as const;
/** The colours of a button with `secondaryGradient`, from the bottom to the top. */
export const gradientColors2 = [COLORS.buttonGradientEnd, COLORS.buttonGradientStart] as const;
