import { fireEvent, screen } from '@testing-library/react-native';
import { followUser } from '@/state/social/followUser';
import { aCustomer } from '~/service/builders/aCustomer';
import { answerAlert } from '~/test/alerts';
import { scrollListToEnd } from '~/test/lists';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Friends from '.';

const FRIENDS = 'GET /api/v2/user/friends';

test('a list that a follow began is still fetched, and pages on', async () => {
  const { service, opened } = await openScreen(<Friends />, {
    route: 'Friends',
    params: { userId: 'mira', type: 'followers' },
    signedInAs: aCustomer({ _id: 'me1' }),
    before: ({ store }) =>
      store.dispatch(followUser.creators.fetch({ data: { userId: 'mira', myUserId: 'me1' } })),
  });
  fireEvent.press(await screen.findByText('Dario Conti'));
  expect(opened).toMatchObject([
    { name: 'UserProfile', params: { userId: 'dario', context: 'friends' } },
  ]);
  await scrollListToEnd();
  await eventually(() => {
    expect(service.requestsTo(FRIENDS).map(({ query }) => query)).toEqual([
      { type: 'followers', user: 'mira', limit: '20' },
      { type: 'followers', user: 'mira', limit: '20', last: expect.any(String) },
    ]);
  });
});

test('whom the customer unfollows leaves their list at once', async () => {
  await openScreen(<Friends />, {
    route: 'Friends',
    params: { userId: 'me1', type: 'following' },
    signedInAs: aCustomer({ _id: 'me1' }),
    before: ({ service }) => service.world.social.followedBy('me1').add('mira'),
  });
  fireEvent.press(await screen.findByRole('button', { name: 'Following' }));
  await answerAlert('OK');
  expect(screen.getByText('You’re not following anyone')).toBeTruthy();
});
