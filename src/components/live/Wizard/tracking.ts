import { useEvent } from '@/hooks/core/useEvent';
import { toYesNo } from '@/hooks/live/tracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import type { Step } from '@/state/live/wizardSteps';

const useStepEvent = (event: string, step: Step | undefined) =>
  useEvent(() => track(event, { step }));

export const useNextTapped = (step: Step | undefined) =>
  useStepEvent(ACTION_NAMES.LIVE_WIZARD_NEXT_TAPPED, step);
export const useBackTapped = (step: Step | undefined) =>
  useStepEvent(ACTION_NAMES.LIVE_WIZARD_BACK_TAPPED, step);
export const useCloseTapped = (step: Step | undefined) =>
  useStepEvent(ACTION_NAMES.LIVE_WIZARD_CLOSE_TAPPED, step);

const usePosterEvent = (event: string, poster: object | null) =>
  useEvent(() => track(event, { replacing: toYesNo(poster) }));

export const useUploadTapped = (poster: object | null) =>
  usePosterEvent(ACTION_NAMES.LIVE_WIZARD_THUMBNAIL_UPLOAD_TAPPED, poster);
export const useCameraTapped = (poster: object | null) =>
  usePosterEvent(ACTION_NAMES.LIVE_WIZARD_CAMERA_UPLOAD_TAPPED, poster);

export const trackEditName = () => track(ACTION_NAMES.LIVE_WIZARD_EDIT_NAME_TAPPED);
