import { type RefObject, useEffect, useRef } from 'react';
import { MAX_VIDEO_DURATION, RECORDING_CANCELED_ERROR } from '@/config/capture';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import type { CameraHandle, Recording } from '@/platform/camera/types';
import { captureException } from '@/platform/errorReporting/report';
import { camera } from '@/state/camera/camera';
import { orderReview } from '@/state/camera/orderReview';
import { useTrimmingVideo } from './useTrimmingVideo';

const { selectRecordMode, selectShouldBeRecording, selectIsLongPress } = orderReview.selectors;

/** Starts, pauses, resumes and stops the camera's recording as the review's controls say. */
export const useVideoRecording = (handle: RefObject<CameraHandle | null>) => {
  const isRecordMode = useAppSelector(selectRecordMode);
  const shouldBeRecording = useAppSelector(selectShouldBeRecording);
  const isHeld = useAppSelector(selectIsLongPress);
  const [resetFlashMode, setShouldBeRecording, leaveRecordMode] = useActions([
    camera.creators.resetFlashMode,
    orderReview.creators.setShouldBeRecording,
    orderReview.creators.stopRecordingAndLeaveRecordMode,
  ]);
  const checkClip = useTrimmingVideo();
  /** The recording under way, running or paused. */
  const inProgress = useRef<Recording>(undefined);
  /** The record button was held. When the file is ready, the store no longer knows. */
  const wasHeld = useRef(false);

  const record = useEvent(async (device: CameraHandle) => {
    wasHeld.current = false;
    try {
      inProgress.current = device.record({ maxDuration: MAX_VIDEO_DURATION });
      const { uri } = await inProgress.current.file.finally(() => {
        inProgress.current = undefined;
      });
      await checkClip(uri, wasHeld.current);
      resetFlashMode();
      setShouldBeRecording(false);
    } catch (error) {
      if (!(error instanceof Error && error.message === RECORDING_CANCELED_ERROR)) {
        captureException(error);
      }
      leaveRecordMode();
    }
  });

  useEffect(() => {
    if (!isRecordMode) {
      inProgress.current?.stop();
    } else if (!shouldBeRecording) {
      inProgress.current?.pause();
    } else if (inProgress.current) {
      inProgress.current.resume();
    } else if (handle.current) {
      void record(handle.current);
    }
    wasHeld.current ||= isHeld;
  }, [isRecordMode, shouldBeRecording, isHeld, handle]);
};
