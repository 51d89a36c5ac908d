import { type Action, actionType, batch, type ErrorAction } from '../kit';
import type { FetchTypes } from '../kit/fetchState';
import { QUEUE_FOR_LATER } from '../kit/network';
import type { Epic } from '../kit/types';

/** `myUserId`: who follows. Without it, people and their lists show the follow only once it is answered. */
export type Follow = { userId: string; myUserId?: string };

/**
 * A follow shows as soon as it is asked for. When it fails, what it changed is fetched again, so that
 * nobody sees a follow that never happened; one that waits for the network stays.
 */
export const makeRefusedEpic = <Request>(
  types: FetchTypes,
  fetchAgain: (request: Request) => readonly Action[],
): Epic => ({
  type: batch(types.SET_ERROR, []).type,
  run: ({ payload }, { dispatch }) => {
    const actions = payload as readonly Action[];
    const failure = actions.find(({ type }) => type === types.SET_ERROR) as unknown as
      | ErrorAction<Request>
      | undefined;
    if (failure?.request.payload && !actions.some(({ type }) => type === QUEUE_FOR_LATER)) {
      fetchAgain(failure.request.payload.data).forEach(dispatch);
    }
  },
});

/** The person shows how many follow them, and the customer how many they follow. */
export const makeRefusedFollowEpic = (types: FetchTypes) =>
  makeRefusedEpic(types, ({ userId }: Follow) => [
    { type: actionType('user', 'fetch'), payload: { data: userId } },
    { type: actionType('auth', 'fetch') },
  ]);
