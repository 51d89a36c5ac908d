/*
 * Sends profile changes through `useUpdateMe` and compares the outcomes, the store and the
 * service's own account. `start` signs a customer in with one address and gives two updaters, one
 * silent on success and one with the title 'Saved'. Held or delayed answers make requests overlap,
 * which is where a change could get lost.
 */
import { act, renderHook } from '@testing-library/react-native';
import { auth } from '@/state/account/auth';
import { user } from '@/state/social/user';
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { useUpdateMe } from './updateMe';

const PROFILE = 'PUT /api/user/me/v2';
const home = { area: 'Home' };
const work = { area: 'Work' };

const start = async () => {
  const ada = aCustomer({ _id: 'ada', name: 'Ada', residences: [home] });
  const app = await startApp({ signedInAs: ada });
  // A copy, so that a field the service replaces on the account does not change in the record that
  // the app signed in with.
  const account = app.service.world.accounts.add({ ...ada });
  const { result } = renderHook(() => ({ update: useUpdateMe(), save: useUpdateMe('Saved') }), {
    wrapper: app.wrapper,
  });
  return { ...app, account, ...result.current };
};

test('a change that takes the place of another carries it, and both hear of the outcome', async () => {
  const { store, service, account, update, save, getNotice } = await start();
  const answer = hold({ service }, PROFILE);
  const first = save({ name: 'Eva', residences: [home, work] });
  await eventually(() => expect(service.requestsTo(PROFILE)).toHaveLength(1));
  // As a screen does that adds one to what it sees.
  const residences = [...auth.selectors.selectAddresses(store.getState()), { area: 'Lake' }];
  // Sent while the first waits, it replaces that one and takes over its name 'Eva' and its title,
  // which is why the notice says 'Saved' although `update` has none.
  const second = update({ residences });
  await act(async () => answer());
  expect([(await first).kind, (await second).kind]).toEqual(['done', 'done']);
  expect(getNotice()).toBe('Saved');
  expect(account.user).toMatchObject({ name: 'Eva', residences });
  expect(auth.selectors.selectUser(store.getState())).toMatchObject({ name: 'Eva', residences });
  expect(user.selectors.selectName(store.getState(), 'ada')).toBe('Eva');
});

test('an older list of people does not bring back the old name', async () => {
  const { store, service, update } = await start();
  const PERSON = 'GET /api/customer/user-profile/profile/:id/v1';
  const { fetch, updateData } = user.creators;
  store.dispatch(updateData({ ada: { name: 'Ada' } }));
  // Asked for before the change and answered 300 ms later, with the old name. Its vote count is
  // taken, its name is not.
  service.answer(PERSON, { body: { _id: 'ada', name: 'Ada', totalVotes: 3 }, delay: 300 });
  store.dispatch(fetch({ data: 'ada' }));
  await eventually(() => expect(service.requestsTo(PERSON)).toHaveLength(1));
  await update({ name: 'Eva' });
  await eventually(() =>
    expect(user.selectors.selectItem(store.getState(), 'ada')).toMatchObject({
      name: 'Eva',
      totalVotes: 3,
    }),
  );
});

test('after a refusal the customer sees what the server has, also of the change before', async () => {
  const { store, service, update } = await start();
  const takeFirst = hold({ service }, PROFILE);
  const first = update({ name: 'Eva' });
  await eventually(() => expect(service.requestsTo(PROFILE)).toHaveLength(1));
  // Set only once the first request is under way, so it holds the second alone.
  const answerSecond = hold({ service }, PROFILE);
  const second = update({ residences: [], feedPreference: 'for-men' });
  await act(async () => takeFirst());
  answerSecond({ status: 400, body: { code: 'X' } });
  // The first change did reach the server, but its promise follows the second's outcome. The store
  // then shows the server's state: 'Eva' stays, while the empty address list and the feed
  // preference go.
  expect([(await first).kind, (await second).kind]).toEqual(['failed', 'failed']);
  await eventually(() =>
    expect(auth.selectors.selectUser(store.getState())).toMatchObject({
      name: 'Eva',
      residences: [home],
    }),
  );
  expect(auth.selectors.selectFeedPreference(store.getState())).toBeNull();
});
