import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { identify, track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import type { DarkModeChoice } from '@/state/shell/app';

const { selectTrackId, selectEmail } = auth.selectors;

export const useTrackDarkModeSwitched = () => {
  const getState = useGetState();
  return async (darkMode: DarkModeChoice) => {
    await identify(selectTrackId(getState()), selectEmail(getState()), { darkMode });
    track(ACTION_NAMES.DARK_MODE_SWITCHED, { type: darkMode });
  };
};
