import { useRef, useState } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { toYesNo, useOnFall } from '@/hooks/live/tracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useLiveId } from './hostedShow';

const { selectors } = streamRecorder;

/** Undefined before the first start and after an interruption. Events then lack `streaming`. */
type Streaming = boolean | undefined;

const describeStreaming = (isStreaming: Streaming) => ({
  streaming: isStreaming === undefined ? undefined : toYesNo(isStreaming),
});

const describeItems = (state: AppState, liveId: string) => ({
  reviewed: live.selectors.selectReviewedItemsLength(state, liveId),
  itemsInLive: live.selectors.selectProductsLength(state, liveId),
});

const secondsSince = (time: number) => (Date.now() - time) / 1000;

// These take the state before the press. Only the microphone's event tells the one after it.

export const trackFlashSwitched = (wasOn: boolean, isStreaming: Streaming) =>
  track(ACTION_NAMES.LIVE_RECORDER_FLASH_SWITCHED, {
    enabled: toYesNo(wasOn),
    ...describeStreaming(isStreaming),
  });

export const trackCameraSwitched = (wasFront: boolean, isStreaming: Streaming) =>
  track(ACTION_NAMES.LIVE_RECORDER_CAMERA_SWITCHED, {
    isFrontCamera: toYesNo(wasFront),
    ...describeStreaming(isStreaming),
  });

export const trackMicroSwitched = (wasMuted: boolean, isStreaming: Streaming) =>
  track(ACTION_NAMES.LIVE_RECORDER_MICRO_SWITCHED, {
    muted: toYesNo(!wasMuted),
    ...describeStreaming(isStreaming),
  });

export const useStartTapped = () => {
  const getState = useGetState();
  return useEvent(() => {
    const state = getState();
    track(ACTION_NAMES.LIVE_RECORDER_START_TAPPED, {
      muted: selectors.selectIsMuted(state),
      camera: selectors.selectCamera(state),
      flash: selectors.selectIsFlashMode(state),
    });
  });
};

export const usePrepareTracking = (isPreparing: boolean) =>
  useOnFall(isPreparing, duration => track(ACTION_NAMES.LIVE_RECORDER_PREPARE_ENDED, { duration }));

export const trackItemTapped = (productId: string, isCompleted: boolean, liveId: string) =>
  track(ACTION_NAMES.LIVE_RECORDER_ITEM_TAPPED, {
    productId,
    liveId,
    isCompleted: toYesNo(isCompleted),
  });

const useTrackItems = (event: string, liveId: string) => {
  const getState = useGetState();
  return useEvent(() =>
    track(event, {
      ...describeItems(getState(), liveId),
      ...describeStreaming(selectors.selectIsStreaming(getState())),
    }),
  );
};

export const useTrackItemsScrolled = (liveId: string) =>
  useTrackItems(ACTION_NAMES.LIVE_RECORDER_ITEMS_SCROLLED, liveId);

export const useTrackAllItemsTapped = (liveId: string) =>
  useTrackItems(ACTION_NAMES.LIVE_RECORDER_ALL_ITEMS_TAPPED, liveId);

/** The question whether to end the show: its opening, and the answer. */
export const useEndTracking = () => {
  const liveId = useLiveId();
  const getState = useGetState();
  const isAsking = useAppSelector(selectors.selectIsWantEndOverlay);
  const askedAt = useRef(Date.now());
  useOnChange(isAsking, () => {
    const show = { liveId, ...describeItems(getState(), liveId) };
    if (isAsking) {
      askedAt.current = Date.now();
      track(ACTION_NAMES.LIVE_RECORDER_END_TAPPED, show);
    } else {
      const event = selectors.selectIsStreamFinished(getState())
        ? ACTION_NAMES.LIVE_RECORDER_END_NOW_TAPPED
        : ACTION_NAMES.LIVE_RECORDER_END_CANCEL_TAPPED;
      track(event, { ...show, duration: secondsSince(askedAt.current) });
    }
  });
};

const FINISHED_EVENTS = {
  close: ACTION_NAMES.LIVE_RECORDER_FINISHED_CLOSE_TAPPED,
  delete: ACTION_NAMES.LIVE_RECORDER_FINISHED_DELETE_TAPPED,
};

/** Durations count from the moment at which the overlay of the ended show appeared. */
export const useTrackFinishedTapped = () => {
  const liveId = useLiveId();
  const [shownAt] = useState(Date.now);
  return (kind: keyof typeof FINISHED_EVENTS) =>
    track(FINISHED_EVENTS[kind], { liveId, duration: secondsSince(shownAt) });
};
