import { fireEvent, screen, within } from '@testing-library/react-native';
import { CachedImage } from '@/platform/image';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aPost } from '~/service/builders/aPost';
import { events } from '~/test/events';
import { scrollListToEnd } from '~/test/lists';
import { openAsCreator } from '~/test/openAsCreator';
import { openScreen } from '~/test/openScreen';
import { button, press } from '~/test/press';
import { eventually } from '~/test/startApp';
import MyCreditsScreen from '.';

jest.mock('@/platform/analytics/track');

const EARNINGS = { route: 'MyCredits', params: { screen: 'MyCreditsEarnings' } } as const;
const POSTS = 'GET /analytics/creator/earnings/posts/v1';

test('a guest is asked to sign up, also to invite', async () => {
  const { opened } = await openScreen(<MyCreditsScreen />, { route: 'MyCredits' });
  expect(screen.getAllByText('$0.00')).toHaveLength(4);
  expect(screen.getByText('Give $30, Get $30')).toBeTruthy();
  expect(screen.queryByRole('tab')).toBeNull();
  press('Sign up');
  press('Invite');
  expect(opened).toMatchObject([
    { name: 'SignIn', params: { context: 'feed credits' } },
    { name: 'SignIn', params: { context: 'my_credits' } },
  ]);
});

test('a customer sees the credits as they are now, and invites', async () => {
  const customer = aCustomer({ emailVerified: false, credit: 1 });
  const { opened } = await openScreen(<MyCreditsScreen />, {
    route: 'MyCredits',
    signedInAs: customer,
    before: ({ service }) =>
      service.answer('GET /api/user/me/v2', { user: { ...customer, credit: 25 } }),
  });
  await within(screen.getByTestId('credits-gifts')).findByText('$25.00');
  press('Verify your email');
  press('Invite');
  expect(opened.map(({ name }) => name)).toEqual(['NewVerifyEmail', 'Invite']);
  expect(events('invite_tapped')).toEqual([{ context: 'my_credits' }]);
});

test("a creator's posts page on, in the chosen order", async () => {
  const { service } = await openAsCreator(<MyCreditsScreen />, {
    ...EARNINGS,
    before: ({ service: { world } }) => {
      world.looks = Array.from({ length: 22 }, (_, views) =>
        aPost({ user: aPerson({ _id: 'cleo' }), views }),
      );
    },
  });
  await screen.findByLabelText('Post, $0.15 total, 21 views');
  await eventually(() => expect(button('Payout')).toBeEnabled());
  await scrollListToEnd();
  await eventually(() => expect(service.requestsTo(POSTS)).toHaveLength(2));
  fireEvent.press(screen.getByRole('radio', { name: 'LATEST' }));
  await eventually(() =>
    expect(service.requestsTo(POSTS).map(({ query }) => query)).toEqual([
      { sort: 'views' },
      { sort: 'views', page: '2' },
      { sort: 'createdAt' },
    ]),
  );
});

test('a video without a moving preview shows its picture', async () => {
  const clip = { _id: 'clip', image: '/media/still', video: { hls: '/media/clip.mp4' } };
  await openAsCreator(<MyCreditsScreen />, {
    ...EARNINGS,
    before: ({ service: { world } }) => {
      world.looks = [aPost({ ...clip, user: aPerson({ _id: 'cleo' }) })];
    },
  });
  const tile = await screen.findByLabelText(/^Post, /);
  const { source } = within(tile).UNSAFE_getByType(CachedImage).props;
  expect(source).toMatchObject({ uri: expect.stringContaining('/media/still.thumb') });
});

test.each([
  ['under half a cent', { balance: { amount: 4, scale: 3 } }, '$0.00'],
  ['negative', { balance: { amount: -500, scale: 2 } }, '-$5.00'],
  ['negative, and comes without a scale', { balance: { amount: -7 } }, '-$7.00'],
  ['being paid out', { balance: { amount: 500, scale: 2 }, balancePending: {} }, '$5.00'],
])('a balance that is %s cannot be paid out', async (_, data, text) => {
  await openAsCreator(<MyCreditsScreen />, {
    ...EARNINGS,
    before: ({ service }) => {
      service.answer('GET /analytics/creator/earnings/my-balance/v1', { data });
      service.answer('GET /analytics/creator/earnings/history/v1', {
        data: { earnings: [null, { month: 7 }], totalEarnings: { amount: 9, scale: 0 } },
      });
    },
  });
  await screen.findByText('$9.00');
  await screen.findByText(text);
  expect(button('Payout')).toBeDisabled();
});

test('anybody else has no earnings to wait for', async () => {
  await openScreen(<MyCreditsScreen />, { ...EARNINGS, signedInAs: aCustomer() });
  await screen.findByText('You have no money-making posts to show here');
  expect(screen.getAllByText('$0.00')).toHaveLength(2);
  expect(button('History')).toBeDisabled();
});
