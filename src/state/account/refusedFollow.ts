import { type Action, actionType, batch, type ErrorAction } from '../kit';
import type { FetchTypes } from '../kit/fetchEpics';
import { QUEUE_FOR_LATER } from '../kit/network';
import type { Epic } from '../kit/types';

/** `myUserId`: who follows. The server knows; the lists that show the follow at once don't. */
export type Follow = { userId: string; myUserId?: string };

/**
 * A follow shows as soon as it is asked for. When it fails, the person and the customer are fetched
 * again, so that nobody sees a follow that never happened; one that waits for the network stays.
 */
export const makeRefusedFollowEpic = (types: FetchTypes): Epic => ({
  type: batch(types.SET_ERROR, []).type,
  run: ({ payload }, { dispatch }) => {
    const actions = payload as readonly Action[];
    const failure = actions.find(({ type }) => type === types.SET_ERROR) as unknown as
      | ErrorAction<Follow>
      | undefined;
    if (failure?.request.payload && !actions.some(({ type }) => type === QUEUE_FOR_LATER)) {
      const { userId } = failure.request.payload.data;
      dispatch({ type: actionType('user', 'fetch'), payload: { data: userId } });
      dispatch({ type: actionType('auth', 'fetch') });
    }
  },
});
