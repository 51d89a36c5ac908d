/*
 * Checks the `app` slice in a started app, through real actions and selectors: the forced update,
 * the memory of a sign-out by the server, and what survives sign-out and restart. Settings arrive
 * as `config` actions, just as the slice's reactions expect them.
 */
import { startApp } from '~/test/startApp';
import { credentials } from '../account/credentials';
import { actionType } from '../kit';
import { app } from './app';

const { selectors, creators } = app;

// Parts compare as numbers: 9 is below 10, though as text 1.9.0 would sort after 1.10.0. A missing
// last part makes no difference, and an unknown installed version never forces an update.
test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.10', false],
  ['2.0.0', '1.10.0', false],
  [undefined, '1.10.0', false],
])('version %s where the server asks for %s: update %s', async (currentVersion, minimum, isDue) => {
  const { store } = await startApp();
  store.dispatch({ type: actionType('config', 'setData'), payload: { minMobileVersion: minimum } });
  store.dispatch(
    creators.setData({
      updateData: { isNeeded: true, storeUrl: 'https://x.test', currentVersion },
    }),
  );
  expect(selectors.selectShouldForceUpdate(store.getState())).toBe(isDue);
});

test('a sign-out by the server is remembered until somebody signs in', async () => {
  const { store } = await startApp();
  const isForced = () => selectors.selectApiLogoutError(store.getState());
  store.dispatch(credentials.creators.clear({ apiLogoutError: true }));
  // This second sign-out carries no payload and must not wipe the flag that the first one set.
  store.dispatch(credentials.creators.clear());
  expect(isForced()).toBe(true);
  store.dispatch(
    credentials.creators.setCredentials({
      access_token: 'a',
      refresh_token: 'r',
      token_type: 'Bearer',
      expires_in: 1000,
    }),
  );
  expect(isForced()).toBe(false);
});

test('the phone’s choices and the server’s settings outlive sign-out and restart', async () => {
  const { store, restart } = await startApp();
  store.dispatch(creators.setDarkMode('On'));
  store.dispatch(creators.setAnonymousUserFeedPreference('for-men'));
  store.dispatch(creators.setData({ updateData: { isNeeded: true } }));
  store.dispatch({
    type: actionType('config', 'setData'),
    payload: { maxClosetItemCountForOrder: 20 },
  });
  // This answer lacks the closet limit, so the 20 from the one before has to survive the merge.
  store.dispatch({ type: actionType('config', 'setData'), payload: { inviteCredits: 5 } });
  store.dispatch(credentials.creators.clear());
  const state = (await restart()).getState();
  expect(selectors.selectIsSelectedDarkMode(state)).toBe(true);
  // 20 and 5 differ from the defaults of 12 and 30, so a lost setting would show.
  expect(selectors.selectMaxClosetCount(state)).toBe(20);
  expect(selectors.selectInviteCredits(state)).toBe(5);
  // Sign-out clears this preference, and `updateData` is left out of what is persisted, so both
  // are back at their initial values.
  expect(selectors.selectAnonymousUserFeedPreference(state)).toBeNull();
  expect(selectors.selectUpdateData(state)).toEqual({});
});
