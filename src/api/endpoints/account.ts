import { api, postForm } from '../client';
import type {
  CosmeticsPreference,
  DeviceBody,
  Gender,
  ProfileChange,
  Residence,
  SizesBody,
} from '../records/user';
import { avatarAnswer, currentUserAnswer, profileAnswer } from '../shapes/account';
import { success } from '../shapes/common';

export const fetchCurrentUser = () => api.expecting(currentUserAnswer).get('/api/user/me/v2');

/** The previous values, which the caller needs for a rollback, are not sent. */
export const updateUser = ({
  _prevResidencies,
  _prevDefaultPaymentMethodCode,
  ...change
}: ProfileChange & {
  _prevResidencies?: Residence[];
  _prevDefaultPaymentMethodCode?: string;
}) => api.expecting(profileAnswer).put('/api/user/me/v2', change);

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
