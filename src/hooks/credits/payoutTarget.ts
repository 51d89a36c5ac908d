import { useEffect } from 'react';
import { useAppIsActive } from '@/hooks/core/appState';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { openURL } from '@/platform/links/openURL';
import { payoutTargetDetails } from '@/state/credits/payoutTargetDetails';

/** The payout account is set up outside the app: it is fetched now, and at each return to the app. */
export const useRefreshPayoutTarget = () => {
  const fetch = useAction(payoutTargetDetails.creators.fetch);
  const isActive = useAppIsActive();
  useEffect(() => {
    if (isActive) {
      fetch();
    }
  }, [isActive, fetch]);
};

/** Opens the web page of the payout account, if its address is known. */
export const useOpenPayoutTarget = () => {
  const link = useAppSelector(payoutTargetDetails.selectors.selectLink);
  return () => {
    if (link) {
      void openURL(link);
    }
  };
};
