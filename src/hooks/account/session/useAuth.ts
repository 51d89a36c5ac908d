import { useCallback, useEffect } from 'react';
import { useStore } from 'react-redux';
import type { ReferralHashes, TokenAnswer } from '@/api/records/auth';
import type { AuthUserRecord, CurrentUserAnswer } from '@/api/records/user';
import { type ApiResponse, getApiErrorCode, getIsResponseOk } from '@/api/responses';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { trackHelpers } from '@/platform/analytics/trackHelpers';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { signIn } from '@/state/account/signIn';
import { guestProducts } from '@/state/closet/guestProducts';
import { setGuestVirtualCloset } from '@/state/closet/requests';
import type { Action, AppState } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { showNotice } from '@/state/shell/notifications';
import { getErrorMessage } from '@/utils/errors';
import { type AuthType, DEFAULT_PROVIDER, LOGIN_REDIRECT_ERRORS, type Provider } from './constants';
import { getReferralHashes } from './referral';
import { type SignInValues, useAuthTracking } from './tracking';

type Store = {
  getState(): AppState;
  dispatch(action: Action): unknown;
  subscribe(listener: () => void): () => void;
};

const { selectError, selectIsAuthenticated, selectTrackId } = auth.selectors;
const { revalidateExpiresTs, setCredentials, clear } = credentials.creators;
const { selectAccessToken } = credentials.selectors;

const showLoader = gates.creators.setIsLoaderVisible;

/** Sends what the guest put into the cart. The sign-in goes on whatever comes of it. */
const handCartOver = ({ getState, dispatch }: Store, next: () => void) => {
  const data = guestProducts.selectors.selectItemsArray(getState());
  if (data.length === 0) {
    next();
    return;
  }
  dispatch(setGuestVirtualCloset.creators.fetch({ data, onSuccess: next, onError: next }));
};

type Loaded = { kind: 'loaded'; user: AuthUserRecord } | { kind: 'failed' } | { kind: 'signedOut' };

/**
 * Gets the customer whose tokens were just stored. The server may refuse those very tokens: that
 * signs out and drops the requests, so that none of them answers.
 */
const loadCustomer = (store: Store) =>
  new Promise<Loaded>(resolve => {
    const end = (outcome: Loaded) => {
      unsubscribe();
      resolve(outcome);
    };
    const unsubscribe = store.subscribe(() => {
      if (!selectAccessToken(store.getState())) {
        end({ kind: 'signedOut' });
      }
    });
    handCartOver(store, () =>
      store.dispatch(
        auth.creators.fetch({
          onSuccess: ({ user }: Partial<CurrentUserAnswer>) =>
            end(user?.email ? { kind: 'loaded', user } : { kind: 'failed' }),
          onError: () => end({ kind: 'failed' }),
        }),
      ),
    );
  });

/** The customer's record could not be loaded. While nobody is signed in, the tokens go too. */
const giveUp = ({ getState, dispatch }: Store) => {
  dispatch(showLoader(false));
  if (!selectIsAuthenticated(getState())) {
    dispatch(clear());
  }
  dispatch(showNotice({ title: t('defaultError') }));
};

type Options = {
  network?: Provider;
  type: AuthType;
  onSuccess?: () => void;
  onError?: () => void;
};

type Added = ReferralHashes & { anonymousId?: string };

type Attempt<Values> = {
  request: (argument: Values & Added) => Promise<ApiResponse<TokenAnswer>>;
  values: Values;
  /** A refusal that means "no such account" leads to the registration step. */
  optionalRegistration?: boolean;
};

type Outcome =
  Loaded | { kind: 'refused'; message: string } | { kind: 'registration' } | { kind: 'signedIn' };

/**
 * Every way into an account: asks the server for tokens, hands the guest's cart over and loads the
 * customer. The app counts as signed in from then on.
 */
export const useAuth = ({ network = DEFAULT_PROVIDER, type, onSuccess, onError }: Options) => {
  const store: Store = useStore<AppState, Action>();
  const { trackSuccess, trackFailure } = useAuthTracking({ network, type });
  const error = useAppSelector(selectError);
  useEffect(() => {
    // Several sign-in buttons may be there at once: the first to notice clears the error.
    if (error && selectError(store.getState())) {
      giveUp(store);
    }
  }, [error, store]);
  const reportSuccess = useEvent(() => onSuccess?.());
  const reportError = useEvent(() => onError?.());

  return useCallback(
    async <Values extends SignInValues>({
      request,
      values,
      optionalRegistration = false,
    }: Attempt<Values>) => {
      const enter = async (): Promise<Outcome> => {
        const anonymousId = await trackHelpers.getAnonymousId();
        const hashes = getReferralHashes(store.getState());
        const response = await request({ ...values, ...hashes, anonymousId });
        if (!getIsResponseOk(response) || !response.data.access_token) {
          return optionalRegistration && LOGIN_REDIRECT_ERRORS.includes(getApiErrorCode(response))
            ? { kind: 'registration' }
            : { kind: 'refused', message: getErrorMessage(response) };
        }
        const prevTrackId = selectTrackId(store.getState());
        // Tokens of an earlier customer may still be valid, and would keep the new ones out.
        store.dispatch(revalidateExpiresTs());
        store.dispatch(setCredentials(response.data));
        const loaded = await loadCustomer(store);
        if (loaded.kind !== 'loaded') {
          return loaded;
        }
        await trackSuccess({ response, values, user: loaded.user, prevTrackId });
        return { kind: 'signedIn' };
      };

      store.dispatch(showLoader(true));
      let outcome: Outcome;
      try {
        outcome = await enter();
      } finally {
        store.dispatch(showLoader(false));
      }
      switch (outcome.kind) {
        case 'signedIn':
          reportSuccess();
          break;
        case 'registration':
          store.dispatch(signIn.creators.setRegistration(values));
          break;
        case 'refused':
          trackFailure({ error: outcome.message, values });
          store.dispatch(showNotice({ title: outcome.message }));
          reportError();
          break;
        case 'signedOut':
          store.dispatch(showNotice({ title: t('defaultError') }));
          break;
        case 'failed':
          // Without tokens, the effect that watches `error` has already given up.
          if (selectAccessToken(store.getState())) {
            giveUp(store);
          }
          break;
      }
    },
    [store, trackSuccess, trackFailure],
  );
};
