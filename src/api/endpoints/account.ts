import { api, postForm } from '../client';
import type { Done } from '../records/common';
import type {
  CosmeticsPreference,
  CurrentUserAnswer,
  DeviceBody,
  Gender,
  ProfileAnswer,
  ProfileChange,
  Residence,
  SizesBody,
} from '../records/user';

export const fetchCurrentUser = () => api.get<CurrentUserAnswer>('/api/user/me/v2');

/** The previous values, which the caller needs for a rollback, are not sent. */
export const updateUser = ({
  _prevResidencies,
  _prevDefaultPaymentMethodCode,
  ...change
}: ProfileChange & {
  _prevResidencies?: Residence[];
  _prevDefaultPaymentMethodCode?: string;
}) => api.put<ProfileAnswer>('/api/user/me/v2', change);

export const updateUserAvatar = (form: FormData) =>
  postForm<{ data?: { picture?: string } }>('/api/user/picture', form);

export const removeUserAvatar = () => api.delete<Done>('/api/user/picture');

/** Deletes the account. Refused with "DU001" while an order is active. */
export const removeUser = () => api.delete<Done>('/api/user/me');

export const setUserMobile = (device: DeviceBody) =>
  api.put<Done>('/api/v3/user/update-mobile', device);

export const updateEmail = (email: string) =>
  api.put<{ success?: boolean }>('/api/v3/user/update-email', { email });

export const sendVerificationCode = (phoneNumber: string) =>
  api.put<Done>('/api/v3/user/phone-number-verification', { phoneNumber });

export const checkPhoneCredentials = ({
  phoneNumber,
  verificationCode,
}: {
  phoneNumber: string;
  verificationCode: string;
}) =>
  api.put<Done>('/api/v3/user/phone-number-verification/check', { phoneNumber, verificationCode });

export const updateGender = (body: { gender: Gender }) =>
  api.put<Done>('/api/user/gender/v1', body);

export const updateSizes = (sizes: SizesBody) =>
  api.put<Done>('/api/customer/user-profile/measurements/v2', sizes);

export const updateCosmeticsPreference = (preference: CosmeticsPreference) =>
  api.put<Done>('/api/customer/user-profile/cosmetics-preference/v1', preference);
