import { act, fireEvent, screen } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { payoutTransfer } from '@/state/credits/payoutTransfer';
import { events } from '~/test/events';
import { hold } from '~/test/hold';
import { openAsCreator } from '~/test/openAsCreator';
import { button, press } from '~/test/press';
import { eventually } from '~/test/startApp';
import PayoutTransfer from '.';
import { getAmountAt, getPlaceOf, readAmount } from './amounts';

jest.mock('@/platform/analytics/track');

const PAY = 'POST /shop/payouts/payout/v1';

const open = async (isBankTransfer = false) => {
  const app = await openAsCreator(<PayoutTransfer />, {
    route: 'PayoutTransfer',
    params: { isBankTransfer },
    before: ({ service }) => {
      service.answer('GET /analytics/creator/earnings/my-balance/v1', {
        data: { balance: { amount: 1234, scale: 2 } },
      });
      service.answer('GET /shop/payouts/payout-target/details/v1', {
        data: { paymentMethodDetails: { type: 'card', cardBrand: 'Visa', last4: '4242' } },
      });
    },
  });
  await screen.findAllByText('$12.34');
  return { ...app, sent: () => app.service.bodiesOf(PAY) };
};

const field = () => screen.getByLabelText('Select amount to payout');
const type = (text: string) => {
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), text);
};
const leaveField = () => fireEvent(field(), 'blur');
const transfer = () => press('Transfer money');
const drag = (translationX: number) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('priceSlider'), [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX: 0 },
      { translationX },
      { state: State.END, translationX },
    ]),
  );

test.each([
  ['12.34', 12.34],
  ['12.344', null],
  ['1.005', 1.01],
  ['.5', 0.5],
  ['', 0],
  ['1,5', null],
  ['1.2.3', null],
  ['-1', null],
  ['1e1', null],
])('of a balance of 12.34, "%s" reads as %s', (text, amount) => {
  expect(readAmount(text, 12.34)).toBe(amount);
});

test('a knob at the place of whole dollars gives those dollars', () => {
  const dollars = Array.from({ length: 13 }, (_, amount) => amount);
  expect(dollars.map(amount => getAmountAt(getPlaceOf(amount, 290, 12.34), 290, 12.34))).toEqual(
    dollars,
  );
});

test('a refused payout leaves the form as it was, and the next one succeeds', async () => {
  const { service, sent } = await open();
  expect(button('Transfer money')).toBeDisabled();
  type('50');
  leaveField();
  expect(field()).toHaveDisplayValue('0');

  type('12.34');
  leaveField();
  hold({ service }, PAY)({ status: 400, body: { message: 'Limit reached' } });
  transfer();
  transfer();
  await eventually(() => expect(button('Transfer money')).not.toBeBusy());
  expect(field()).toHaveDisplayValue('12.34');
  const payout = { amount: 12.34, destination: 'MIVO_CREDITS' };
  expect(sent()).toEqual([payout]);
  expect(events('earnings_transfer')).toContainEqual(payout);

  service.clearAnswers();
  transfer();
  await screen.findByText('payout successfully');
  expect(service.world.accounts.find('cleo@mivo.test')?.user.credit).toBe(12.34);
});

test('while the field has the focus, only the amount on screen is paid', async () => {
  const { service, sent } = await open(true);
  await screen.findByText('**** 4242');
  service.answer(PAY, { data: { value: { amount: 7 } } });
  type('5');
  leaveField();
  type('50');
  transfer();
  type('7');
  transfer();
  await screen.findByText(/Your \$7\.00 payout/);
  expect(sent()).toEqual([{ amount: 7, destination: 'STRIPE' }]);
});

test('the answer to a payout of an earlier visit is no success of this one', async () => {
  const { store } = await open();
  act(() => {
    store.dispatch(
      payoutTransfer.creators.fetch({ data: { amount: 1, destination: 'MIVO_CREDITS' } }),
    );
  });
  await eventually(() =>
    expect(payoutTransfer.selectors.selectSuccess(store.getState())).toBe(true),
  );
  expect(field()).toHaveDisplayValue('0');
});

test('the knob follows a typed amount, and gives the whole balance at its end', async () => {
  await open();
  type('7.5');
  leaveField();
  await drag(0);
  await screen.findByDisplayValue('7');
  await drag(2000);
  await screen.findByDisplayValue('12.34');
});
