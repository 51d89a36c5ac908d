import { type Action, type AppState, actionType, SIGN_OUT, type Slice } from '../kit';
import { createReducer } from '../kit/createReducer';
import {
  CONNECTION_CHANGED,
  connectionChanged,
  markReplayed,
  NETWORK_MOUNT_POINT,
  QUEUE_FOR_LATER,
} from '../kit/network';

type Network = {
  isConnected: boolean;
  /** Requests that failed for lack of network, oldest first. */
  queue: readonly Action[];
};

const LEAVE_QUEUE = '@NETWORK_LEAVE_QUEUE';

/** Requests that undo each other, and what both are about. */
const OPPOSITES = [
  { slices: ['addToCart', 'removeFromCart'], subject: 'productId' },
  { slices: ['followUser', 'unfollowUser'], subject: 'userId' },
].flatMap(({ slices, subject }) => {
  const types = slices.map(slice => actionType(slice, 'fetch'));
  return types.map((type, i) => ({ type, opposite: types[1 - i], subject }));
});

const readSubject = ({ payload }: Action, subject: string) =>
  (payload as { data?: Record<string, unknown> } | undefined)?.data?.[subject];

/** The queue without the request that this newer, opposite one cancels. */
const dropOpposite = (queue: Network['queue'], newer: Action): Network['queue'] => {
  const rule = OPPOSITES.find(({ type }) => type === newer.type);
  const undone =
    rule &&
    queue.find(
      queued =>
        queued.type === rule.opposite &&
        readSubject(queued, rule.subject) === readSubject(newer, rule.subject),
    );
  return undone ? queue.filter(queued => queued !== undone) : queue;
};

const initialState: Network = { isConnected: true, queue: [] };

const selectNetwork = (state: AppState) => (state[NETWORK_MOUNT_POINT] ?? initialState) as Network;

/** Whether the server can be reached, and what is to be sent once it can. */
export const network = {
  mountPoint: NETWORK_MOUNT_POINT,
  types: { CONNECTION_CHANGED, QUEUE_FOR_LATER, LEAVE_QUEUE },
  creators: { connectionChanged },
  reducer: createReducer<Network>(
    initialState,
    {
      [CONNECTION_CHANGED]: (_, { payload }: Action<boolean>) => ({ isConnected: payload }),
      [QUEUE_FOR_LATER]: ({ queue }, { payload }: Required<Action<Action>>) => ({
        queue: [...dropOpposite(queue, payload), payload],
      }),
      [LEAVE_QUEUE]: ({ queue }, { payload }: Action<Action>) => ({
        queue: queue.filter(queued => queued !== payload),
      }),
      // A request cancels its queued opposite as soon as it starts: if it succeeds, the older one
      // must not be replayed after it.
      ...Object.fromEntries(
        OPPOSITES.map(({ type }) => [
          type,
          ({ queue }: Network, action: Action) => ({ queue: dropOpposite(queue, action) }),
        ]),
      ),
      // What one customer asked for must never be sent as another.
      [SIGN_OUT]: () => ({ queue: [] }),
    },
    { dontResetOnLogoutSuccess: true },
  ),
  selectors: {
    selectIsConnected: (state: AppState) => selectNetwork(state).isConnected,
    selectIsQueueEmpty: (state: AppState) => selectNetwork(state).queue.length === 0,
  },
  epics: [
    {
      // Only `NetworkProvider` dispatches this action on its own, which replays the queue. Finished
      // requests send it inside a batch, which starts no pipelines.
      type: CONNECTION_CHANGED,
      run: ({ payload: isConnected }, { dispatch, getState }) => {
        if (!isConnected) {
          return;
        }
        for (const action of selectNetwork(getState()).queue) {
          dispatch({ type: LEAVE_QUEUE, payload: action });
          dispatch(markReplayed(action));
        }
      },
    },
  ],
} satisfies Slice;
