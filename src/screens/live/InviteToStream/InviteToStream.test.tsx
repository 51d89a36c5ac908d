/*
 * Runs the invitation modal against a fake service and checks the requests it sends, the notice
 * and the routes. `open` adds a show, opens the modal for it and waits for the first rows. The
 * tests cover a refused invitation, a lost connection, and what a host's search and invitation
 * send.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { network } from '@/state/shell/network';
import { openHosting, REFUSAL } from '~/test/openHosting';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import InviteToStream from '.';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only when
 * their names begin with "mock". Otto's empty number checks that the field alone makes an entry a
 * contact.
 */
const mockContacts = [
  { phoneNumber: '+15125550101', fullName: 'Ida' },
  { phoneNumber: '', fullName: 'Otto' },
];
jest.mock('@/hooks/social/phoneBook', () => ({
  // Hands out the same array each time. A new one at each render would count as changed contacts
  // and start the search again.
  usePhoneBookContacts: () => ({ contacts: mockContacts }),
}));

const SEARCH = 'POST /api/live-fitting-room/invite-friends/search/v2';
const INVITE = 'POST /api/live-fitting-room/invite-friends/v1';
const SHARED = 'POST /api/live-fitting-room/comments/share/v1';

const open = async (params: { isMy?: boolean; isVod?: boolean }) => {
  const app = await openHosting({ InviteToStream });
  app.addShow({ _id: 'L1' });
  app.open('InviteToStream', { liveId: 'L1', ...params });
  return { ...app, rows: await screen.findAllByRole('checkbox') };
};

test('a viewer invites users and contacts; after a failure the selection stays', async () => {
  const { service, rows, bodiesOf, getNotice, getRoutes } = await open({});
  // Five users are pressed first and then the two contacts, which head the list. That makes seven,
  // five of them named first, hence "and 2 more" below.
  for (const row of [...rows.slice(2, 7), ...rows.slice(0, 2)]) {
    fireEvent.press(row);
  }
  // Refuses once, so the second press gets through with the selection that was kept.
  service.answer(INVITE, { ...REFUSAL, times: 1 });
  press('Invite');
  await eventually(() => expect(getNotice()).toBe('Not now.'));
  expect(screen.getByText(' and 2 more')).toBeTruthy();

  press('Invite');
  await eventually(() => expect(bodiesOf(SHARED)).toEqual([{ fittingRoomId: 'L1' }]));
  // Index 1 is the second request; the refused one is at 0.
  expect(bodiesOf(INVITE)[1]).toEqual({
    fittingRoomId: 'L1',
    users: Array(5).fill(expect.any(String)),
    viaSms: mockContacts,
  });
  expect(getRoutes()).toEqual(['SocialBottomNavigator']);
});

test('a search that found no connection is made again as soon as there is one', async () => {
  const { service, store, addShow, open: openRoute } = await openHosting({ InviteToStream });
  addShow({ _id: 'L1' });
  service.answer(SEARCH, { connection: 'lost' });
  openRoute('InviteToStream', { liveId: 'L1' });
  await eventually(() => expect(network.selectors.selectIsConnected(store.getState())).toBe(false));
  // The lost connection has to be lifted before the store hears of the new one, or the repeated
  // search would fail as well.
  service.clearAnswers();
  // `void` keeps the dispatch result from `act`, which would treat a returned promise as
  // asynchronous work.
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  expect(await screen.findAllByRole('checkbox')).not.toHaveLength(0);
});

test('the phone book goes out only with the empty phrase, and a host shares nothing', async () => {
  const { bodiesOf, getRoutes, open: reopen } = await open({ isMy: true });
  fireEvent.changeText(screen.getByLabelText('Search'), 'zola');
  // A single row shows that the answer for 'zola' has replaced the first list.
  await eventually(() => expect(screen.getAllByRole('checkbox')).toHaveLength(1));
  expect(bodiesOf(SEARCH)).toEqual([
    { searchPhrase: '', phoneBook: mockContacts },
    { searchPhrase: 'zola', phoneBook: [] },
  ]);
  fireEvent.press(screen.getByRole('checkbox'));
  press('Invite');
  await eventually(() => expect(getRoutes()).toEqual(['SocialBottomNavigator']));

  // Opened again without `isMy`. The third search proves that the modal is up, and the missing
  // button that the old selection is gone.
  reopen('InviteToStream', { liveId: 'L1' });
  await eventually(() => expect(bodiesOf(SEARCH)).toHaveLength(3));
  expect(screen.queryByText('Invite')).toBeNull();
  expect(bodiesOf(SHARED)).toEqual([]);
});
