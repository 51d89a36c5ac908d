import { fetchCurrentUser } from '@/api/endpoints/account';
import { redeemGiftCard as redeem } from '@/api/endpoints/credits';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { auth } from '../account/auth';
import { OWN_RECORD } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

/** A code that was taken is "not valid" the second time. The customer's cash has grown by its worth. */
const findCredits = async (
  _code: unknown,
  state: AppState,
): Promise<ApiResponse<{ credits?: number }> | undefined> => {
  const response = await fetchCurrentUser();
  if (!getIsResponseOk(response)) {
    return { ok: false, problem: response.problem };
  }
  const before = Number(auth.selectors.selectGiftsCredits(state) ?? 0);
  const cents = Math.round((Number(response.data.user?.credit ?? 0) - before) * 100);
  return cents > 0 ? { ...response, data: { credits: cents / 100 } } : undefined;
};

const slice = createFetchSlice('redeemGiftCard', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: redeem,
      changes: 'me/credits',
      records: () => [OWN_RECORD],
      findOutcome: findCredits,
    }),
});

/** Turns a gift card's code into credits. */
export const redeemGiftCard = {
  ...slice,
  selectors: {
    ...slice.selectors,
    /** Dollars that the last card brought. */
    selectCredits: (state: AppState) => slice.selectors.selectData(state)?.credits,
  },
};
