import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { useGetState } from '@/hooks/core/store';
import { liveViewActivities, liveViewStatistics } from '@/state/live/liveViewActivities';

/** Sends what is known of how shows were watched, one request at a time. */
export const useSendLiveStatistics = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  return useCallback(() => {
    const state = getState();
    const activities = liveViewActivities.selectors.selectActivities(state);
    if (activities.length > 0 && !liveViewStatistics.selectors.selectLoading(state)) {
      dispatch(liveViewStatistics.creators.fetch({ data: { activities: [...activities] } }));
    }
  }, [getState, dispatch]);
};
