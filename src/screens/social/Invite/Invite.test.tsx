import { fireEvent, screen } from '@testing-library/react-native';
import { copyText } from '@/platform/clipboard';
import { followersToFollow, followRequests } from '@/state/social/followRequests';
import { invite } from '@/state/social/invite';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Invite from '.';

jest.mock('@/platform/clipboard');

const REQUESTS = 'GET /api/v1/follow';
const ANSWER = 'PUT /api/v1/follow/:request/update';

const pia = { _id: 'pia', email: 'pia@mivo.test' };

const open = (fields: Parameters<typeof aCustomer>[0]) =>
  openScreen(<Invite />, { route: 'Invite', signedInAs: aCustomer(fields) });

const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search'), text);
const pressFirst = (name: string) => {
  const [button] = screen.getAllByRole('button', { name });
  if (button) {
    fireEvent.press(button);
  }
};
// Of every section: the list reuses its rows, so their order in the tree is not that on the screen.
const seeMore = () => {
  for (const button of screen.getAllByRole('button', { name: 'See more' })) {
    fireEvent.press(button);
  }
};

test('requests come in pages, and an answer shows at once unless the server refuses it', async () => {
  const { service, store } = await open(pia);
  await screen.findByText('People who want to follow you');
  const ids = followRequests.selectors.selectItems(store.getState());

  pressFirst('Accept');
  expect(screen.getByText('Accepted')).toBeTruthy();
  pressFirst('Reject');
  expect(screen.getByText('Rejected')).toBeTruthy();
  await eventually(() => expect(service.world.social.followersOf('pia')).toContain('yuna'));

  seeMore();
  await eventually(() =>
    expect(followRequests.selectors.selectItemsLength(store.getState())).toBe(7),
  );
  expect(service.requestsTo(REQUESTS).map(({ query }) => query)).toEqual([
    { status: 'pending', limit: '6', query: '' },
    { status: 'pending', limit: '10', query: '', last: ids[5] },
  ]);

  service.answer(ANSWER, { status: 400, body: { code: 'X' } });
  pressFirst('Accept');
  expect(screen.getAllByText('Accepted')).toHaveLength(2);
  await eventually(() => expect(screen.getAllByText('Accepted')).toHaveLength(1));
});

test('a slow answer for an older search text is dropped, and "See more" waits for the list', async () => {
  const { service, store } = await open(pia);
  await screen.findByText('Tobin Hale');
  const slow = ({ query }: { query: { query?: unknown } }) =>
    query.query === 'o' ? { delay: 200 } : undefined;
  service.answer(REQUESTS, slow);
  search('o');
  seeMore();
  search('mira.in.bloom');

  // The username is looked up a second later, when the slow answer has come.
  await screen.findByText('Friends On Mivo');
  expect(service.requestsTo(REQUESTS).filter(({ query }) => query.last)).toEqual([]);
  expect(screen.getByText('Add')).toBeTruthy();
  expect(followRequests.selectors.selectItemsLength(store.getState())).toBe(1);
  expect(followersToFollow.selectors.selectHasItems(store.getState())).toBe(false);
  expect(screen.queryByText('Copy Link')).toBeNull();

  screen.unmount();
  expect(invite.selectors.selectSearchValue(store.getState())).toBeNull();
});

test.each([
  ['Join me', [['Join me']]],
  [null, []],
])(
  '"Copy Link" with the message %j; Android asks for no contacts',
  async (shareMessage, copies) => {
    jest.mocked(copyText).mockReset().mockResolvedValue();
    const { store } = await open({ shareMessage });
    fireEvent.press(screen.getByText('Copy Link'));
    await eventually(() =>
      expect(followRequests.selectors.selectLoading(store.getState())).toBe(false),
    );
    expect(jest.mocked(copyText).mock.calls).toEqual(copies);
    expect(screen.queryByText('Contacts from your phone book')).toBeNull();
    expect(invite.selectors.selectContactsPermission(store.getState())).toBeNull();
  },
);
