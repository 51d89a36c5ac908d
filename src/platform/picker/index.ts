import { captureException } from '../errorReporting/report';
import { editImage } from '../imageEditor';
import { deleteFile } from '../mediaFiles';
import { fileUnavailable, type Pick, PickerError, type PickerOptions, pickerCode } from './types';

/**
 * expo-image-picker makes its codes of the names of its native exceptions. A video that is only in
 * iCloud fails with the system's own error, which it calls unexpected.
 */
const UNREADABLE = /^ERR_(FAILED_TO_(READ|PICK|EXTRACT|TRANSCODE)|UNEXPECTED$)/;
const NOT_ALLOWED = /^ERR_(MISSING_\w+_PERMISSION|USER_REJECTED_PERMISSIONS)/;

const toPickerError = (error: unknown, options: PickerOptions) => {
  const code = error instanceof Error && 'code' in error ? String(error.code) : '';
  if (UNREADABLE.test(code)) {
    return fileUnavailable(options);
  }
  return NOT_ALLOWED.test(code) ? new PickerError(pickerCode.missing) : error;
};

export const pick: Pick = async (from, options) => {
  const picker: typeof import('expo-image-picker') = require('expo-image-picker');
  const launch = from === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const isPhoto = options.mediaType === 'photo';
  const { assets } = await launch({
    mediaTypes: isPhoto ? 'images' : 'videos',
    // Neither is compressed here: a photo is compressed once, when it is scaled.
    quality: 1,
    videoExportPreset: picker.VideoExportPreset.Passthrough,
  }).catch(error => {
    throw toPickerError(error, options);
  });
  const [asset] = assets ?? [];
  if (!asset) {
    throw new PickerError(pickerCode.cancelled);
  }
  if (isPhoto) {
    const picture = await editImage(asset.uri, options).finally(() =>
      deleteFile(asset.uri).catch(captureException),
    );
    return { ...picture, path: picture.uri, mime: 'image/jpeg' };
  }
  const { uri, width, height, mimeType = 'video/mp4' } = asset;
  return { uri, path: uri, width, height, mime: mimeType };
};
