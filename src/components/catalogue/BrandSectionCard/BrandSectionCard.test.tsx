import { fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { brand } from '@/state/catalogue/brand';
import { aCustomer, type CustomerRecord } from '~/service/builders/aCustomer';
import { answerAlert, shownAlert } from '~/test/alerts';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { BrandSectionCard } from './BrandSectionCard';

jest.mock('@/platform/analytics/track');

const FOLLOW = 'POST /api/v1/brand/B/follow';
const UNFOLLOW = 'DELETE /api/v1/brand/B/follow';

const openCard = (signedInAs?: CustomerRecord) =>
  openScreen(<BrandSectionCard brandId="B" posts={[]} />, {
    signedInAs,
    before: ({ store, service }) => {
      store.dispatch(brand.creators.updateData({ B: { name: 'Acme', followers: 41 } }));
      service.answer(FOLLOW, {});
      service.answer(UNFOLLOW, {});
    },
  });

test('a follow shows at once, an unfollow asks first, and each reports the count before it', async () => {
  const { service } = await openCard(aCustomer());
  const event = (name: string, followerCount: number) =>
    eventually(() =>
      expect(track).toHaveBeenLastCalledWith(name, {
        brandName: 'Acme',
        followerCount,
        context: 'brand',
      }),
    );

  fireEvent.press(screen.getByText('Follow'));
  screen.getByText('42 followers');
  expect(track).not.toHaveBeenCalled();
  await event('brand_followed', 41);

  fireEvent.press(screen.getByText('Following'));
  expect(shownAlert()?.title).toBe('Do you want to unfollow Acme?');
  await answerAlert('Cancel');
  fireEvent.press(screen.getByText('Following'));
  await answerAlert('OK');
  screen.getByText('41 followers');
  await event('brand_unfollowed', 42);
  expect(service.requestsTo(UNFOLLOW)).toHaveLength(1);
});

test('a guest is asked to sign in', async () => {
  const { opened } = await openCard();
  fireEvent.press(screen.getByText('Follow'));
  expect(opened).toMatchObject([{ name: 'SignIn', params: { context: 'following' } }]);
  screen.getByText('41 followers');
});
