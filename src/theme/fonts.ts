import { Platform } from 'react-native';

/** What a browser shows until a font has arrived. */
const STAND_IN = Platform.OS === 'web' ? ', system-ui, sans-serif' : '';

/** The families by the names under which the platform knows the app's font files. */
export const FONTS = {
  light: `Montserrat-Light${STAND_IN}`,
  regular: `Montserrat-Regular${STAND_IN}`,
  semiBold: `Montserrat-SemiBold${STAND_IN}`,
  bold: `Montserrat-Bold${STAND_IN}`,
  impact: `Impact${STAND_IN}`,
  system: 'System',
} as const;
