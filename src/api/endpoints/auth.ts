/*
 * Builds the requests that sign a user up or in, refresh tokens, recover a password and check
 * whether an e-mail or username will do. The routes that end in a session expect one shape,
 * `tokenAnswer`, whichever provider was used. Bodies are checked with `satisfies`, so a misspelt
 * or missing key fails at compile time while the literal keeps its own type. The functions hold no
 * state: passing the refresh token back in is up to the caller.
 */
import { api, path, refreshApi } from '../client';
import type {
  AppleBody,
  FacebookBody,
  GoogleBody,
  PasswordGrant,
  ReferralHashes,
  RefreshGrant,
  SignUpBody,
} from '../records/auth';
import { emailCheckAnswer, tokenAnswer, usernameCheckAnswer } from '../shapes/account';

/** A hash that the app doesn't have is left out: the server would take null for one. */
const getHashes = ({ userFollowHash, feedReferralHash }: ReferralHashes): ReferralHashes => ({
  userFollowHash: userFollowHash ?? undefined,
  feedReferralHash: feedReferralHash ?? undefined,
});

/**
 * The hashes are spread last, after `getHashes` has turned null into undefined, which JSON leaves
 * out.
 */
export const login = ({
  client_id,
  client_secret,
  ...rest
}: ReferralHashes & { client_id: string; client_secret: string }) =>
  api.expecting(tokenAnswer).post('/api/auth/token', {
    client_id,
    client_secret,
    grant_type: 'client_credentials',
    ...getHashes(rest),
  } satisfies PasswordGrant);

/** Refreshes the tokens. The request has no access token itself. */
export const refreshToken = ({
  refresh_token,
  client_id,
}: Pick<RefreshGrant, 'refresh_token' | 'client_id'>) =>
  refreshApi.expecting(tokenAnswer).post('/api/auth/token', {
    refresh_token,
    grant_type: 'refresh_token',
    client_id,
  } satisfies RefreshGrant);

export const register = (values: SignUpBody) =>
  api.expecting(tokenAnswer).post('/api/auth/signup', values);

type ProviderSignIn = ReferralHashes & { anonymousId?: string | null; accessToken: string };

/**
 * `anonymousId` isn't cleaned like the hashes: a null is passed on as null.
 */
export const registerFacebook = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.expecting(tokenAnswer).post('/api/auth/facebook', {
    anonymousId,
    access_token: accessToken,
    ...getHashes(rest),
  } satisfies FacebookBody);

export const registerGoogle = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.expecting(tokenAnswer).post('/api/auth/google', {
    anonymousId,
    id_token: accessToken,
    ...getHashes(rest),
  } satisfies GoogleBody);

/**
 * Apple's `code`, `name` and `surname` are passed on under their own names, so nothing is renamed
 * as it is for the other two providers.
 */
export const registerApple = ({ anonymousId, code, name, surname, ...rest }: AppleBody) =>
  api.expecting(tokenAnswer).post('/api/auth/apple', {
    anonymousId,
    code,
    name,
    surname,
    ...getHashes(rest),
  } satisfies AppleBody);

export const forgotPassword = (body: { email: string }) => api.post('/api/auth/forgot', body);

export const resetPassword = ({ token, password }: { token: string; password: string }) =>
  api.post(path`/api/auth/reset/${token}`, { password });

/** Sends the e-mail with the confirmation link again. */
export const resendCode = () => api.put('/api/auth/resend-code', { isEmail: true });

export const confirmEmail = (confirmCode: string) => api.put('/api/auth/confirm', { confirmCode });

export const checkEmail = (body: { email: string }) =>
  api.expecting(emailCheckAnswer).put('/api/user-email/validate/v1', body);

export const checkUsername = (body: { username: string }) =>
  api.expecting(usernameCheckAnswer).put('/api/username', body);
