import type { ScaledAmount } from '@/api/records/common';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';
import { formatAmountScale } from '@/utils/money';
import { getRoundNumber } from '@/utils/roundNumber';

type Select<Value> = (state: AppState, postId: string) => Value | undefined;

const useStat = <Value>(select: Select<Value>) => {
  const postId = useNavigationParam('PostStats', 'postId', '');
  return useSelectorFor(select, postId);
};

/** A count of the screen's post as a text: empty while it is not known. */
export const useCount = (select: Select<number>) => getRoundNumber(useStat(select));

/** An amount of the screen's post as a text: empty while it is not known. */
export const useMoney = (select: Select<ScaledAmount>, symbol?: string) => {
  const money = useStat(select);
  return formatAmountScale(money?.amount, money?.scale, symbol);
};
