/*
 * Answers for the native modules that record, edit and publish video, without any real media. Each
 * picture, recording or edit becomes an entry in the device's `files`, and the caller gets its
 * address, under which later steps can find it. Publishing writes no file and only leaves a note
 * in the device's `calls`.
 */
import type { Device } from './device';
import type { ExpoClasses } from './expo';

/** Milliseconds that every video lasts here. */
export const CLIP_LENGTH = 34_000;

const PHOTO = { width: 1080, height: 1920 };

const write = ({ files }: Device, name: string) => {
  const uri = `file:///cache/${files.size}-${name}`;
  files.set(uri, Buffer.from(name));
  return uri;
};

/** expo-camera. Its iOS is one before 18, which can't pause a recording. */
export const createCameraModule = (device: Device) => {
  let stop = () => {};
  const view = {
    // The promise stays open until `stopRecording` calls the `stop` that is kept here, and the
    // file is written only then.
    record: () =>
      new Promise(end => {
        stop = () => end({ uri: write(device, 'recording.mp4') });
      }),
    toggleRecording: async () => {},
    stopRecording: async () => stop(),
    takePicture: async () => ({ uri: write(device, 'picture.jpg'), ...PHOTO }),
  };
  return {
    toggleRecordingAsyncAvailable: device.os === 'android',
    ViewPrototypes: { ExpoCamera: view },
  };
};

/** Our own live-publisher. It connects to nothing: the walk tells what its view would. */
export const createLivePublisherModule = ({ calls }: Device) => {
  const note =
    (method: string) =>
    async (...args: unknown[]) => {
      calls.push({ target: 'LivePublisher', method, args });
    };
  return { ViewPrototypes: { LivePublisher: { start: note('start'), stop: note('stop') } } };
};

/** expo-image-manipulator. */
export const createImageManipulatorModule = (device: Device, { SharedObject }: ExpoClasses) => {
  class Context extends SharedObject {
    crop() {}
    async renderAsync() {
      // The size is that of `PHOTO` whatever was cropped, and the file is written only on saving,
      // not on rendering.
      const saveAsync = async () => ({ uri: write(device, 'edited.jpg'), ...PHOTO });
      return Object.assign(new SharedObject(), PHOTO, { saveAsync });
    }
  }
  return { Context, manipulate: () => new Context() };
};

/** react-native-video-trim. A cut's file holds the cut that was asked for. */
export const createVideoTrimModule = (device: Device) => {
  const answer = (uri: string) => ({
    outputPath: device.os === 'android' ? uri.replace('file://', '') : uri,
  });
  return {
    isValidFile: async (uri: string) =>
      device.files.has(uri) || uri.startsWith('http')
        ? { isValid: true, fileType: 'video', duration: CLIP_LENGTH }
        : { isValid: false, fileType: 'unknown', duration: -1 },
    trim: async (_uri: string, { startTime, endTime }: { startTime: number; endTime: number }) =>
      answer(write(device, `${startTime}-${endTime}`)),
    merge: async () => answer(write(device, 'merged.mp4')),
  };
};
