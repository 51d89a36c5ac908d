import { fireEvent, screen } from '@testing-library/react-native';
import { Switch } from 'react-native';
import { track } from '@/platform/analytics/track';
import { shareText } from '@/platform/share';
import { aCustomer } from '~/service/builders/aCustomer';
import { answerAlert, shownAlert } from '~/test/alerts';
import { openScreen } from '~/test/openScreen';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import Follow from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/share');

const open = (params: object) =>
  openScreen(<Follow />, {
    route: 'Follow',
    params: { context: 'discover', ...params },
    signedInAs: aCustomer({ _id: 'me1' }),
  });

const getIsOn = () => screen.UNSAFE_getByType(Switch).props.value;

test('the switch asks somebody private, and takes the request back without a question', async () => {
  const { service, opened } = await open({ userId: 'imani', brandId: 'ostrelle' });
  await screen.findByText('Imani Cole');
  press('Follow Profile');
  expect(getIsOn()).toBe(true);
  await eventually(() => expect(service.requestsTo('POST /api/v1/follow/:id')).toHaveLength(1));
  fireEvent(screen.UNSAFE_getByType(Switch), 'valueChange', false);
  expect(shownAlert()).toBeUndefined();
  expect(getIsOn()).toBe(false);

  press('View more looks');
  const params = { userId: 'imani', origin: 'discover', context: 'follow_profile_sheet' };
  expect(opened).toMatchObject([{ name: 'UserProfile', params }]);
});

test('the customer can’t follow themselves, and sees their looks as others do', async () => {
  const { opened } = await open({ userId: 'me1' });
  await screen.findByText('me1');
  expect(screen.queryByText('Follow Profile')).toBeNull();
  press('View more looks');
  expect(opened).toMatchObject([{ name: 'UserProfile', params: { userId: 'me1' } }]);
});

test('a brand is followed, kept after "Cancel", and shared', async () => {
  const { service } = await open({ brandId: 'ostrelle' });
  await screen.findByText('Ostrelle');
  const { followers, shareLink } =
    service.world.shop.brands.find(({ _id }) => _id === 'ostrelle') ?? {};
  press('Follow Brand');
  await eventually(() =>
    expect(track).toHaveBeenCalledWith('brand_followed', {
      brandName: 'Ostrelle',
      followerCount: followers,
      context: 'follow_brand_sheet',
    }),
  );
  press('Follow Brand');
  await answerAlert('Cancel');
  expect(getIsOn()).toBe(true);

  jest.mocked(shareText).mockResolvedValue({ kind: 'shared', channel: 'pinterest.ShareExtension' });
  press('Share this Brand with...');
  expect(shareText).toHaveBeenCalledWith(expect.stringContaining(`Get inspired. ${shareLink}`));
  await eventually(() =>
    expect(track).toHaveBeenCalledWith('brand_shared', {
      brandId: 'ostrelle',
      brandName: 'Ostrelle',
      context: 'discover',
      interaction: 'long_press',
      authenticated: 'yes',
      channel: 'Pinterest',
    }),
  );
});
