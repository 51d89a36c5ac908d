import { getVotePolicy } from '@/api/endpoints/posts';
import type { VotePolicyTier } from '@/api/records/posts';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('votePolicy', { endpoint: getVotePolicy });

const NO_TIERS: readonly VotePolicyTier[] = [];

/** What a guest's votes earn, in tiers. */
export const votePolicy = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectVotePolicy: (state: AppState) => {
      const tiers = duck.selectors.selectData(state)?.data;
      return tiers ?? NO_TIERS;
    },
  },
};
