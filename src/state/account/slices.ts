import type { Slice } from '../kit';
import { auth } from './auth';
import { checkEmail } from './checkEmail';
import { checkPhoneCredentials } from './checkPhoneCredentials';
import { checkUsername } from './checkUsername';
import { credentials } from './credentials';
import { forgotPassword } from './forgotPassword';
import { keychain } from './keychain';
import { phoneCredentials } from './phoneCredentials';
import { phoneVerification } from './phoneVerification';
import { removeAvatar } from './removeAvatar';
import { signIn } from './signIn';
import { updateAvatar } from './updateAvatar';
import { updateCosmeticsPreference } from './updateCosmeticsPreference';
import { updateEmail } from './updateEmail';
import { updateGender } from './updateGender';
import { updateMe } from './updateMe';
import { updateSizes } from './updateSizes';

export const accountSlices: readonly Slice[] = [
  auth,
  checkEmail,
  checkPhoneCredentials,
  checkUsername,
  credentials,
  forgotPassword,
  keychain,
  phoneCredentials,
  phoneVerification,
  removeAvatar,
  signIn,
  updateAvatar,
  updateCosmeticsPreference,
  updateEmail,
  updateGender,
  updateMe,
  updateSizes,
];
