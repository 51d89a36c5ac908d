import type { Edits, Picture } from '../imageEditor/types';

/** A photo always comes as a JPEG; a video comes as it is. */
export type PickerOptions = Omit<Edits, 'crop'> & { mediaType: 'photo' | 'video' };

/** The app's own copy of what was picked. `path` and `uri` are the same. */
export type PickedMedia = Picture & {
  path: string;
  mime: string;
  /** A photo's bytes in Base64, when they were asked for. */
  data?: string;
};

export const pickerCode = {
  missing: 'E_PERMISSION_MISSING',
  cancelled: 'E_PICKER_CANCELLED',
  imageFileUnavailable: 'E_NO_IMAGE_DATA_FOUND',
  videoFileUnavailable: 'E_CANNOT_PROCESS_VIDEO',
} as const;

export class PickerError extends Error {
  constructor(readonly code: (typeof pickerCode)[keyof typeof pickerCode]) {
    super(code);
  }
}

export const fileUnavailable = ({ mediaType }: PickerOptions) =>
  new PickerError(
    mediaType === 'photo' ? pickerCode.imageFileUnavailable : pickerCode.videoFileUnavailable,
  );

/** Fails with a `PickerError` for what is to be expected, a cancel among it. */
export type Pick = (from: 'gallery' | 'camera', options: PickerOptions) => Promise<PickedMedia>;
