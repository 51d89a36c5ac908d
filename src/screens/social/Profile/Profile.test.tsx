import { fireEvent, screen } from '@testing-library/react-native';
import { modal } from '@/state/shell/modal';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import Profile from '.';

const open = (fields: Parameters<typeof aCustomer>[0], params?: object) =>
  openScreen(<Profile />, {
    route: 'Profile',
    params,
    signedInAs: aCustomer({ _id: 'me1', ...fields }),
  });

test.each([
  [{ name: 'Ada' }, ['EditProfile'], undefined],
  [{ name: 'Ada', emailVerified: false }, ['NewVerifyEmail'], undefined],
  [{}, [], 'WizardPrompt'],
])('"Edit profile" of %j opens %j or the card %s', async (fields, routes, card) => {
  const { store, opened } = await open(fields);
  await screen.findByText('Click here');
  fireEvent.press(screen.getByText('Edit profile'));
  expect(opened.map(({ name }) => name)).toEqual(routes);
  expect(modal.selectors.selectModalName(store.getState())).toBe(card);
});

test('a new customer is invited to post, and can open even an empty list of friends', async () => {
  const { opened } = await open({ followers: 1500 }, { postId: 'p1' });
  fireEvent.press(await screen.findByText('Click here'));
  expect(screen.getByTestId('ProfileFollowers')).toHaveTextContent('1.5k');
  fireEvent.press(screen.getByTestId('ProfileFollowing'));
  expect(opened).toMatchObject([
    { name: 'ProfilePostPreview', params: { postId: 'p1', userId: 'me1' } },
    { name: 'PhotoStack' },
    { name: 'Friends', params: { userId: 'me1', type: 'following' } },
  ]);
  fireEvent.press(screen.getByText('Brands'));
  await screen.findByText(/You are not following\s+any brands/);
});
