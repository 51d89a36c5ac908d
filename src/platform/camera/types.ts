import type { Ref } from 'react';
import { RECORDING_CANCELED_ERROR } from '@/config/capture';
import type { Picture } from '../imageEditor/types';

export type Recording = {
  /** Comes after `stop`, or when the longest duration is reached. Pauses are not in it. */
  file: Promise<{ uri: string }>;
  pause(): void;
  resume(): void;
  stop(): void;
};

export type CameraHandle = {
  /** A picture of the front camera is mirrored, as its preview is. */
  takePicture(options: { quality: number; maxWidth: number }): Promise<Picture>;
  /** Seconds. It waits for a camera that is still starting, and is cancelled when that goes away. */
  record(options: { maxDuration: number }): Recording;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  facing: 'front' | 'back';
  /** A phone's camera is set up for one of the two. */
  mode: 'picture' | 'video';
  torch: boolean;
  /** Holds from the next recording on. */
  captureAudio: boolean;
  /** A paused camera is given back to the system. */
  isPaused: boolean;
  onRecordingChange: (isRecording: boolean) => void;
  /** The camera did not start. */
  onError: (error: unknown) => void;
};

export const recordingCancelled = () => new Error(RECORDING_CANCELED_ERROR);
