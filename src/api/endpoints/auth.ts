import { api, path, refreshApi } from '../client';
import type {
  AppleBody,
  EmailCheckAnswer,
  FacebookBody,
  GoogleBody,
  PasswordGrant,
  ReferralHashes,
  RefreshGrant,
  SignUpBody,
  TokenAnswer,
  UsernameCheckAnswer,
} from '../records/auth';
import type { Done } from '../records/common';

/** A hash that the app doesn't have is left out: the server would take null for one. */
const getHashes = ({ userFollowHash, feedReferralHash }: ReferralHashes): ReferralHashes => ({
  userFollowHash: userFollowHash ?? undefined,
  feedReferralHash: feedReferralHash ?? undefined,
});

export const login = ({
  client_id,
  client_secret,
  ...rest
}: ReferralHashes & { client_id: string; client_secret: string }) =>
  api.post<TokenAnswer>('/api/auth/token', {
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
  refreshApi.post<TokenAnswer>('/api/auth/token', {
    refresh_token,
    grant_type: 'refresh_token',
    client_id,
  } satisfies RefreshGrant);

export const register = (values: SignUpBody) => api.post<TokenAnswer>('/api/auth/signup', values);

type ProviderSignIn = ReferralHashes & { anonymousId?: string | null; accessToken: string };

export const registerFacebook = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.post<TokenAnswer>('/api/auth/facebook', {
    anonymousId,
    access_token: accessToken,
    ...getHashes(rest),
  } satisfies FacebookBody);

export const registerGoogle = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.post<TokenAnswer>('/api/auth/google', {
    anonymousId,
    id_token: accessToken,
    ...getHashes(rest),
  } satisfies GoogleBody);

export const registerApple = ({ anonymousId, code, name, surname, ...rest }: AppleBody) =>
  api.post<TokenAnswer>('/api/auth/apple', {
    anonymousId,
    code,
    name,
    surname,
    ...getHashes(rest),
  } satisfies AppleBody);

export const forgotPassword = (body: { email: string }) => api.post<Done>('/api/auth/forgot', body);

export const resetPassword = ({ token, password }: { token: string; password: string }) =>
  api.post<Done>(path`/api/auth/reset/${token}`, { password });

/** Sends the e-mail with the confirmation link again. */
export const resendCode = () => api.put<Done>('/api/auth/resend-code', { isEmail: true });

export const confirmEmail = (confirmCode: string) =>
  api.put<Done>('/api/auth/confirm', { confirmCode });

export const checkEmail = (body: { email: string }) =>
  api.put<EmailCheckAnswer>('/api/user-email/validate/v1', body);

export const checkUsername = (body: { username: string }) =>
  api.put<UsernameCheckAnswer>('/api/username', body);
