import { useEffect } from 'react';
import { useOnFocus } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { myBalance } from '@/state/credits/myBalance';
import { payoutTargetDetails } from '@/state/credits/payoutTargetDetails';
import { EarningPostsList } from './EarningPostsList';

/** What a creator earned and can have paid out. Anybody else sees zeros, and nothing is asked. */
export function EarningsTab() {
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  const [fetchTarget, fetchMonths, fetchBalance] = useActions([
    payoutTargetDetails.creators.fetch,
    monthsBalance.creators.fetch,
    myBalance.creators.fetch,
  ]);
  useEffect(() => {
    if (isCreator) {
      fetchTarget();
      fetchMonths();
    }
  }, [isCreator, fetchTarget, fetchMonths]);
  useOnFocus(() => {
    if (isCreator) {
      fetchBalance();
    }
  }, [isCreator]);
  return <EarningPostsList />;
}
