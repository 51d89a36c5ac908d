import type { CameraView } from 'expo-camera';
import { IS_IOS } from '@/config/build';
import { captureException } from '../errorReporting/report';
import { deleteFile } from '../mediaFiles';
import { mergeVideos } from '../videoTools/mergeVideos';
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

type Stretch = { camera: NativeCamera; state: 'starting' | 'running' | 'paused' | 'ending' };

/**
 * Milliseconds for a stretch to start, which expo-camera doesn't tell. Until then it would miss a
 * stop or a pause, and since it only toggles, every later pause would be a resume.
 */
const START_TIME = 500;

/**
 * One recording, made of stretches. Mostly there is one. On iOS a pause ends a stretch before
 * version 18, and so does turning the camera round during a pause. Android never has a second one:
 * its merge ignores the rotation, and would give an upright picture between two wide black bars.
 */
export const startRecording = ({ getCamera, maxDuration, onRecordingChange }: Options) => {
  let wanted: 'run' | 'pause' | 'stop' | 'cancel' = 'run';
  let wake = () => {};
  /** The stretch that the camera is writing. */
  let open: Stretch | undefined;
  const stretches: string[] = [];
  let recordedSeconds = 0;
  let runningSince: number | undefined;

  const setRunning = (isRunning: boolean) => {
    recordedSeconds += runningSince === undefined ? 0 : (Date.now() - runningSince) / 1000;
    runningSince = isRunning ? Date.now() : undefined;
    onRecordingChange(isRunning);
  };

  const obey = () => {
    if (!open || open.state === 'starting' || open.state === 'ending') {
      return;
    }
    const { camera } = open;
    const canPause = camera.getSupportedFeatures().toggleRecordingAsyncAvailable;
    if (wanted !== 'run' && !(wanted === 'pause' && canPause)) {
      open.state = 'ending';
      camera.stopRecording();
    } else if ((wanted === 'run') !== (open.state === 'running')) {
      open.state = wanted === 'run' ? 'running' : 'paused';
      camera.toggleRecordingAsync().catch(captureException);
      // On Android it counts as recording through a pause, which keeps the camera from turning.
      if (IS_IOS) {
        setRunning(wanted === 'run');
      }
    }
  };

  /** Says whether the recording goes on after it. */
  const recordStretch = async (camera: NativeCamera) => {
    const stretch: Stretch = { camera, state: 'starting' };
    open = stretch;
    const start = setTimeout(() => {
      stretch.state = 'running';
      obey();
    }, START_TIME);
    setRunning(true);
    try {
      // Android takes whole seconds.
      const left = Math.max(1, Math.round(maxDuration - recordedSeconds));
      const written = await camera.recordAsync({ maxDuration: left, codec: 'avc1' });
      stretches.push(...(written ? [written.uri] : []));
    } catch (error) {
      // A stretch that is ended before its first frame fails, and loses nothing.
      if (stretch.state !== 'ending') {
        throw error;
      }
    } finally {
      clearTimeout(start);
      open = undefined;
      setRunning(false);
    }
    return IS_IOS && (stretch.state === 'ending' || wanted === 'pause');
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
    if (wanted === 'run' || wanted === 'pause' || next === 'cancel') {
      wanted = next;
      wake();
      obey();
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
