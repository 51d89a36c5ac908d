import { FONTS } from './fonts';

const FILES: Readonly<Record<string, string>> = {
  [FONTS.regular]: require('../../assets/fonts/Montserrat-Regular.ttf'),
  [FONTS.semiBold]: require('../../assets/fonts/Montserrat-SemiBold.ttf'),
  [FONTS.bold]: require('../../assets/fonts/Montserrat-Bold.ttf'),
  [FONTS.light]: require('../../assets/fonts/Montserrat-Light.ttf'),
  [FONTS.impact]: require('../../assets/fonts/Anton-Regular.ttf'),
  Icons: require('../../assets/fonts/Icons.ttf'),
};

/**
 * Names the fonts to the browser, which fetches one when a text needs it. Texts show at once in a
 * system font and change when theirs arrives; for glyphs no other font can stand in.
 */
export async function loadFonts(): Promise<void> {
  const style = document.createElement('style');
  style.textContent = Object.entries(FILES)
    .map(
      ([families, file]) =>
        `@font-face{font-family:"${families.split(',', 1)}";src:url("${file}");font-display:${families === 'Icons' ? 'block' : 'swap'}}`,
    )
    .join('');
  document.head.append(style);
}
