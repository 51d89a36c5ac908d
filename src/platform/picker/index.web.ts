import { editImage } from '../imageEditor';
import { fileUnavailable, type Pick, PickerError, pickerCode } from './types';

const chooseFile = (accept: string, isCapture: boolean) =>
  new Promise<File | undefined>(choose => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept });
    // A phone's browser opens its camera for this; a computer's offers its files.
    input.toggleAttribute('capture', isCapture);
    input.hidden = true;
    const end = () => {
      choose(input.files?.[0]);
      input.remove();
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    // Safari tells nothing of an input that is not in the page.
    document.body.append(input);
    input.click();
  });

const measureVideo = (src: string) =>
  new Promise<{ width: number; height: number }>((done, fail) => {
    const video = document.createElement('video');
    video.onloadedmetadata = () => done({ width: video.videoWidth, height: video.videoHeight });
    video.onerror = fail;
    Object.assign(video, { preload: 'metadata', src });
  });

export const pick: Pick = async (from, options) => {
  const isPhoto = options.mediaType === 'photo';
  const file = await chooseFile(isPhoto ? 'image/*' : 'video/*', from === 'camera');
  if (!file) {
    throw new PickerError(pickerCode.cancelled);
  }
  const uri = URL.createObjectURL(file);
  try {
    if (!isPhoto) {
      return { ...(await measureVideo(uri)), uri, path: uri, mime: file.type, file };
    }
    const picture = await editImage(uri, options);
    URL.revokeObjectURL(uri);
    return { ...picture, path: picture.uri, mime: 'image/jpeg' };
  } catch {
    URL.revokeObjectURL(uri);
    throw fileUnavailable(options);
  }
};
