import { followStatuses } from '@/config/followStatuses';
import type { FollowRequest } from '../entities/records';
import { followRequestSchema } from '../entities/schemas';
import {
  type AppState,
  actionType,
  createTableSlice,
  type ErrorAction,
  type FetchAction,
} from '../kit';
import { mergeMapsOfRecords } from '../kit/immutable';

type State = { data?: Readonly<Record<string, FollowRequest>> | null };
type Answer = { requestId: string };

const write = ({ data }: State, { requestId }: Answer, status: FollowRequest['status']) => ({
  data: mergeMapsOfRecords(data, { [requestId]: { status } }),
});

/** An answer shows at once. When the server refuses it, the request can be answered again. */
const showAnswer = (slice: string, status: FollowRequest['status']) => ({
  [actionType(slice, 'fetch')]: (state: State, { payload }: FetchAction<Answer>) =>
    payload && write(state, payload.data, status),
  [actionType(slice, 'setError')]: (state: State, { request }: ErrorAction<Answer>) => {
    const answer = request.payload?.data;
    return answer && state.data?.[answer.requestId]?.status === status
      ? write(state, answer, followStatuses.pending)
      : undefined;
  },
});

const table = createTableSlice('followRequest', {
  schema: followRequestSchema,
  extendReducer: () => ({
    ...showAnswer('acceptFollowRequest', followStatuses.accept),
    ...showAnswer('rejectFollowRequest', followStatuses.reject),
  }),
});

type RequestId = string | null | undefined;

/** Every request to follow the customer that the app has received, by id. */
export const followRequest = {
  ...table,
  selectors: {
    ...table.selectors,
    /** Who asks. */
    selectUser: (state: AppState, id: RequestId) => table.selectors.selectItem(state, id)?.from,
    selectStatus: (state: AppState, id: RequestId) => table.selectors.selectItem(state, id)?.status,
  },
};
