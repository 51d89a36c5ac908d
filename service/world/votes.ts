import type { VoteKind, VotePolicyTier, VotesBody } from '@/api/records/posts';
import type { LookRecord } from '../builders/aPost';
import type { Account } from './accounts';
import { roundToCents } from './credits/addCash';
import { perCustomer } from './perCustomer';

const VOTE_POLICY: readonly VotePolicyTier[] = [
  { votes: 20, credits: 0.05, visibleVotes: 20 },
  { votes: 100, credits: 0.02, visibleVotes: 100 },
  { votes: 1000, credits: 0.01, visibleVotes: 1000 },
];

const COUNTS = { recommended: 'recommendedCount', disapproved: 'disapprovedCount' } as const;

/** Dollars that so many looks earn, tier by tier. */
const creditsFor = (looks: number, policy: readonly VotePolicyTier[]) => {
  let credits = 0;
  let bound = 0;
  for (const tier of policy) {
    credits += tier.credits * Math.max(0, Math.min(looks, tier.votes) - bound);
    bound = tier.votes;
  }
  return credits;
};

/** The share of its voters who recommend the look, in per cent. */
export const getVoteResult = ({ recommendedCount, voted }: Partial<LookRecord>) =>
  Math.round(((recommendedCount ?? 0) / (voted || 1)) * 100);

/** Every customer's last vote on every look. */
export const createVotes = () => {
  const of = perCustomer(() => new Map<string, VoteKind>());

  const castOne = (held: Map<string, VoteKind>, look: LookRecord, kind: VoteKind) => {
    const before = held.get(look._id) ?? 'skipped';
    if (kind === 'skipped') {
      // A skip never takes the place of a vote.
      held.set(look._id, before);
      return;
    }
    held.set(look._id, kind);
    if (before === kind) {
      return;
    }
    look[COUNTS[kind]] = (look[COUNTS[kind]] ?? 0) + 1;
    if (before === 'skipped') {
      look.voted = (look.voted ?? 0) + 1;
    } else {
      look[COUNTS[before]] = (look[COUNTS[before]] ?? 1) - 1;
    }
    look.voteResult = getVoteResult(look);
  };

  return {
    policy: [...VOTE_POLICY],
    of,
    /**
     * Takes the votes and gives the dollars they earn. A look earns once, at its first vote or
     * skip: the same votes sent again, or a changed mind, add nothing.
     */
    cast(account: Account, looks: ReadonlyMap<string, LookRecord>, votes: Partial<VotesBody>) {
      const held = of(account);
      const paidBefore = held.size;
      const countVotes = () => [...held.values()].filter(kind => kind !== 'skipped').length;
      const votesBefore = countVotes();
      for (const kind of ['recommended', 'disapproved', 'skipped'] as const) {
        for (const id of votes[kind] ?? []) {
          const look = looks.get(id);
          if (look) {
            castOne(held, look, kind);
          }
        }
      }
      const added = roundToCents(
        creditsFor(held.size, this.policy) - creditsFor(paidBefore, this.policy),
      );
      const { user } = account;
      user.totalVotes = (user.totalVotes ?? 0) + countVotes() - votesBefore;
      user.totalCredits = roundToCents((user.totalCredits ?? 0) + added);
      user.votesCredit = roundToCents((user.votesCredit ?? 0) + added);
      return added;
    },
  };
};

export type Votes = ReturnType<typeof createVotes>;
