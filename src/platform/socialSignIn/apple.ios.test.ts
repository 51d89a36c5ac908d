import * as kit from 'expo-apple-authentication';
import { t } from '@/i18n/t';
import { apple } from './apple';

jest.mock('expo-apple-authentication', () => ({
  ...jest.requireActual('expo-apple-authentication'),
  signInAsync: jest.fn(),
  getCredentialStateAsync: jest.fn(),
}));

const { AUTHORIZED, REVOKED } = kit.AppleAuthenticationCredentialState;
const { signInAsync, getCredentialStateAsync } = jest.mocked(kit);

const credential: kit.AppleAuthenticationCredential = {
  user: 'apple-1',
  authorizationCode: 'code',
  email: null,
  fullName: null,
  identityToken: null,
  state: null,
  realUserStatus: kit.AppleAuthenticationUserDetectionStatus.LIKELY_REAL,
};

test.each([
  [AUTHORIZED, { kind: 'proved', proof: { code: 'code' } }],
  [REVOKED, { kind: 'notAuthorized' }],
])("Apple's code is a proof only while its credential holds (state %d)", async (state, outcome) => {
  signInAsync.mockResolvedValue(credential);
  getCredentialStateAsync.mockResolvedValue(state);
  expect(await apple?.signIn(() => {})).toMatchObject(outcome);
});

test.each([
  ['ERR_REQUEST_CANCELED', { kind: 'cancelled' }],
  ['ERR_REQUEST_UNKNOWN', { kind: 'failed', notice: t('login.appleSignInError') }],
])("Apple's %s has an outcome of its own", async (code, outcome) => {
  signInAsync.mockRejectedValue(Object.assign(new Error('No'), { code }));
  expect(await apple?.signIn(() => {})).toMatchObject(outcome);
});
