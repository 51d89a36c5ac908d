import { useEffect, useState } from 'react';
import type { PayoutBody } from '@/api/records/credits';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import {
  _destinationMivoCredits,
  _destinationStripe,
  payoutTransfer,
} from '@/state/credits/payoutTransfer';

const { creators, selectors } = payoutTransfer;

const useEarningsTransferTracking = () =>
  useEffectTracking((payout: PayoutBody) => track(ACTION_NAMES.EARNINGS_TRANSFER, payout));

/**
 * The payout of this visit. The slice may still get the answer to one from an earlier visit, since
 * a reset stops no request: only the request's own outcome tells how far this one is.
 */
export const usePayout = (isBankTransfer: boolean) => {
  const [fetch, reset] = useActions([creators.fetch, creators.reset]);
  const [stage, setStage] = useState<'choosing' | 'sending' | 'answered'>('choosing');
  const isSuccess = useAppSelector(selectors.selectSuccess);
  const trackTransfer = useEarningsTransferTracking();
  useEffect(() => {
    reset();
    return reset;
  }, [reset]);

  const send = (amount: number) => {
    const data: PayoutBody = {
      amount,
      destination: isBankTransfer ? _destinationStripe : _destinationMivoCredits,
    };
    setStage('sending');
    fetch({
      data,
      showErrorNotification: true,
      onOutcome: ({ kind }) => setStage(kind === 'done' ? 'answered' : 'choosing'),
    });
    trackTransfer(data);
  };
  return { send, isSending: stage === 'sending', isPaid: stage === 'answered' && isSuccess };
};
