/** The families by the names under which the platform knows the app's font files. */
export const FONTS = {
  light: 'Montserrat-Light',
  regular: 'Montserrat-Regular',
  semiBold: 'Montserrat-SemiBold',
  bold: 'Montserrat-Bold',
  impact: 'Impact',
  system: 'System',
} as const;
