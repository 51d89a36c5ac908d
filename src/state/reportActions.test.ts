import { crashReporter } from '@/platform/errorReporting/crashReporter';
import { prepareReport } from '@/platform/errorReporting/prepareReport';
import { startSlices } from '@/state/startSlices';
import { memoryStorage } from '~/test/memoryStorage';
import { credentials } from './account/credentials';
import { signIn } from './account/signIn';
import { video } from './feed/video';
import { batch } from './kit';
import { app } from './shell/app';
import { createAppStore } from './store';

jest.mock('@/config/build', () => ({
  ...jest.requireActual('@/config/build'),
  SENTRY_ENABLED: true,
}));

test('a crash report tells the last action and the app’s condition, and no secret', () => {
  const { dispatch } = createAppStore({ slices: startSlices, storage: memoryStorage() });
  const note = jest.spyOn(crashReporter, 'addBreadcrumb');
  const getDetails = (): Record<string, unknown> => prepareReport({ extra: {} }).extra;

  dispatch(app.creators.setDarkMode('On'));
  expect(getDetails()).toMatchObject({
    lastAction: { type: '@STATE/APP_SET_DARK_MODE', payload: 'On' },
    state: { '@state/app': { darkMode: 'On' }, network: { isConnected: true } },
  });
  expect(Object.keys(getDetails().state as object)).toHaveLength(4);

  const token = { access_token: 'a', refresh_token: 'r', token_type: 'Bearer', expires_in: 1 };
  dispatch(credentials.creators.setCredentials(token));
  expect(getDetails().lastAction).toEqual({ type: '@STATE/CREDENTIALS_SET_CREDENTIALS' });
  dispatch(signIn.creators.setRegistration({ client_id: 'a@b.com', client_secret: 's3cret' }));
  expect(getDetails().lastAction).toEqual({ type: '@STATE/SIGN_IN_SET_REGISTRATION' });

  const answer = { data: { user: { email: 'a@b.com' } } };
  dispatch(batch('@AUTH_SET_DATA', [{ type: '@AUTH_SET_DATA', payload: answer }]));
  expect(getDetails().lastAction).toMatchObject({ payload: ['@AUTH_SET_DATA'] });
  const progress = { progressKey: 'p', currentTime: 1, seekableDuration: 2, viewTimestamp: 3 };
  dispatch(video.creators.setProgress(progress));
  expect(note.mock.calls.map(([{ message }]) => message)).toEqual([
    '@STATE/APP_SET_DARK_MODE',
    '@STATE/CREDENTIALS_SET_CREDENTIALS',
    '@STATE/SIGN_IN_SET_REGISTRATION',
    '@AUTH_SET_DATA (batched)',
  ]);

  for (const type of [
    '@STATE/KEYCHAIN_SET_KEYCHAIN',
    '@STATE/PHONE_CREDENTIALS_SET_VERIFICATION_CODE',
    '@AUTHORIZE_KLARNA_ORDER_FETCH',
    '@REDEEM_GIFT_CARD_FETCH',
    '@STATE/REFERRAL_SET_ACTION_ON_AUTH_SUCCESS',
    '@CONTACTS_FETCH',
    '@LIVE_FRIENDS_SEARCH_FETCH',
    '@LIVE_INVITE_FRIENDS_FETCH',
    '@STATE/FRIENDS_SELECTED_TO_LIVE_SELECT_ITEM',
    '@STATE/FRIENDS_SELECTED_TO_LIVE_UNSELECT_ITEM',
  ]) {
    dispatch({ type, payload: 's3cret' });
    expect(getDetails().lastAction).toEqual({ type });
  }
});
