import { act } from '@testing-library/react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { track } from '@/platform/analytics/track';
import { USER_FOLLOW_LINK } from '@/routes/referralHashes';
import { navigate, navigator } from '@/routes/service';
import { notifications } from '@/state/shell/notifications';
import { referral } from '@/state/shell/referral';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { hashOf } from '~/service/builders/ids';
import { events } from '~/test/events';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { useProfileReferrals } from './useProfileReferrals';

jest.mock('@/platform/analytics/track');

beforeEach(() => jest.mocked(track).mockClear());

const BY_HASH = 'GET /api/customer/user-profile/profile/by-hash/:hash/v1';
const FOLLOW = 'POST /api/v1/follow/:id';

const profile: { userId?: string | null } = {};
const Profile = () => {
  profile.userId = useNavigationParam('UserProfile', 'userId');
  useProfileReferrals();
  return null;
};

const openProfile = (
  params: { hash: string; preHash?: string },
  options: Parameters<typeof openScreen>[1] = {},
) =>
  openScreen(<Profile />, {
    route: 'UserProfile',
    params,
    before: ({ service }) => {
      service.world.people.push(
        aPerson({
          _id: 'noor',
          followers: 7,
          gender: 'female',
        }),
      );
    },
    ...options,
  });

const followLink = { hash: hashOf('noor'), preHash: USER_FOLLOW_LINK };

test('a link that asks to be followed: a customer follows at once, a guest is only led there', async () => {
  const { service } = await openProfile(followLink, { signedInAs: aCustomer() });
  await eventually(() => expect(service.requestsTo(FOLLOW)[0]?.path).toMatch(/noor$/));
  expect(profile.userId).toBe('noor');
  expect(events('poster_followed')).toEqual([
    {
      context: 'user_profile',
      posterId: 'noor',
      autofollow: 'yes',
      posterGender: 'female',
      followerCount: 8,
      posterName: 'noor',
    },
  ]);

  const guest = await openProfile(followLink);
  await eventually(() =>
    expect(referral.selectors.selectState(guest.store.getState())).toMatchObject({
      userFollowHash: hashOf('noor'),
      posterId: 'noor',
    }),
  );
  expect(guest.service.requestsTo(FOLLOW)).toEqual([]);
});

test('a link that means nobody leaves the referral as it was', async () => {
  const { store, service } = await openProfile({ hash: 'abc' });
  const before = referral.selectors.selectState(store.getState());
  await eventually(() => expect(profile.userId).toBeUndefined());
  expect(service.requestsTo(BY_HASH)).toEqual([]);
  expect(referral.selectors.selectState(store.getState())).toBe(before);
});

test.each([
  ['without a connection is not called invalid', { status: 503 }, 'No internet connection'],
  ['to nobody is', { status: 404 }, "Link is invalid or user doesn't exist"],
])('a link %s', async (_, answer, notice) => {
  const { getNotice } = await openProfile(followLink, {
    blankRoutes: ['Feed'],
    over: ['Feed'],
    before: ({ service }) => service.answer(BY_HASH, answer),
  });
  await eventually(() => expect(getNotice()).toBe(notice));
});

test('a link that fails late closes its profile, not what was opened meanwhile', async () => {
  const { store } = await openProfile(
    { hash: hashOf('nobody'), preHash: USER_FOLLOW_LINK },
    {
      blankRoutes: ['Feed', 'Brand'],
      over: ['Feed'],
      before: ({ service }) => service.answer(BY_HASH, { delay: 300 }),
    },
  );
  act(() => navigate('Brand'));
  await eventually(() =>
    expect(notifications.selectors.selectNewNotification(store.getState())).toBeTruthy(),
  );
  expect(navigator.getRootState()?.routes.map(({ name }) => name)).toEqual(['Feed', 'Brand']);
});
