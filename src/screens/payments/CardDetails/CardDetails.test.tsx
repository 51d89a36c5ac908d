import '~/test/checkoutMocks';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { cardScanner } from '@/platform/cardScanner';
import { captureException } from '@/platform/errorReporting/report';
import { processor as standIn } from '@/platform/payments/standIn';
import { permissionService } from '@/platform/permissions';
import { goBack } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { listCartItems } from '~/service/world/cartRules';
import { giveCard, putInCart } from '~/service/world/payments/seed';
import { events } from '~/test/events';
import { go, reaches } from '~/test/navigation';
import { openCheckout } from '~/test/openCheckout';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

const ADD = 'POST /api/v2/payment-source';
const EDIT = 'PUT /api/v2/payment-source/:id';
const VISA = { 'Card number': '4242 4242 4242 4242', 'Expiration date': '0640', CVV: '123' };

/** What reached Stripe's token endpoint, which answers as the stand-in does. */
let sentToStripe: Record<string, string>[] = [];
const realFetch = globalThis.fetch;

beforeEach(() => {
  sentToStripe = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    if (url !== 'https://api.stripe.com/v1/tokens') {
      return realFetch(url, options);
    }
    const pairs = String(options?.body).split('&');
    const fields = Object.fromEntries(pairs.map(pair => pair.split('=').map(decodeURIComponent)));
    sentToStripe.push(fields);
    const answer = await standIn
      .createCardToken({
        number: fields['card[number]'],
        expMonth: fields['card[exp_month]'],
        expYear: fields['card[exp_year]'],
        cvc: fields['card[cvc]'],
      })
      .catch(({ message }) => ({ error: { type: 'card_error', message } }));
    return Object({ json: async () => answer });
  });
});

const type = (fields: Record<string, string>) => {
  for (const [label, text] of Object.entries(fields)) {
    fireEvent.changeText(screen.getByLabelText(label), text);
  }
};
const save = () => screen.getByRole('button', { name: 'Save' });
const withoutCards = { customer: { isCardAuthorized: false }, seed: () => {} };

test('a first card goes to the processor, its token to the shop, and the list takes its place', async () => {
  const { service, store } = await openCheckout(withoutCards);
  go('CardDetails', {});
  expect(save()).toBeDisabled();
  type(VISA);
  await pressWhenReady('Save');
  await reaches('Payments');
  await screen.findByText('Default card');

  expect(sentToStripe).toEqual([
    {
      'card[number]': '4242424242424242',
      'card[exp_month]': '6',
      'card[exp_year]': '40',
      'card[cvc]': '123',
    },
  ]);
  expect(service.bodiesOf(ADD)).toEqual([{ cardToken: 'tok_visa_4242_6_40', postalCode: '78701' }]);
  await eventually(() => expect(auth.selectors.selectCardAuthorized(store.getState())).toBe(true));
  expect(events('add_card_success_mobile')).toEqual([{ context: 'payment', method: 'CC' }]);
  act(goBack);
  await reaches('Feed');
});

test('a declined card blocks Save until it is mended, and only a saved one becomes the way to pay', async () => {
  const { service, account } = await openCheckout(withoutCards);
  const onSuccess = jest.fn();
  go('CardDetails', { goBackOnSave: true, setPaymentOnSave: true, onSuccess });
  type({ ...VISA, 'Card number': '4000000000000002' });
  await pressWhenReady('Save');
  await screen.findByText(
    'Your credit card was declined. Please enter another credit card number.',
  );
  expect(save()).toBeDisabled();
  expect(events('add_card_failure')).toMatchObject([{ error: 'Your credit card declined' }]);
  expect(captureException).not.toHaveBeenCalled();
  expect(service.requestsTo('PUT /api/user/me/v2')).toEqual([]);

  type({ CVV: '124' });
  expect(save()).toBeEnabled();
  type(VISA);
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await eventually(() => expect(account.user.defaultPaymentMethodCode).toBe('cc'));
});

test('a scanned card brings its own type', async () => {
  await openCheckout();
  go('CardDetails', {});
  await pressWhenReady('Scan your card');
  await eventually(() => void screen.UNSAFE_getByType(cardScanner.Scanner));
  const card = { number: '378282246310005', expMonth: 7, expYear: 40 };
  act(() => screen.UNSAFE_getByType(cardScanner.Scanner).props.onEnd({ kind: 'scanned', card }));
  screen.getByDisplayValue('3782 822463 10005');
  screen.getByDisplayValue('07/40');
  type({ CVV: '123' });
  expect(save()).toBeDisabled();
  type({ CVV: '1234' });
  expect(save()).toBeEnabled();
  // Pasted over the shorter number, it keeps its sixteenth digit.
  type({ 'Card number': '4242424242424242' });
  screen.getByDisplayValue('4242 4242 4242 4242');

  type({ 'Card number': '' });
  jest.mocked(permissionService.check).mockResolvedValue('blocked');
  await pressWhenReady('Scan your card');
  await reaches('NoCameraPermission');
});

test('a saved card is entered anew, or gets another zip code alone', async () => {
  const { service, account } = await openCheckout();
  const bodies = () => service.bodiesOf(EDIT);
  go('EditCardDetails', { cardId: 'c1' });
  screen.getByText('Card number is required');
  type({ 'Expiration date': '', 'Zip Code': '10001' });
  service.answer(EDIT, { status: 400, body: { message: 'No such zip' }, times: 1 });
  await pressWhenReady('Save');
  await screen.findByText('No such zip');
  type({ 'Zip Code': '10002' });
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(bodies()[1]).toEqual({ postalCode: '10002' });
  expect(sentToStripe).toEqual([]);

  go('EditCardDetails', { cardId: 'c1' });
  type({ ...VISA, 'Card number': '5555555555554444' });
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(service.world.wallets.list(account)).toMatchObject([{ brand: 'MASTERCARD' }]);
});

test('a card that pays an active order offers its zip code only', async () => {
  const { service, account } = await openCheckout({
    seed: (world, owner) => {
      giveCard(world, owner, { id: 'c1' });
      putInCart(world, owner);
      world.orders.place(owner, { source: 'c1', lines: listCartItems(world, owner) });
    },
  });
  go('EditCardDetails', { cardId: 'c1' });
  expect(screen.queryByLabelText('Card number')).toBeNull();
  type({ 'Zip Code': '10001' });
  await pressWhenReady('Save');
  await reaches('Feed');
  expect(service.world.wallets.list(account)).toMatchObject([{ postalCode: '10001' }]);
});
