import { track } from '@/platform/analytics/track';
import { referral } from '@/state/shell/referral';
import { aPerson } from '~/service/builders/aPerson';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { hashOf } from '~/service/builders/ids';
import { events } from '~/test/events';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { useAuthReferrals } from './useAuthReferrals';

jest.mock('@/platform/analytics/track');

beforeEach(() => jest.mocked(track).mockClear());

const Registration = () => {
  useAuthReferrals({ context: 'menu' });
  return null;
};

test('a guest who comes by themselves is counted at once', async () => {
  await openScreen(<Registration />);
  expect(events('registration_form_loaded')).toEqual([
    expect.objectContaining({ context: 'menu', source: 'organic', referralType: null }),
  ]);
});

test('of a shared look both the look’s product and its owner are found out first', async () => {
  const { store } = await openScreen(<Registration />, {
    before: ({ store: { dispatch }, service }) => {
      const [item, user] = [aProduct({ _id: 'dress' }), aPerson({ _id: 'mira' })];
      service.world.looks.push(aPost({ _id: 'shared', item, user }));
      dispatch(referral.creators.setReferral({ data: { postHash: hashOf('shared') } }));
    },
  });
  const found = { itemId: 'dress', posterId: 'mira' };
  await eventually(() =>
    expect(events('registration_form_loaded')).toEqual([
      expect.objectContaining({ ...found, referralType: 'post shared' }),
    ]),
  );
  expect(referral.selectors.selectState(store.getState())).toMatchObject(found);
});
