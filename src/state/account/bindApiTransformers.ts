import { api } from '@/api/client';
import { refreshToken } from '@/api/endpoints/account';
import type { TokenAnswer } from '@/api/records/account';
import {
  type ApiResponse,
  EXPIRED_TOKEN_ERRORS,
  getApiErrorCode,
  getIsNetworkError,
  getIsTimestampExpired,
} from '@/api/responses';
import { IS_IOS } from '@/config/build';
import {
  appPlatformName,
  appVersionHeaderName,
  codePushVersionHeaderName,
} from '@/config/constants';
import { VERSION } from '@/platform/device';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { app } from '@/state/shell/app';
import { cutQuery } from '@/utils/urls';
import type { Action, AppState } from '../kit';
import { auth } from './auth';
import { credentials } from './credentials';
import { readTokenClaims } from './tokenClaims';

type Store = { getState(): AppState; dispatch(action: Action): unknown };
type Headers = Record<string, unknown>;

const { selectAccessToken, selectExpiresTs, selectRefreshToken } = credentials.selectors;
const { setCredentials, revalidateExpiresTs, clear } = credentials.creators;

const report = (message: string, extra?: Record<string, unknown>) =>
  captureException(new AppError(message, 'TokenError'), extra && { extra });

/** What a report may say of an answer: everything but tokens. */
const describe = ({ status, problem, data }: ApiResponse<unknown>) => {
  if (typeof data !== 'object' || data === null) {
    return { status, problem, data };
  }
  const { access_token: _access, refresh_token: _refresh, ...rest } = data as Partial<TokenAnswer>;
  return { status, problem, data: rest };
};

/** Refreshes the tokens of the customer who is signed in now, and returns the new access token. */
const renewToken = async (store: Store, sent: string | null, email: string) => {
  const expiredToken = selectAccessToken(store.getState());
  const response = await refreshToken({ refresh_token: sent ?? '', client_id: email });
  const state = store.getState();
  if (selectRefreshToken(state) !== sent) {
    // Another refresh was faster, or the customer signed out: the answer is stale.
    const isSameCustomer = auth.selectors.selectEmail(state) === email;
    return (isSameCustomer && selectAccessToken(state)) || undefined;
  }
  const answer = response.data;
  if (answer?.access_token) {
    store.dispatch(setCredentials(answer));
    return answer.access_token;
  }
  if (getIsNetworkError(response)) {
    return undefined;
  }
  const { status = 0 } = response;
  const claims = readTokenClaims(expiredToken);
  if (status >= 400 && status < 500 && status !== 404) {
    report(`Invalid request. Code: ${getApiErrorCode(response) ?? 'none'}`, { claims });
    store.dispatch(clear());
  } else {
    report('Bad response from refreshApi', { ...describe(response), claims });
  }
  return undefined;
};

type Refresh = { store: Store; sent: string | null; token: Promise<string | undefined> };
let pending: Refresh | undefined;

/** One refresh at a time: every request that finds the token expired waits for the same one. */
const shareToken = (store: Store, sent: string | null, email: string) => {
  if (pending?.store !== store || pending.sent !== sent) {
    const refresh: Refresh = {
      store,
      sent,
      token: renewToken(store, sent, email).finally(() => {
        if (pending === refresh) {
          pending = undefined;
        }
      }),
    };
    pending = refresh;
  }
  return pending.token;
};

/** A token for the next request; nothing for a guest, or when there is none to be had. */
const getToken = async (store: Store) => {
  const state = store.getState();
  const token = selectAccessToken(state);
  const email = auth.selectors.selectEmail(state);
  if (!token) {
    if (email) {
      report('Inconsistent store. User without token.');
      store.dispatch(clear());
    }
    return undefined;
  }
  if (!getIsTimestampExpired(selectExpiresTs(state))) {
    return token;
  }
  if (!email) {
    report('Invalid request. No client_id');
    return undefined;
  }
  try {
    return await shareToken(store, selectRefreshToken(state), email);
  } catch (error) {
    captureException(error);
    return undefined;
  }
};

const setHeaders = async (store: Store, headers: Headers) => {
  headers[appVersionHeaderName] = VERSION;
  headers[appPlatformName] = IS_IOS ? 'ios' : 'android';
  headers[codePushVersionHeaderName] = app.selectors.selectCodePushLabel(store.getState()) ?? '';
  const token = await getToken(store);
  if (token) {
    headers.Authorization = `Bearer ${token}`;
  }
};

const handleUnauthorized = (store: Store, response: ApiResponse<unknown>) => {
  const { status, config } = response;
  const token = selectAccessToken(store.getState());
  // A late answer to a token that has been replaced since says nothing about the new one.
  if (status !== 401 || !token || config?.headers?.Authorization !== `Bearer ${token}`) {
    return;
  }
  if (EXPIRED_TOKEN_ERRORS.includes(getApiErrorCode(response))) {
    store.dispatch(revalidateExpiresTs());
    return;
  }
  store.dispatch(clear({ apiLogoutError: true }));
  report('Autologout', {
    ...describe(response),
    method: config.method,
    url: cutQuery(config.url ?? ''),
    claims: readTokenClaims(token),
  });
};

let bound: Store | undefined;

/**
 * Ties the REST client to a store: every request carries the app's headers and the customer's
 * token, and an answer that refuses the token changes the store. The store bound last counts.
 */
export const bindApiTransformers = (store: Store) => {
  const isFirst = !bound;
  bound = store;
  if (!isFirst) {
    return;
  }
  api.addAsyncRequestTransform(async request => {
    request.headers ??= {};
    await setHeaders(bound ?? store, request.headers);
  });
  api.addResponseTransform(response => {
    handleUnauthorized(bound ?? store, response as ApiResponse<unknown>);
  });
};
