import type { Store } from 'redux';
import { auth } from '@/state/account/auth';
import { votesQueue } from '@/state/feed/votesQueue';
import type { Action, AppState } from '@/state/kit';

/**
 * A customer's record that is fetched while votes are on their way may hold what these earn, or not
 * yet: adding it would count it twice, leaving it out would lose it. So the record is fetched once
 * more when both are done.
 */
export const watchCredits = ({
  dispatch,
  getState,
  subscribe,
}: Pick<Store<AppState, Action>, 'dispatch' | 'getState' | 'subscribe'>) => {
  let isUnsure = false;
  return subscribe(() => {
    const state = getState();
    const isLoading = auth.selectors.selectLoading(state) === true;
    const isSending = votesQueue.selectors.selectIsSending(state);
    if (isLoading && isSending) {
      isUnsure = true;
    } else if (isUnsure && !isLoading && !isSending) {
      isUnsure = false;
      if (auth.selectors.selectIsAuthenticated(state)) {
        dispatch(auth.creators.fetch());
      }
    }
  });
};
