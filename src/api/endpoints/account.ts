/*
 * Builds the requests for the user's own record and for the ways to get tokens, and hands them to
 * the shared client. Where a function names a record shape through `expecting`, its caller gets an
 * answer of that shape; the others leave the answer untyped. Password login, sign-up, the three
 * provider sign-ins and the refresh expect the same `tokenAnswer`, so a caller can handle their
 * results alike. Nothing here stores tokens or keeps state between calls.
 */
import { api, path, postForm, refreshApi } from '../client';
import {
  type AppleBody,
  avatarAnswer,
  currentUserAnswer,
  type DeviceBody,
  emailCheckAnswer,
  type FacebookBody,
  type GoogleBody,
  type PasswordGrant,
  type ProfileChange,
  profileAnswer,
  type ReferralHashes,
  type RefreshGrant,
  type Residence,
  type SignUpBody,
  type SizesBody,
  tokenAnswer,
  usernameCheckAnswer,
} from '../records/account';
import { success } from '../records/common';
import type { CosmeticsPreference, Gender } from '../records/social';

export const fetchCurrentUser = () => api.expecting(currentUserAnswer).get('/api/user/me/v2');

/** The previous values, which the caller needs for a rollback, are not sent. */
export const updateUser = ({
  _prevResidencies,
  _prevDefaultPaymentMethodCode,
  ...change
}: ProfileChange & {
  /**
   * Both `_prev` fields are named in the destructuring to keep them out of `change`: `{ name:
   * 'Ann', _prevResidencies: [] }` puts just `{"name":"Ann"}`. Another rollback field has to be
   * named there too, or it goes to the server.
   */
  _prevResidencies?: Residence[];
  _prevDefaultPaymentMethodCode?: string;
}) => api.expecting(profileAnswer).put('/api/user/me/v2', change);

/**
 * A form goes through `postForm`, which takes the expected shape as its first argument instead of
 * through `expecting`.
 */
export const updateUserAvatar = (form: FormData) =>
  postForm(avatarAnswer, '/api/user/picture', form);

export const removeUserAvatar = () => api.delete('/api/user/picture');

/** Deletes the account. Refused with "DU001" while an order is active. */
export const removeUser = () => api.delete('/api/user/me');

export const setUserMobile = (device: DeviceBody) => api.put('/api/v3/user/update-mobile', device);

export const updateEmail = (email: string) =>
  api.expecting(success).put('/api/v3/user/update-email', { email });

export const sendVerificationCode = (phoneNumber: string) =>
  api.put('/api/v3/user/phone-number-verification', { phoneNumber });

/**
 * Takes the phone number again beside the code, so the caller has to keep it after
 * `sendVerificationCode`.
 */
export const checkPhoneCredentials = ({
  phoneNumber,
  verificationCode,
}: {
  phoneNumber: string;
  verificationCode: string;
}) => api.put('/api/v3/user/phone-number-verification/check', { phoneNumber, verificationCode });

export const updateGender = (body: { gender: Gender }) => api.put('/api/user/gender/v1', body);

export const updateSizes = (sizes: SizesBody) =>
  api.put('/api/customer/user-profile/measurements/v2', sizes);

export const updateCosmeticsPreference = (preference: CosmeticsPreference) =>
  api.put('/api/customer/user-profile/cosmetics-preference/v1', preference);

/** A hash that the app doesn't have is left out: the server would take null for one. */
const getHashes = ({ userFollowHash, feedReferralHash }: ReferralHashes): ReferralHashes => ({
  userFollowHash: userFollowHash ?? undefined,
  feedReferralHash: feedReferralHash ?? undefined,
});

/**
 * `rest` passes through `getHashes`, which picks the two hashes and drops other keys. With
 * `userFollowHash: null` the body holds just `client_id`, `client_secret` and `grant_type`,
 * because JSON leaves out undefined values.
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

/**
 * Sends the values as they come; `getHashes` isn't applied here, so a null among them stays in the
 * body.
 */
export const register = (values: SignUpBody) =>
  api.expecting(tokenAnswer).post('/api/auth/signup', values);

/**
 * What Facebook and Google sign-in have in common. Apple's takes a `code` in place of
 * `accessToken`, and so uses its own body type.
 */
type ProviderSignIn = ReferralHashes & { anonymousId?: string | null; accessToken: string };

export const registerFacebook = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.expecting(tokenAnswer).post('/api/auth/facebook', {
    anonymousId,
    access_token: accessToken,
    ...getHashes(rest),
  } satisfies FacebookBody);

/**
 * The caller's `accessToken` travels as `id_token` here, but as `access_token` for Facebook.
 */
export const registerGoogle = ({ anonymousId, accessToken, ...rest }: ProviderSignIn) =>
  api.expecting(tokenAnswer).post('/api/auth/google', {
    anonymousId,
    id_token: accessToken,
    ...getHashes(rest),
  } satisfies GoogleBody);

export const registerApple = ({ anonymousId, code, name, surname, ...rest }: AppleBody) =>
  api.expecting(tokenAnswer).post('/api/auth/apple', {
    anonymousId,
    code,
    name,
    surname,
    ...getHashes(rest),
  } satisfies AppleBody);

export const forgotPassword = (body: { email: string }) => api.post('/api/auth/forgot', body);

/**
 * The token is part of the path; the body holds the password alone.
 */
export const resetPassword = ({ token, password }: { token: string; password: string }) =>
  api.post(path`/api/auth/reset/${token}`, { password });

/** Sends the e-mail with the confirmation link again. */
export const resendCode = () => api.put('/api/auth/resend-code', { isEmail: true });

export const confirmEmail = (confirmCode: string) => api.put('/api/auth/confirm', { confirmCode });

/**
 * The address goes in the body, while `isRead` is a separate option for the client and no part of
 * what is asked.
 */
export const checkEmail = (body: { email: string }) =>
  api.expecting(emailCheckAnswer).put('/api/user-email/validate/v1', body, { isRead: true });

export const checkUsername = (body: { username: string }) =>
  api.expecting(usernameCheckAnswer).put('/api/username', body, { isRead: true });
