import { CameraView } from 'expo-camera';
import { useKeepAwake } from 'expo-keep-awake';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { VIDEO_QUALITY } from '@/config/capture';
import { captureException } from '../errorReporting/report';
import { editImage } from '../imageEditor';
import { deleteFile } from '../mediaFiles';
import { useCurrentRef } from '../useCurrentRef';
import { startRecording } from './recording';
import type { CameraProps } from './types';

export function Camera({
  ref,
  facing,
  mode,
  torch,
  captureAudio,
  isPaused,
  onRecordingChange,
  onError,
}: CameraProps) {
  const view = useRef<CameraView>(null);
  /** The view that last said that it is ready. After a pause there is a new one. */
  const readyView = useRef<CameraView>(null);
  const recording = useRef<ReturnType<typeof startRecording>>(undefined);
  const latest = useCurrentRef(onRecordingChange);

  // A screen that locks itself ends the recording, and nobody touches it while they pose.
  useKeepAwake();
  useEffect(() => () => recording.current?.cancel(), []);

  useImperativeHandle(ref, () => {
    const getCamera = () => (view.current === readyView.current && view.current) || undefined;
    return {
      async takePicture(options) {
        const taken = await getCamera()?.takePictureAsync();
        if (!taken) {
          throw new Error('The camera is not ready');
        }
        try {
          return await editImage(taken.uri, options);
        } finally {
          deleteFile(taken.uri).catch(captureException);
        }
      },
      record({ maxDuration }) {
        recording.current = startRecording({
          getCamera,
          maxDuration,
          onRecordingChange: isRecording => latest.current(isRecording),
        });
        return recording.current;
      },
    };
  }, []);

  if (isPaused) {
    return null;
  }
  return (
    <CameraView
      ref={view}
      facing={facing}
      mode={mode}
      mirror={mode === 'picture' && facing === 'front'}
      enableTorch={torch}
      mute={!captureAudio}
      videoQuality={VIDEO_QUALITY}
      // No `ratio`: with one, Android fits the preview into the screen rather than fill it.
      pictureSize="1920x1080"
      onCameraReady={() => {
        readyView.current = view.current;
        recording.current?.onCameraReady();
      }}
      onMountError={({ message }) => onError(new Error(message))}
      style={StyleSheet.absoluteFill}
    />
  );
}
