import type { RouteRequest } from '@/routes/service';
import { createLocalSlice } from '../kit';

type Referral = {
  /** Who shared a profile, or invited. */
  userHash: string | null;
  postHash: string | null;
  /** Who shared the post. */
  authHash: string | null;
  /** Filled in once the hashes have been looked up, like the next field. */
  posterId: string | null;
  itemId: string | null;
  userFollowHash: string | null;
};

type State = Referral & {
  /** What a link asked for that needs an account: done after the sign-in. */
  actionOnAuthSuccess: RouteRequest | null;
  /** Until the first link of this start has been handled. */
  isLoading: boolean;
};

const initialState: State = {
  userHash: null,
  postHash: null,
  authHash: null,
  posterId: null,
  itemId: null,
  userFollowHash: null,
  actionOnAuthSuccess: null,
  isLoading: true,
};

/** The shared link that led here. */
export const referral = createLocalSlice('referral', {
  initialState,
  dontResetOnLogoutSuccess: true,
  actions: {
    setReferral: (
      { actionOnAuthSuccess },
      { data, merge = false }: { data: Partial<Referral>; merge?: boolean },
    ) => (merge ? data : { ...initialState, isLoading: false, actionOnAuthSuccess, ...data }),
    setActionOnAuthSuccess: (_, actionOnAuthSuccess: RouteRequest | null) => ({
      actionOnAuthSuccess,
    }),
    setIsLoading: (_, isLoading: boolean) => ({ isLoading }),
    /** The next customer did not come by these links. */
    forget: ({ isLoading }) => ({ ...initialState, isLoading }),
  },
  selectors: {
    selectUserHash: ({ userHash }) => userHash,
    selectPostHash: ({ postHash }) => postHash,
    selectAuthHash: ({ authHash }) => authHash,
    selectActionOnAuthSuccess: ({ actionOnAuthSuccess }) => actionOnAuthSuccess,
    selectIsLoading: ({ isLoading }) => isLoading,
  },
});
