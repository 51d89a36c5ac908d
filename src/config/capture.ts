import { IMAGE_QUALITY, MAX_IMAGE_WIDTH } from './constants';

/** The shortest and the longest clip of a review, in whole seconds. */
export const MIN_VIDEO_DURATION = 5;
export const MAX_VIDEO_DURATION = 60;
export const MAX_VIDEO_DURATION_MS = MAX_VIDEO_DURATION * 1000;
export const VIDEO_QUALITY = '1080p';
/** The message of a recording that ended before it had a file. It is no fault. */
export const RECORDING_CANCELED_ERROR = 'Recording request cancelled.';
/** The parameter with which the list of items adds to a review, rather than tags a photo. */
export const NAV_KEPT_FOR_VIDEO = 'keptForVideo';

export const cameraOptions = { quality: IMAGE_QUALITY, maxWidth: MAX_IMAGE_WIDTH } as const;
export const pickerOptions = { ...cameraOptions, mediaType: 'photo' } as const;
export const PICKER_OPTIONS_VIDEO = { mediaType: 'video' } as const;

export const CAPTURE_BUTTON_SIZE = 64;
export const CAPTURE_BUTTON_BORDER_WIDTH = 3;
/** Distances from the bottom of the screen: of the record button, and of the row below it. */
export const CAPTURE_BUTTON_BOTTOM_POSITION = 90;
export const BOTTOM_SECTION_POSITION = 26;
/** The size of the buttons that act on a clip, and of the items beside the record button. */
export const ITEM_SIZE = 48;
export const DISABLED_OPACITY = 0.2;

/** How the previews on the gallery button lie, by their number. The first is on top. */
export const rotation: Record<number, readonly string[]> = { 1: ['0deg'], 2: ['-5deg', '5deg'] };
export const translation: Record<number, readonly number[]> = { 1: [0], 2: [5, -5] };

/** How far a tag's centre stays from the edges of the photo. */
export const rawTagSize = 40;
export const tagSize = 48;
export const halfTagSize = tagSize / 2;
export const photoBorderRadius = 12;
/** The photo shrinks to this while it is tagged. */
export const overlayScale = 5 / 6;
export const VOTE_BUTTON_PADDING = 24;
/** How far the vote buttons' zones reach beyond the sides of the preview. */
export const VOTE_BUTTON_MARGIN_HORIZONTAL = 20;

/** From cropping (0) to tagging (1): the photo shrinks and the preview fades in, as one motion. */
export const scaleInterpolationConfig = { inputRange: [0, 1], outputRange: [1, overlayScale] };
export const transformAnimationConfig = { duration: 240 };
