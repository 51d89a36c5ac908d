import { weakMapMemoize } from 'reselect';
import type { VoteKind, VotesAnswer, VotesBody } from '@/api/records/posts';
import { ungroup } from '@/utils/lists';
import { type Action, actionType, createLocalSlice, type ResultAction } from '../kit';
import { vote } from './vote';
import { SWIPE_DIRECTIONS, VOTE_TYPE, type VotePayload } from './votes';

type Queue = Readonly<Record<string, { vote: VoteKind }>>;

type State = {
  /** The votes and skips that the server has not confirmed yet, by post. */
  data: Queue;
  lastVoteId: string | null;
  /** Vote requests without an answer yet: a guest's votes go out in several at once. */
  inFlight: number;
  /** Something has happened since votes were last sent, so that another try makes sense. */
  isDue: boolean;
};

const groupByKind = weakMapMemoize((queue: Queue): VotesBody => {
  const groups: VotesBody = { recommended: [], disapproved: [], skipped: [] };
  for (const id in queue) {
    const kind = queue[id]?.vote;
    if (kind) {
      groups[kind].push(id);
    }
  }
  return groups;
});

const getDelayedItems = weakMapMemoize((queue: Queue, lastVoteId: string | null) => [
  ...new Set([...Object.keys(queue), ...(lastVoteId ? [lastVoteId] : [])]),
]);

const endRequest = ({ inFlight }: State) => ({ inFlight: Math.max(0, inFlight - 1) });

/** Votes wait here until the server has them: across lost connections and restarts. */
export const votesQueue = createLocalSlice('votesQueue', {
  initialState: { data: {}, lastVoteId: null, inFlight: 0, isDue: true } as State,
  actions: {},
  persisted: { except: ['inFlight', 'isDue'] },
  reactions: {
    [vote.types.VOTE]: ({ data }, { payload }: Action<VotePayload> & { payload: VotePayload }) => {
      const { id, direction } = payload;
      // A skip never replaces a queued entry.
      return direction === SWIPE_DIRECTIONS.TOP && data[id]
        ? undefined
        : {
            data: { ...data, [id]: { vote: VOTE_TYPE[direction] } },
            lastVoteId: id,
            isDue: true,
          };
    },
    [actionType('votePosts', 'fetch')]: ({ inFlight }) => ({
      inFlight: inFlight + 1,
      isDue: false,
    }),
    [actionType('votePosts', 'setError')]: endRequest,
    [actionType('votePosts', 'cancel')]: endRequest,
    [actionType('votePosts', 'setData')]: (
      state,
      { request }: ResultAction<VotesAnswer, VotesBody>,
    ) => {
      // A vote changed since it was sent stays, and goes out again.
      const sent = ungroup(request.payload);
      const waiting = Object.entries(state.data).filter(([id, entry]) => sent[id] !== entry.vote);
      return {
        ...endRequest(state),
        isDue: true,
        ...(waiting.length < Object.keys(state.data).length && {
          data: Object.fromEntries(waiting),
        }),
      };
    },
  },
  selectors: {
    selectVotesPayload: ({ data }) => groupByKind(data),
    selectHasVotes: ({ data }) => Object.keys(data).length > 0,
    selectDelayedVotesItems: ({ data, lastVoteId }) => getDelayedItems(data, lastVoteId),
    selectIsSending: ({ inFlight }) => inFlight > 0,
    selectIsDue: ({ data, isDue }) => isDue && Object.keys(data).length > 0,
  },
});
