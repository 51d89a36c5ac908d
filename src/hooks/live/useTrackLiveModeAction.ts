import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';

/** The ways into hosting a show. */
export const TYPES = {
  CREATE: 'CREATE',
  GO_LIVE: 'GO_LIVE',
  CONTINUE: 'CONTINUE',
  START_SCHEDULED: 'START_SCHEDULED',
} as const;

export const useTrackLiveModeAction = (type: keyof typeof TYPES) =>
  useEvent(() => track(ACTION_NAMES.LIVE_MODE_ACTION_TAPPED, { type }));
