import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { Action, AppState } from '@/state/kit';
import { liveViewActivities, liveViewStatistics } from '@/state/live/liveViewActivities';

/** Sends what is known of how shows were watched, one request at a time. */
export const useSendLiveStatistics = () => {
  const { getState, dispatch } = useStore<AppState, Action>();
  return useCallback(() => {
    const state = getState();
    const activities = liveViewActivities.selectors.selectActivities(state);
    if (activities.length > 0 && !liveViewStatistics.selectors.selectLoading(state)) {
      dispatch(liveViewStatistics.creators.fetch({ data: { activities: [...activities] } }));
    }
  }, [getState, dispatch]);
};
