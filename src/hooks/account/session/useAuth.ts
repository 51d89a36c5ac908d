import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { CurrentUserAnswer, ReferralHashes, TokenAnswer } from '@/api/records/account';
import { type ApiResponse, getApiErrorCode, getIsResponseOk } from '@/api/responses';
import { useVisit } from '@/hooks/core/send';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { trackHelpers } from '@/platform/analytics/trackHelpers';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { signIn } from '@/state/account/signIn';
import { guestProducts } from '@/state/closet/guestProducts';
import { setGuestVirtualCloset } from '@/state/closet/requests';
import type { Action, AppState, Outcome } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { showNotice } from '@/state/shell/notifications';
import { getErrorMessage } from '@/utils/errors';
import { type AuthType, DEFAULT_PROVIDER, LOGIN_REDIRECT_ERRORS, type Provider } from './constants';
import { getReferralHashes } from './referral';
import { type SignInValues, useAuthTracking } from './tracking';

type Store = { getState(): AppState; dispatch(action: Action): unknown };

const { selectIsAuthenticated, selectTrackId } = auth.selectors;
const { revalidateExpiresTs, setCredentials, discard } = credentials.creators;

const showLoader = gates.creators.setIsLoaderVisible;

/** Makes a slice's request. Its outcome counts wherever the customer is by then. */
const ask = <Answer>(
  { dispatch }: Store,
  create: (options: { onOutcome: (outcome: Outcome<Answer>) => void }) => Action,
) => new Promise<Outcome<Answer>>(onOutcome => dispatch(create({ onOutcome })));

/**
 * Gets the customer whose tokens were just stored, after sending what the guest put into the cart. The
 * server may refuse those very tokens: that signs out and drops the requests.
 */
const loadCustomer = async (store: Store) => {
  const data = guestProducts.selectors.selectItemsArray(store.getState());
  if (data.length > 0) {
    const moved = await ask(store, options =>
      setGuestVirtualCloset.creators.fetch({ data, ...options }),
    );
    if (moved.kind === 'dropped') {
      return moved;
    }
    if (moved.kind === 'done') {
      store.dispatch(guestProducts.creators.endMove(data));
    }
  }
  return ask<Partial<CurrentUserAnswer>>(store, auth.creators.fetch);
};

/**
 * The customer's record could not be loaded. While nobody is signed in, the tokens go too, and the record
 * is not asked for again without them.
 */
const giveUp = ({ getState, dispatch }: Store) => {
  dispatch(showLoader(false));
  if (!selectIsAuthenticated(getState())) {
    dispatch(discard());
    dispatch(auth.creators.reset());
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

type Entry =
  | { kind: 'refused'; message: string }
  | { kind: 'registration' | 'signedIn' | 'signedOut' | 'failed' };

/**
 * Every way into an account: asks the server for tokens, hands the guest's cart over and loads the
 * customer. The app counts as signed in from then on.
 */
export const useAuth = ({ network = DEFAULT_PROVIDER, type, onSuccess, onError }: Options) => {
  const store: Store = useStore<AppState, Action>();
  const { trackSuccess, trackFailure } = useAuthTracking({ network, type });
  const beginVisit = useVisit();
  const reportSuccess = useEvent(() => onSuccess?.());
  const reportError = useEvent(() => onError?.());

  return useCallback(
    async <Values extends SignInValues>({
      request,
      values,
      optionalRegistration = false,
    }: Attempt<Values>) => {
      const getIsHere = beginVisit();
      const enter = async (): Promise<Entry> => {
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
        if (loaded.kind === 'dropped') {
          return { kind: 'signedOut' };
        }
        const user = loaded.kind === 'done' ? loaded.answer.user : undefined;
        if (!user?.email) {
          return { kind: 'failed' };
        }
        await trackSuccess({ response, values, user, prevTrackId });
        return { kind: 'signedIn' };
      };

      store.dispatch(showLoader(true));
      let outcome: Entry;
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
          if (getIsHere()) {
            store.dispatch(signIn.creators.setRegistration(values));
          }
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
          giveUp(store);
          break;
      }
    },
    [store, beginVisit, trackSuccess, trackFailure],
  );
};
