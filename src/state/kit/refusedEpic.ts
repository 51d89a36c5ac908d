import { batchType } from './batch';
import type { ErrorAction, FetchTypes } from './fetchState';
import { QUEUE_FOR_LATER } from './network';
import type { Action, AppState, Epic } from './types';

/**
 * For a change that shows as soon as it is asked for. When it fails, what it changed is fetched again,
 * so that nobody sees what never happened; one that waits for the network stays.
 */
export const makeRefusedEpic = <Request>(
  types: FetchTypes,
  fetchAgain: (request: Request, state: AppState) => readonly Action[],
): Epic => ({
  type: batchType(types.SET_ERROR),
  run: ({ payload }, { dispatch, getState }) => {
    const actions = payload as readonly Action[];
    const failure = actions.find(({ type }) => type === types.SET_ERROR) as unknown as
      | ErrorAction<Request>
      | undefined;
    if (failure?.request.payload && !actions.some(({ type }) => type === QUEUE_FOR_LATER)) {
      fetchAgain(failure.request.payload.data, getState()).forEach(dispatch);
    }
  },
});
