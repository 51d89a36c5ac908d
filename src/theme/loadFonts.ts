import { FontDisplay, type FontSource, loadAsync } from 'expo-font';
import { FONTS } from './fonts';

const text = (uri: number) => ({ uri, display: FontDisplay.SWAP });

const FILES: Record<string, FontSource> = {
  [FONTS.regular]: text(require('../../assets/fonts/Montserrat-Regular.ttf')),
  [FONTS.semiBold]: text(require('../../assets/fonts/Montserrat-SemiBold.ttf')),
  [FONTS.bold]: text(require('../../assets/fonts/Montserrat-Bold.ttf')),
  [FONTS.light]: text(require('../../assets/fonts/Montserrat-Light.ttf')),
  [FONTS.impact]: text(require('../../assets/fonts/Anton-Regular.ttf')),
  // Icons have no fallback font: better nothing than an empty box.
  Icons: { uri: require('../../assets/fonts/Icons.ttf'), display: FontDisplay.BLOCK },
};

/**
 * Registers the app's fonts. In the browser nothing waits for it: texts show at once in a system
 * font and change when theirs arrives. A font that fails to load does not block the start.
 */
export async function loadFonts(): Promise<void> {
  await Promise.allSettled(Object.entries(FILES).map(([name, file]) => loadAsync(name, file)));
}
