import { fetchCurrentUser } from '@/api/endpoints/account';
import { redeemGiftCard as redeemCode } from '@/api/endpoints/credits';
import type { CurrentUserAnswer } from '@/api/records/account';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { OWN_RECORD } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

type Request = { code: string };

const readCash = ({ data }: { data: CurrentUserAnswer }) => Number(data.user?.credit ?? 0);

/**
 * The customer's cash before each request. It is asked for anew, as the stored sum may lack what came from
 * elsewhere: that would pass for the worth of a code that never arrived.
 */
const cashBefore = new WeakMap<Request, number>();

const redeem: typeof redeemCode = async request => {
  if (!cashBefore.has(request)) {
    const response = await fetchCurrentUser();
    if (!getIsResponseOk(response)) {
      return response as ApiResponse<never>;
    }
    cashBefore.set(request, readCash(response));
  }
  return redeemCode(request);
};

/** A code that was taken is "not valid" the second time. The customer's cash has grown by its worth. */
const findCredits = async (
  request: Request,
): Promise<ApiResponse<{ credits?: number }> | undefined> => {
  const before = cashBefore.get(request);
  if (before === undefined) {
    return undefined;
  }
  const response = await fetchCurrentUser();
  if (!getIsResponseOk(response)) {
    return response as ApiResponse<never>;
  }
  const cents = Math.round((readCash(response) - before) * 100);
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
