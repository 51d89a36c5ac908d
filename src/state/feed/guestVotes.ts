import { weakMapMemoize } from 'reselect';
import type { VotePolicyTier, VotesBody } from '@/api/records/posts';
import { type AppState, actionType, createLocalSlice } from '../kit';
import { votePolicy } from './votePolicy';

/** The most ids of one kind in a request, once the lists are too long for a single one. */
export const CHUNK_SIZE = 100;
export const CHUNK_SHAPE: VotesBody = { recommended: [], disapproved: [], skipped: [] };

type Lists = Readonly<VotesBody>;
type GuestVote = Exclude<keyof VotesBody, 'skipped'>;

const initialState: Lists = CHUNK_SHAPE;

const join = (list: readonly string[], added: readonly string[]) => [
  ...new Set([...list, ...added]),
];
const leaveOut = (list: readonly string[], ids: readonly string[]) =>
  list.filter(id => !ids.includes(id));

const getKindsById = weakMapMemoize(
  (recommended: readonly string[], disapproved: readonly string[]) => {
    const kinds: Record<string, GuestVote> = {};
    for (const id of recommended) {
      kinds[id] = 'recommended';
    }
    for (const id of disapproved) {
      kinds[id] = 'disapproved';
    }
    return kinds;
  },
);

const getVotesCount = ({ recommended, disapproved }: Lists) =>
  recommended.length + disapproved.length;
const getCount = (lists: Lists) => getVotesCount(lists) + lists.skipped.length;

/** What this many votes earn, in dollars. */
const getCredits = (tiers: readonly VotePolicyTier[], count: number) => {
  let credits = 0;
  let counted = 0;
  for (const tier of tiers) {
    const upTo = Math.max(counted, Math.min(count, tier.votes));
    credits += tier.credits * (upTo - counted);
    counted = Math.max(counted, tier.votes);
  }
  return credits;
};

const slice = createLocalSlice('guestVotes', {
  initialState,
  persisted: {},
  actions: {
    voteAsGuest: (
      lists,
      { data: { recommended = [], disapproved = [] } }: { data: Partial<VotesBody> },
    ) => ({
      recommended: join(leaveOut(lists.recommended, disapproved), recommended),
      disapproved: join(leaveOut(lists.disapproved, recommended), disapproved),
    }),
    // A look that was skipped first and voted on later stands in both lists, and counts twice.
    skipAsGuest: (lists, { data }: { data: Pick<VotesBody, 'skipped'> }) => ({
      skipped: join(lists.skipped, data.skipped),
    }),
  },
  reactions: { [actionType('votePosts', 'setData')]: () => initialState },
  selectors: {
    selectRecommendedVotes: ({ recommended }) => recommended,
    selectDisapprovedVotes: ({ disapproved }) => disapproved,
    selectVotesAndSkipped: (lists): VotesBody => lists,
    selectVotesCount: getVotesCount,
    selectVotesAndSkippedCount: getCount,
    selectVotesByPostIds: ({ recommended, disapproved }) => getKindsById(recommended, disapproved),
  },
});

const selectCreditsOf = (state: AppState, extraVotes = 0) =>
  getCredits(
    votePolicy.selectors.selectVotePolicy(state),
    slice.selectors.selectVotesAndSkippedCount(state) + extraVotes,
  );

/** The votes and skips of somebody who is not signed in. They reach the server after sign-in. */
export const guestVotes = {
  ...slice,
  selectors: {
    ...slice.selectors,
    /** Dollars. */
    selectCredits: (state: AppState) => selectCreditsOf(state),
    /** What one more vote would earn, in cents. */
    selectAddedCredits: (state: AppState) =>
      Math.round(100 * (selectCreditsOf(state, 1) - selectCreditsOf(state))),
  },
};
