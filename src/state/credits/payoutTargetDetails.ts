import { fetchPayoutTargetDetails } from '@/api/endpoints/credits';
import type { PayoutTargetRecord } from '@/api/records/credits';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('payoutTargetDetails', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchPayoutTargetDetails }),
});

const from =
  <Result>(read: (target: PayoutTargetRecord) => Result) =>
  (state: AppState) =>
    read(slice.selectors.selectData(state)?.data ?? {});

/** The bank account or card that a creator is paid out to. */
export const payoutTargetDetails = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectLink: from(({ link }) => link),
    selectReadyForPayouts: from(({ status }) => status === 'READY_FOR_PAYOUTS'),
    selectTypeCard: from(({ paymentMethodDetails: method }) => method?.type === 'card'),
    selectTypeBank: from(({ paymentMethodDetails: method }) => method?.type === 'bank'),
    selectBankName: from(({ paymentMethodDetails: method }) => method?.bankName),
    selectCardBrand: from(({ paymentMethodDetails: method }) => method?.cardBrand),
    selectLast4: from(({ paymentMethodDetails: method }) => method?.last4),
  },
};
