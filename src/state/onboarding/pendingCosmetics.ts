import type { CosmeticsPreference } from '@/api/records/user';
import { type Action, actionType, createLocalSlice } from '../kit';

type State = { preference: CosmeticsPreference | null };

const initialState: State = { preference: null };

/** The preference that is on its way to the server. The customer's record changes only afterwards. */
export const pendingCosmetics = createLocalSlice('pendingCosmetics', {
  initialState,
  actions: {},
  reactions: {
    [actionType('updateCosmeticsPreference', 'fetch')]: (
      _,
      { payload }: Action<{ data: CosmeticsPreference }>,
    ) => ({ preference: payload?.data ?? null }),
    [actionType('updateCosmeticsPreference', 'setData')]: () => initialState,
    [actionType('updateCosmeticsPreference', 'setError')]: () => initialState,
  },
  selectors: { selectPreference: ({ preference }) => preference },
});
