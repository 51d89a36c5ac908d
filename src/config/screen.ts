import { Dimensions, PixelRatio } from 'react-native';
import { IS_IOS } from './build';

// Read once: both sides keep their portrait values when the phone turns. The live size is in the
// layout context.
const { width, height } = Dimensions.get('window');

export const screenWidth = Math.min(width, height);
export const screenHeight = Math.max(width, height);

export const dividerHeight = 1;
export const screenSmallWidth = 320;
export const screenSmallHeight = IS_IOS ? 700 : 667;

export const isHighDensityScreen = PixelRatio.get() >= (IS_IOS ? 3 : 2.5);
export const isScreenSmall = screenHeight < screenSmallHeight;
/** On such screens headers and offsets shrink. */
export const shouldSaveVerticalSpace = isScreenSmall;
