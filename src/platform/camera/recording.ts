import type { CameraView } from 'expo-camera';
import { captureException } from '../errorReporting/report';
import { deleteFile } from '../mediaFiles';
import { mergeVideos } from '../videoTools';
import { type Recording, recordingCancelled } from './types';

export type NativeCamera = Pick<
  CameraView,
  'recordAsync' | 'stopRecording' | 'toggleRecordingAsync' | 'getSupportedFeatures'
>;

type Options = {
  /** The camera while it is ready to record. */
  getCamera: () => NativeCamera | undefined;
  maxDuration: number;
  onRecordingChange: (isRecording: boolean) => void;
};

/**
 * One recording, made of stretches. Mostly there is one. A pause ends a stretch where the camera
 * can't pause (iOS before 18), and so does turning the camera round during a pause.
 */
export const startRecording = ({ getCamera, maxDuration, onRecordingChange }: Options) => {
  let wanted: 'run' | 'pause' | 'stop' | 'cancel' = 'run';
  let wake = () => {};
  /** The stretch that the camera is writing. */
  let open: { camera: NativeCamera; isEnding: boolean } | undefined;
  const stretches: string[] = [];
  let recordedSeconds = 0;
  let runningSince: number | undefined;

  const setRunning = (isRunning: boolean) => {
    recordedSeconds += runningSince === undefined ? 0 : (Date.now() - runningSince) / 1000;
    runningSince = isRunning ? Date.now() : undefined;
    onRecordingChange(isRunning);
  };

  /** Says whether the recording goes on after it. */
  const recordStretch = async (camera: NativeCamera) => {
    const stretch = { camera, isEnding: false };
    open = stretch;
    setRunning(true);
    try {
      // Android takes whole seconds.
      const left = Math.max(1, Math.round(maxDuration - recordedSeconds));
      const written = await camera.recordAsync({ maxDuration: left, codec: 'avc1' });
      stretches.push(...(written ? [written.uri] : []));
    } catch (error) {
      // A stretch that is ended before its first frame fails, and loses nothing.
      if (!stretch.isEnding) {
        throw error;
      }
    } finally {
      open = undefined;
      setRunning(false);
    }
    return stretch.isEnding || wanted === 'pause';
  };

  const recordAll = async () => {
    let goesOn = true;
    while (goesOn && (wanted === 'run' || wanted === 'pause')) {
      const camera = wanted === 'run' ? getCamera() : undefined;
      if (camera) {
        goesOn = await recordStretch(camera);
      } else {
        await new Promise<void>(goOn => {
          wake = goOn;
        });
      }
    }
  };

  const record = async () => {
    let uri: string | undefined;
    try {
      await recordAll();
      if (wanted !== 'cancel') {
        uri = stretches.length > 1 ? await mergeVideos(stretches) : stretches[0];
      }
      if (!uri) {
        throw recordingCancelled();
      }
      return { uri };
    } finally {
      for (const stretch of stretches.filter(stretch => stretch !== uri)) {
        deleteFile(stretch).catch(captureException);
      }
    }
  };

  const want = (next: typeof wanted) => {
    if (wanted === next || wanted === 'cancel' || (wanted === 'stop' && next !== 'cancel')) {
      return;
    }
    wanted = next;
    wake();
    if (!open || open.isEnding) {
      return;
    }
    const { camera } = open;
    const goesOn = next === 'run' || next === 'pause';
    if (goesOn && camera.getSupportedFeatures().toggleRecordingAsyncAvailable) {
      camera.toggleRecordingAsync().catch(captureException);
      setRunning(next === 'run');
    } else {
      open.isEnding = true;
      camera.stopRecording();
    }
  };

  const recording: Recording = {
    file: record(),
    pause: () => want('pause'),
    resume: () => want('run'),
    stop: () => want('stop'),
  };
  return { ...recording, cancel: () => want('cancel'), onCameraReady: () => wake() };
};
