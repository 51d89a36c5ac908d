import { useEffect } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { orderReview } from '@/state/camera/orderReview';
import { shareMode } from '@/state/camera/shareMode';
import { selectActiveClip } from '../activeClip';

const say = (flag: boolean) => BOOL_MAPPING[`${flag}`];

/** `enabled` says whether the torch was on before the tap. */
export const trackFlashSwitched = (wasOn: boolean, isRecording: boolean) =>
  track(ACTION_NAMES.ADD_PHOTO_FLASH_SWITCHED, {
    enabled: say(wasOn),
    recording: say(isRecording),
  });

/** `isFrontCamera` says which camera is on after the tap. */
export const trackCameraSwitched = (wasFront: boolean, isRecording: boolean) =>
  track(ACTION_NAMES.ADD_PHOTO_CAMERA_SWITCHED, {
    isFrontCamera: say(!wasFront),
    recording: say(isRecording),
  });

export const trackItemSwitched = ({ itemId, hasClip }: { itemId: string; hasClip: boolean }) =>
  track(ACTION_NAMES.RECORD_ITEM_SWITCHED, { itemId, hasClip: say(hasClip) });

export const trackTrimmLoaded = (itemId: string | undefined, duration: number) =>
  track(ACTION_NAMES.RECORD_LOADED, { duration, step: 'trimming', itemId });

export const useTrackRecordLoaded = () => {
  const itemId = useAppSelector(orderReview.selectors.selectActiveItem);
  const isVideoMode = useAppSelector(shareMode.selectors.selectIsVideoMode);
  const isRecording = useAppSelector(orderReview.selectors.selectRecordMode) && isVideoMode;
  const trackStep = useEvent((step: string) => track(ACTION_NAMES.RECORD_LOADED, { step, itemId }));
  useEffect(() => {
    if (isVideoMode) {
      trackStep('initial');
    }
  }, [isVideoMode]);
  useEffect(() => {
    if (isRecording) {
      trackStep('recording');
    }
  }, [isRecording]);
};

export const ACTIONS = {
  AGAIN: ACTION_NAMES.RECORD_AGAIN_PRESSED,
  REMOVE: ACTION_NAMES.RECORD_REMOVE_PRESSED,
  PUBLISH: ACTION_NAMES.RECORD_PUBLISH_PRESSED,
} as const;

/** Reports a press on one of the clip's buttons, with the clip as it was before the press changed it. */
export const useTrackReviewAction = () => {
  const clip = useAppSelector(selectActiveClip);
  return (event: (typeof ACTIONS)[keyof typeof ACTIONS]) => {
    if (clip) {
      track(event, { itemId: clip.itemId, duration: clip.duration });
    }
  };
};
