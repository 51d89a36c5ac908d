import type { BuildValues } from '@/config/buildValues';
import { apple } from './apple.ios';
import { facebook } from './facebook';
import { google } from './google';
import type { SocialSignIn } from './types';

const mockGoogle = {
  configure: jest.fn(),
  hasPlayServices: jest.fn(),
  getCurrentUser: jest.fn(),
  signIn: jest.fn(),
  clearCachedAccessToken: jest.fn(),
  getTokens: jest.fn(),
  signInSilently: jest.fn(),
  signOut: jest.fn(),
};
jest.mock(
  '@react-native-google-signin/google-signin',
  () => ({ __esModule: true, GoogleSignin: mockGoogle }),
  { virtual: true },
);

let mockFacebookAccount: object = {};
const mockLogIn = jest.fn();
const mockGetToken = jest.fn();
const mockInitialize = jest.fn();
jest.mock(
  'react-native-fbsdk-next',
  () => ({
    __esModule: true,
    LoginManager: { logOut() {}, setLoginBehavior() {}, logInWithPermissions: mockLogIn },
    Settings: { initializeSDK: mockInitialize },
    AccessToken: { getCurrentAccessToken: mockGetToken },
    GraphRequest: class {
      answer: () => void;
      constructor(...[, , callback]: [string, object, (error: null, result: object) => void]) {
        this.answer = () => callback(null, mockFacebookAccount);
      }
    },
    GraphRequestManager: class {
      addRequest = ({ answer }: { answer: () => void }) => ({ start: answer });
    },
  }),
  { virtual: true },
);

const mockApple = { signInAsync: jest.fn(), getCredentialStateAsync: jest.fn() };
jest.mock(
  'expo-apple-authentication',
  () => ({
    __esModule: true,
    ...mockApple,
    AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
    AppleAuthenticationCredentialState: { AUTHORIZED: 1 },
  }),
  { virtual: true },
);

const aUser = (idToken: string | null) => ({ idToken, user: { email: 'ada@mail.test' } });
const pick = (idToken: string | null) => ({ type: 'success', data: aUser(idToken) });
const withCode = (code: string) => Object.assign(new Error('No.'), { code });

const onReturn = jest.fn();
beforeEach(() => {
  jest.resetAllMocks();
  mockGetToken.mockResolvedValue({ accessToken: 'fb' });
  mockFacebookAccount = { email: 'ada@mail.test' };
});

describe('Google', () => {
  test('whoever is signed in there gets no picker, but a fresh token', async () => {
    mockGoogle.getCurrentUser.mockReturnValue(aUser('old'));
    mockGoogle.getTokens.mockResolvedValue({ idToken: 'old' });
    mockGoogle.signInSilently.mockResolvedValue(pick('fresh'));
    expect(await google.signIn(onReturn)).toEqual({
      kind: 'proved',
      proof: { email: 'ada@mail.test', accessToken: 'fresh' },
    });
    expect(mockGoogle.signIn).not.toHaveBeenCalled();
    expect(mockGoogle.clearCachedAccessToken).toHaveBeenCalledWith('old');
  });

  test.each([
    ['the account', aUser(null), {}],
    ['the renewal', aUser('old'), { type: 'noSavedCredentialFound', data: null }],
  ])('without an id token in %s the customer picks again', async (_, known, renewal) => {
    mockGoogle.getCurrentUser.mockReturnValue(known);
    mockGoogle.signInSilently.mockResolvedValue(renewal);
    mockGoogle.signIn.mockResolvedValue(pick('new'));
    expect(await google.signIn(onReturn)).toMatchObject({ proof: { accessToken: 'new' } });
    expect(mockGoogle.signOut).toHaveBeenCalledTimes(1);
  });

  test('a picker that is left is no failure, and Android’s own code for it is not reported', async () => {
    mockGoogle.signIn.mockResolvedValue({ type: 'cancelled', data: null });
    expect(await google.signIn(onReturn)).toMatchObject({ kind: 'cancelled' });
    mockGoogle.signIn.mockRejectedValue(withCode('16'));
    expect(await google.signIn(onReturn)).toMatchObject({ kind: 'failed', unexpected: undefined });
    const broken = withCode('10');
    mockGoogle.signIn.mockRejectedValue(broken);
    expect(await google.signIn(onReturn)).toMatchObject({ kind: 'failed', unexpected: broken });
    expect(onReturn).not.toHaveBeenCalled();
  });
});

test('Facebook: an account without an e-mail is refused in the customer’s words', async () => {
  mockLogIn.mockResolvedValue({ isCancelled: false });
  expect(await facebook.signIn(onReturn)).toEqual({
    kind: 'proved',
    proof: { email: 'ada@mail.test', accessToken: 'fb' },
  });
  mockFacebookAccount = {};
  const notice = 'Associated Facebook account email not found';
  expect(await facebook.signIn(onReturn)).toEqual({ kind: 'failed', message: notice, notice });
  mockLogIn.mockResolvedValue({ isCancelled: true });
  expect(await facebook.signIn(onReturn)).toEqual({ kind: 'cancelled' });
  expect(onReturn).toHaveBeenCalledTimes(2);
});

test('Facebook: Limited Login is a failure that the customer is told of, and no crash report', async () => {
  mockLogIn.mockResolvedValue({ isCancelled: false });
  mockGetToken.mockResolvedValue(null);
  expect(await facebook.signIn(onReturn)).toEqual({
    kind: 'failed',
    message: expect.any(String),
    notice: expect.stringContaining('another way'),
  });
});

describe('a build', () => {
  const load = (values: BuildValues, IS_IOS = false): SocialSignIn => {
    jest.resetModules();
    jest.doMock('@/config/build', () => ({ Config: values, IS_IOS, IS_ANDROID: !IS_IOS }));
    return require('./index').socialSignIn;
  };
  const googleIds = { GOOGLE_CLIENT_ID: 'web', GOOGLE_IOS_CLIENT_ID: 'ios' };

  test.each([
    { values: {}, isIos: false, offered: [] },
    { values: { FACEBOOK_APP_ID: '1' }, isIos: false, offered: ['facebook'] },
    { values: { GOOGLE_CLIENT_ID: 'web' }, isIos: false, offered: ['google'] },
    { values: { GOOGLE_CLIENT_ID: 'web' }, isIos: true, offered: [] },
    { values: googleIds, isIos: true, offered: ['google'] },
  ])('with $values (iOS: $isIos) offers $offered', ({ values, isIos, offered }) => {
    const services = load(values, isIos);
    expect((['google', 'facebook'] as const).filter(name => services[name])).toEqual(offered);
  });

  test('for iOS tells Google both client ids, and has it renew the tokens', async () => {
    mockGoogle.getCurrentUser.mockReturnValue(aUser('old'));
    mockGoogle.getTokens.mockResolvedValue({ idToken: 'fresh' });
    expect(await load(googleIds, true).google?.signIn(onReturn)).toMatchObject({
      proof: { accessToken: 'fresh' },
    });
    expect(mockGoogle.configure).toHaveBeenCalledWith({ webClientId: 'web', iosClientId: 'ios' });
  });

  test('starts Facebook’s SDK once, for a sign-in and not for a sign-out', async () => {
    const provider = load({ FACEBOOK_APP_ID: '1' }).facebook;
    await provider?.signOut();
    expect(mockInitialize).not.toHaveBeenCalled();
    mockLogIn.mockImplementation(async () => ({ isCancelled: !mockInitialize.mock.calls.length }));
    expect(await provider?.signIn(onReturn)).toMatchObject({ kind: 'proved' });
    expect(mockInitialize).toHaveBeenCalledTimes(1);
  });
});

test('Apple tells the name only with the e-mail, and vouches only for whom it knows', async () => {
  const credential = { authorizationCode: 'code', user: 'u', fullName: { givenName: 'Ada' } };
  mockApple.getCredentialStateAsync.mockResolvedValue(1);
  mockApple.signInAsync.mockResolvedValue({ ...credential, email: 'ada@mail.test' });
  expect(await apple?.signIn(onReturn)).toEqual({
    kind: 'proved',
    proof: { code: 'code', name: 'Ada', surname: undefined },
  });
  mockApple.signInAsync.mockResolvedValue({ ...credential, email: null });
  expect(await apple?.signIn(onReturn)).toEqual({ kind: 'proved', proof: { code: 'code' } });

  mockApple.getCredentialStateAsync.mockResolvedValue(0);
  expect(await apple?.signIn(onReturn)).toEqual({ kind: 'notAuthorized', state: '0' });
  mockApple.signInAsync.mockRejectedValue(withCode('ERR_REQUEST_CANCELED'));
  expect(await apple?.signIn(onReturn)).toMatchObject({ kind: 'cancelled' });
  mockApple.signInAsync.mockRejectedValue(withCode('ERR_REQUEST_UNKNOWN'));
  expect(await apple?.signIn(onReturn)).toMatchObject({
    kind: 'failed',
    notice: expect.stringContaining('iCloud'),
  });
});
