import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { guestVotes } from '@/state/feed/guestVotes';
import type { AppState } from '@/state/kit';

export const TYPES = { INVITE: 'invite', VOTING: 'voting', GIFTS: 'gifts' } as const;

export const CATEGORIES = [TYPES.INVITE, TYPES.VOTING, TYPES.GIFTS] as const;

export type Category = (typeof CATEGORIES)[number];

const { selectIsAuthenticated, selectInviteCredits, selectVotingCredits, selectGiftsCredits } =
  auth.selectors;

/** The ways to earn credits. */
export const DATA = {
  [TYPES.INVITE]: {
    icon: 'gift',
    title: t('myCredits.inviteTitle'),
    info: t('myCredits.inviteInfo'),
    selectAmount: selectInviteCredits,
  },
  [TYPES.VOTING]: {
    icon: 'thumbs',
    title: t('myCredits.votingTitle'),
    info: t('myCredits.votingInfo'),
    selectAmount: (state: AppState) =>
      selectIsAuthenticated(state)
        ? selectVotingCredits(state)
        : guestVotes.selectors.selectCredits(state),
  },
  [TYPES.GIFTS]: {
    icon: 'money',
    title: t('myCredits.refundsGiftsTitle'),
    info: t('myCredits.refundsGiftsInfo'),
    selectAmount: selectGiftsCredits,
  },
} as const;
