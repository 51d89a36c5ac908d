/*
 * Runs the follow and unfollow hooks against a started app with a test service, and checks the
 * store, the analytics call and the requests. The steps build on each other: the unfollow at the
 * end needs the follow before it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { user } from '@/state/social/user';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { useUserFollow, useUserUnfollow } from './follow';

// Replaces `track` with a mock that records its calls.
jest.mock('@/platform/analytics/track');

test('a follow shows and is counted at once, and reaches the server; so does its end', async () => {
  const { store, service, wrapper } = await startApp({ signedInAs: aCustomer() });
  const [{ _id: userId = '', username = '', gender } = {}] = service.world.people;
  const person = { username, gender, isPublic: true, followers: 41 };
  // Must come before the follow, since the name, gender and count in the event are read from the
  // store.
  store.dispatch(user.creators.updateData({ [userId]: person }));
  const { result } = renderHook(
    () => ({
      ...useUserFollow({ userId, context: 'user profile' }),
      ...useUserUnfollow({ userId }),
    }),
    { wrapper },
  );

  act(() => result.current.follow());
  expect(result.current.isFollowing).toBe(true);
  // The count is still 41, because `follow` tracks before it dispatches.
  expect(track).toHaveBeenCalledWith('poster_followed', {
    context: 'user profile',
    posterId: userId,
    posterName: username,
    posterGender: gender,
    autofollow: 'no',
    followerCount: 41,
  });
  await eventually(() => expect(service.requestsTo('POST /api/v1/follow/:id')).toHaveLength(1));

  act(() => result.current.unfollow());
  expect(result.current.isFollowing).toBe(false);
  await eventually(() => expect(service.requestsTo('DELETE /api/v1/follow/:id')).toHaveLength(1));
});
