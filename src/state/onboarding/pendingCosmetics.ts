import type { CosmeticsPreference } from '@/api/records/social';
import { updateCosmeticsPreference } from '../account/updateCosmeticsPreference';
import { type Action, createLocalSlice } from '../kit';

type State = { preference: CosmeticsPreference | null };

const initialState: State = { preference: null };

/** The preference that is on its way to the server. The customer's record changes only afterwards. */
export const pendingCosmetics = createLocalSlice('pendingCosmetics', {
  initialState,
  actions: {},
  reactions: {
    [updateCosmeticsPreference.types.FETCH]: (
      _,
      { payload }: Action<{ data: CosmeticsPreference }>,
    ) => ({ preference: payload?.data ?? null }),
    [updateCosmeticsPreference.types.SET_DATA]: () => initialState,
    [updateCosmeticsPreference.types.SET_ERROR]: () => initialState,
  },
  selectors: { selectPreference: ({ preference }) => preference },
});
