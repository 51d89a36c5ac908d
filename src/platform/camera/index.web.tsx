import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { createCanvas, toPicture } from '../imageEditor/canvas.web';
import { useCurrentRef } from '../useCurrentRef';
import { startRecording } from './recording.web';
import { closeStream, openStream, setTorch } from './stream.web';
import { type CameraProps, recordingCancelled } from './types';
import { Viewfinder } from './Viewfinder.web';

/** A failure to start is told once, through `onError`. */
const ignore = () => {};

export function Camera({ ref, facing, torch, captureAudio, isPaused, ...events }: CameraProps) {
  const element = useRef<HTMLVideoElement>(null);
  const stream = useRef<Promise<MediaStream>>(undefined);
  const recording = useRef<ReturnType<typeof startRecording>>(undefined);
  const isMirrored = facing === 'front';
  const latest = useCurrentRef({ ...events, isMirrored });
  const wanted = useMemo(
    () => (isPaused ? undefined : { facing, captureAudio }),
    [isPaused, facing, captureAudio],
  );

  useEffect(() => {
    const video = element.current;
    if (!wanted || !video) {
      return;
    }
    const opening = openStream(wanted.facing, wanted.captureAudio);
    stream.current = opening;
    opening.then(
      opened => {
        if (stream.current === opening) {
          video.srcObject = opened;
        }
      },
      error => latest.current.onError(error),
    );
    return () => {
      recording.current?.cancel();
      stream.current = undefined;
      video.srcObject = null;
      opening.then(closeStream, ignore);
    };
  }, [wanted]);

  useEffect(() => {
    stream.current?.then(opened => setTorch(opened, torch)).catch(ignore);
  }, [wanted, torch]);

  useImperativeHandle(
    ref,
    () => ({
      async takePicture({ quality, maxWidth }) {
        const video = element.current;
        if (!video?.videoWidth) {
          throw new Error('The camera is not ready');
        }
        const width = Math.min(video.videoWidth, maxWidth);
        const height = Math.round((video.videoHeight * width) / video.videoWidth);
        const context = createCanvas(width, height);
        if (latest.current.isMirrored) {
          context.setTransform(-1, 0, 0, 1, width, 0);
        }
        context.drawImage(video, 0, 0, width, height);
        return toPicture(context.canvas, quality);
      },
      record({ maxDuration }) {
        recording.current = startRecording({
          stream: stream.current ?? Promise.reject(recordingCancelled()),
          maxDuration,
          onRecordingChange: isRecording => latest.current.onRecordingChange(isRecording),
        });
        return recording.current;
      },
    }),
    [],
  );

  return <Viewfinder ref={element} isMirrored={isMirrored} />;
}
