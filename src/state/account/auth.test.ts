import type { AuthUserRecord } from '@/api/records/account';
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { redeemGiftCard } from '../credits/redeemGiftCard';
import { votePosts } from '../feed/votePosts';
import { network } from '../shell/network';
import { followUser } from '../social/followUser';
import { auth } from './auth';
import { updateAvatar } from './updateAvatar';
import { updateMe } from './updateMe';

const { selectors } = auth;

const start = async (customer: Partial<AuthUserRecord> = {}) => {
  const app = await startApp({ signedInAs: aCustomer(customer) });
  const { store, service } = app;
  const state = store.getState;
  return { ...app, state, getUser: () => selectors.selectUser(state()), service };
};

test('votes and gift cards raise the credits', async () => {
  const { store, state, service, getUser } = await start({
    totalCredits: 10,
    votesCredit: 4,
    credit: 0,
  });
  service.answer('PUT /api/v1/post/vote', { posts: [], creditAdded: 2.5 });
  store.dispatch(
    votePosts.creators.fetch({ data: { recommended: ['p'], disapproved: [], skipped: [] } }),
  );
  await eventually(() => expect(getUser()).toMatchObject({ totalCredits: 12.5, votesCredit: 6.5 }));
  expect(selectors.selectTotalCreditsFormatted(state())).toBe('$12.50');
  expect(selectors.selectTotalCreditsFormattedIntegers(state())).toBe('$12');
  expect(selectors.selectTotalCreditsFormattedDecimals(state())).toBe('50');

  service.answer('POST /api/v2/gift/redeem/:code', { credits: 25 });
  store.dispatch(redeemGiftCard.creators.fetch({ data: { code: 'GIFT' } }));
  await eventually(() => expect(getUser()).toMatchObject({ totalCredits: 37.5, credit: 25 }));
  expect(redeemGiftCard.selectors.selectCredits(state())).toBe(25);
});

test('a refused profile update shows what the server has again', async () => {
  const before = [{ area: 'A', shipping: true }];
  const after = [{ area: 'B', shipping: true }];
  const { store, state, service, getUser } = await start({ residences: before });
  const route = 'PUT /api/user/me/v2';
  service.answer(route, { status: 400, body: { code: 'X' } });
  store.dispatch(
    updateMe.creators.fetch({
      data: { residences: after, _prevResidencies: before, feedPreference: 'for-men' },
    }),
  );
  expect(selectors.selectShippingAddress(state())).toEqual(after[0]);
  await eventually(() => expect(getUser().residences).toEqual(before));
  await eventually(() => expect(getUser().feedPreference).toBeUndefined());
  expect(service.requestsTo(route)[0]?.body).toEqual({
    residences: after,
    feedPreference: 'for-men',
  });
});

test('a choice that was lost with the connection is taken back once there is one', async () => {
  const { store, state, service, getUser } = await start({ feedPreference: 'for-women' });
  await service.vanish();
  store.dispatch(updateMe.creators.fetch({ data: { feedPreference: 'for-men' } }));
  expect(getUser().feedPreference).toBe('for-men');
  await eventually(() => expect(selectors.selectError(state())).toBeTruthy());

  await service.comeBack();
  store.dispatch(network.creators.connectionChanged(true));
  await eventually(() => expect(getUser().feedPreference).toBe('for-women'));
}, 30_000);

test('when overlapping profile updates all fail, what stood before the first comes back', async () => {
  const [first, second, third] = ['A', 'B', 'C'].map(area => [{ area }]);
  const { store, service, getUser } = await start({ residences: first });
  service.answer('PUT /api/user/me/v2', { status: 400, body: { code: 'X' } });
  for (const data of [
    { residences: second, _prevResidencies: first },
    { residences: third, _prevResidencies: second },
    { name: 'Eva' },
  ]) {
    store.dispatch(updateMe.creators.fetch({ data }));
  }
  expect(getUser().residences).toEqual(third);
  await eventually(() => expect(getUser().residences).toEqual(first));
});

test('a profile update without the value of before shows once the server agrees', async () => {
  const { store, getUser } = await start({ name: 'Ada', surname: 'Lane' });
  store.dispatch(updateMe.creators.fetch({ data: { name: 'Eva' } }));
  expect(getUser().name).toBe('Ada');
  await eventually(() => expect(getUser()).toMatchObject({ name: 'Eva', surname: 'Lane' }));
});

test('after a refused follow, the counts are the server’s again', async () => {
  const { store, service, getUser } = await start({ following: 0 });
  const userId = service.world.people[0]?._id ?? '';
  service.answer('POST /api/v1/follow/:id', { status: 403, body: { code: 'X' } });
  store.dispatch(followUser.creators.fetch({ data: { userId } }));
  expect(getUser().following).toBe(1);
  await eventually(() => {
    expect(getUser().following).toBe(0);
    expect(service.requestsTo('GET /api/customer/user-profile/profile/:id/v1')).toHaveLength(1);
  });
});

test('an answer to a profile update that is older than a follow does not take it back', async () => {
  const { store, service, getUser } = await start({ name: 'Ada', following: 0 });
  const userId = service.world.people[0]?._id ?? '';
  service.answer('PUT /api/user/me/v2', { delay: 300 });
  store.dispatch(updateMe.creators.fetch({ data: { name: 'Eva' } }));
  await eventually(() => expect(service.requestsTo('PUT /api/user/me/v2')).toHaveLength(1));
  store.dispatch(followUser.creators.fetch({ data: { userId } }));
  await eventually(() => expect(getUser().name).toBe('Eva'));
  expect(getUser().following).toBe(1);
});

test('a new name shows though a new picture is still on its way', async () => {
  const { store, service, getUser } = await start({ name: 'Ada' });
  const release = hold({ service }, 'POST /api/user/picture');
  store.dispatch(updateAvatar.creators.fetch({ data: new FormData() }));
  await new Promise(onOutcome =>
    store.dispatch(updateMe.creators.fetch({ data: { name: 'Eva' }, onOutcome })),
  );
  expect(getUser().name).toBe('Eva');
  release();
});

test('nobody signed in', async () => {
  const { store } = await startApp();
  const state = store.getState();
  expect(selectors.selectIsAuthenticated(state)).toBe(false);
  expect(selectors.selectShippingAddressIndex(state)).toBe(-1);
  expect(selectors.selectUserTotalCredits(state)).toBe('0.00');
  expect(selectors.selectTotalCreditsFormatted(state)).toBe('$0.00');
  expect(selectors.selectPickupCharge(state)).toBe(9);
  expect(selectors.selectIsUserDefaultCardPayment(state)).toBe(true);
  expect(selectors.selectFirstName(state)).toBe('');
  expect(selectors.selectAddresses(state)).toBe(selectors.selectAddresses(state));
});

test('a record in another form than expected reads as far as it can', async () => {
  const { state } = await start({
    totalCredits: '10' as never,
    residences: {} as never,
    clothingSizes: { shirtSize: ['M'] } as never,
    measurements: { height: 170 } as never,
  });
  expect(selectors.selectTotalCreditsFormatted(state())).toBe('$10.00');
  expect(selectors.selectHasAddress(state())).toBe(false);
  expect(selectors.selectProductSizes(state())).toEqual([]);
  expect(selectors.selectHeightInlineValue(state())).toBe('0ft 0in');
});

test.each([
  [[{ name: 'height', value: 170, valueFormat: 'cm' }], '5ft 7in', { heightCm: '170' }],
  [[{ name: 'height', value: 182, valueFormat: 'cm' }], '6ft 0in', { heightUnit: 'cm' }],
  [
    [
      { name: 'height', value: 5, valueFormat: 'ft' },
      { name: 'height', value: 7, valueFormat: 'in' },
      { name: 'weight', value: 150, valueFormat: 'lbs' },
    ],
    '5ft 7in',
    { heightFt: '5', heightIn: '7', heightUnit: 'in', weight: '150', weightUnit: 'lbs' },
  ],
  [[], '0ft 0in', {}],
])('measurements %j read %s', async (measurements, inline, mapped) => {
  const { state } = await start({ measurements });
  expect(selectors.selectHeightInlineValue(state())).toBe(inline);
  expect(selectors.selectMappedMeasurements(state())).toMatchObject(mapped);
});

test('sizes for product pages come flat and once', async () => {
  const { state } = await start({
    clothingSizes: [
      { name: 'shoesSize', value: '8' },
      { name: 'shirtSize', value: ['M', 'L'] },
      { name: 'blazerSize', value: ['M'] },
    ],
  });
  expect(selectors.selectProductSizes(state())).toEqual(['M', 'L', '8']);
  expect(selectors.selectShirtSizesInline(state())).toBe('M, L');
});
