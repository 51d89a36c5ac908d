import type { AnalyticsClient } from './types';

const client: jest.Mocked<AnalyticsClient> = {
  start: jest.fn(),
  track: jest.fn(),
  identify: jest.fn(),
  screen: jest.fn(),
  flush: jest.fn(),
  reset: jest.fn(),
  getAnonymousId: jest.fn(),
};

beforeEach(() => {
  jest.resetAllMocks();
  client.identify.mockResolvedValue();
  client.flush.mockResolvedValue();
  client.reset.mockResolvedValue();
  client.getAnonymousId.mockResolvedValue('anonymous');
});

function load({ isTracking = true, isTesting = false } = {}) {
  jest.doMock('@/config/build', () => ({
    Config: { SEGMENT_KEY: 'key' },
    IS_IOS: false,
    IS_TESTING: isTesting,
    TRACKING_ENABLED: isTracking,
  }));
  jest.doMock('../device', () => ({ SYSTEM_VERSION: '14' }));
  jest.doMock('./client', () => ({ analyticsClient: client }));
  let loaded: unknown;
  jest.isolateModules(() => {
    loaded = { ...require('./track'), ...require('./trackHelpers') };
  });
  return loaded as typeof import('./track') & typeof import('./trackHelpers');
}

test.each([{ isTracking: false }, { isTesting: true }])('%j: no client is set up', build => {
  load(build).initAnalytics();
  expect(client.start).not.toHaveBeenCalled();
});

test('without tracking no event is sent, while identity and screens are passed on', async () => {
  const analytics = load({ isTracking: false });
  analytics.track('upvoted');
  analytics.trackErrorHandled('NETWORK_ERROR');
  expect(await analytics.trackHelpers.getAnonymousId()).toBeUndefined();
  await analytics.identify();
  await analytics.reset();
  analytics.trackScreen('Feed');
  expect(client.track).not.toHaveBeenCalled();
  expect(client.getAnonymousId).not.toHaveBeenCalled();
  for (const call of [client.identify, client.reset, client.screen]) {
    expect(call).toHaveBeenCalled();
  }
});

test('identify knows a customer by the id in lower case, and a guest by nothing', async () => {
  const { identify } = load();
  await identify('AbC', 'Old@b.com', { email: 'new@b.com', systemVersionandroid: '?' });
  await identify(null, null, { darkMode: 'On' });
  expect(client.identify.mock.calls).toEqual([
    [
      'abc',
      { userId: 'abc', email: 'new@b.com', $braze_external_id: 'abc', systemVersionandroid: '14' },
    ],
    ['', { darkMode: 'On', systemVersionandroid: '14' }],
  ]);
  expect(client.flush).toHaveBeenCalledTimes(2);
});

test('sign-in never waits long for analytics', async () => {
  jest.useFakeTimers();
  client.flush.mockReturnValue(new Promise(() => {}));
  client.reset.mockRejectedValue(new Error('storage'));
  const { identify, reset } = load();
  await reset();
  const identified = identify('a');
  await jest.advanceTimersByTimeAsync(3000);
  await identified;
  jest.useRealTimers();
});

test('a failed request is counted without its body, and without what its address keeps secret', () => {
  const { trackErrorHandled } = load();
  const invitation = {
    method: 'post',
    url: '/api/v1/follow/basedOnPhoneBook',
    data: '{"data":[{"fullName":"Zoe","phoneNumber":"+15550101"}]}',
  };
  trackErrorHandled('NETWORK_ERROR', { method: 'get', url: '/api/config?query=Zoe' });
  trackErrorHandled({ code: 'CRT003', message: 'Refused' }, invitation, 400);
  const url = '/api/v2/gift/redeem/ABC123';
  trackErrorHandled({ detail: `Cannot POST ${url}` }, { method: 'post', url }, 404);
  expect(client.track.mock.calls.map(([, properties]) => properties)).toEqual([
    {
      payload: '',
      endpoint: 'get /api/config',
      responseCode: 'NETWORK_ERROR',
      message: 'NETWORK_ERROR',
    },
    {
      payload: '',
      endpoint: 'post /api/v1/follow/basedOnPhoneBook',
      clientCode: 400,
      responseCode: 'CRT003',
      message: 'Refused',
    },
    {
      payload: '',
      endpoint: 'post /api/v2/gift/redeem/[removed]',
      clientCode: 404,
      responseCode: { detail: 'Cannot POST /api/v2/gift/redeem/[removed]' },
      message: { detail: 'Cannot POST /api/v2/gift/redeem/[removed]' },
    },
  ]);
});

test('the sign-up events say which field was wrong, and how', () => {
  const { trackHelpers } = load();
  const { EMAIL_INVALID_ERROR, LENGTH_ERROR } = require('@/config/formFields');
  expect(trackHelpers.formatRegisterError('This username is taken')).toEqual({
    nameValidationError: 'invalid',
    emailValidationError: 'none',
    passwordValidationError: 'none',
    validationErrorCount: 1,
  });
  expect(
    trackHelpers.formatRegisterErrors({ email: EMAIL_INVALID_ERROR, password: LENGTH_ERROR }),
  ).toEqual({
    nameValidationError: 'none',
    nameValidated: 'yes',
    emailValidationError: 'invalid',
    emailValidated: 'no',
    passwordValidationError: 'too short',
    passwordValidated: 'no',
    validationErrorCount: 2,
  });
});
