import { screenWidth } from '@/config/screen';

/** A photo post's `mediaType` is "image". */
export const MEDIA_TYPE = { VIDEO: 'video' } as const;

/** A look's `externalMediaStatus` while the server still works on its video. */
export const PROCESSING_STATE = 'transcoding';

/** The two kinds of item among the posts. */
export const _post = 'post';
export const _live = 'live';

/** A post's tile in a row that scrolls sideways, in points. */
export const HORIZONTAL_POST_SLIDE_SIZE = { height: 176, width: Math.trunc(screenWidth / 3) };
