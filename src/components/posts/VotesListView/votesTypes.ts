import type { VoteKind } from '@/api/records/posts';
import { t } from '@/i18n/t';
import { getRoundNumber } from '@/utils/roundNumber';

/** Those who skipped are never listed. */
export type VotesType = Exclude<VoteKind, 'skipped'>;

type Count = number | null | undefined;

/** The two lists, as the switch offers them. A missing count leaves its label alone. */
export const addVotesCount = (up: Count, down: Count) =>
  [
    { value: 'disapproved', label: t('votes.returnIt'), subLabel: getRoundNumber(down) },
    { value: 'recommended', label: t('votes.keepIt'), subLabel: getRoundNumber(up) },
  ] as const;
