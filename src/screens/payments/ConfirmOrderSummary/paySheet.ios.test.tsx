import '~/test/checkoutMocks';
import * as stripe from '@stripe/stripe-react-native';
import { act, screen } from '@testing-library/react-native';
import { showAlert } from '@/platform/alert';
import { captureException } from '@/platform/errorReporting/report';
import { navigator } from '@/routes/service';
import { events } from '~/test/events';
import { currentRoute, go, reaches } from '~/test/navigation';
import { openCheckout } from '~/test/openCheckout';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

jest.mock('@/platform/alert');

const ORDER = 'POST /shop/sales/orders/v1';
const LIST = 'GET /shop/sales/user-orders/v1';
const PAY = 'Pay with Apple Pay';

const open = async (isSupported: boolean) => {
  jest.mocked(stripe.isPlatformPaySupported).mockResolvedValue(isSupported);
  const app = await openCheckout({ customer: { defaultPaymentMethodCode: 'apple-pay' } });
  go('GiftCard');
  go('ConfirmOrderSummary', {});
  await eventually(() => expect(stripe.isPlatformPaySupported).toHaveBeenCalled());
  return app;
};

test('the sheet is dismissed, declined and paid; then the orders are polled', async () => {
  const { service, notice } = await open(true);
  expect(stripe.initStripe).toHaveBeenCalledWith({
    publishableKey: 'pk_test_1',
    merchantIdentifier: 'merchant.test',
    urlScheme: 'ostivan',
  });
  const paymentIntent = {
    ...{ amount: 1999, currency: 'usd', clientSecret: 's', status: 'requires_confirmation' },
    ...{ method: 'apple-pay', orderId: 'o2' },
  };
  service.answer(ORDER, { order: { orderID: '2' }, paymentIntent });
  const sheet = jest
    .mocked(stripe.confirmPlatformPayPayment)
    .mockResolvedValueOnce(Object({ error: { code: 'Canceled', message: 'Cancelled' } }))
    .mockResolvedValueOnce(
      Object({ error: { code: 'Failed', message: 'No funds', stripeErrorCode: 'card_declined' } }),
    )
    .mockResolvedValueOnce(Object({ paymentIntent: { status: 'Succeeded' } }));

  await pressWhenReady(PAY);
  await eventually(() => expect(sheet).toHaveBeenCalledTimes(1));
  expect(service.requestsTo(ORDER)[0]?.body).toEqual({ paymentMethodCode: 'apple-pay' });
  expect(sheet.mock.calls[0]).toMatchObject([
    's',
    { applePay: { cartItems: [{ label: 'TORVALE INC.', amount: '19.99' }], currencyCode: 'USD' } },
  ]);
  await screen.findByRole('button', { name: PAY, busy: false });
  expect(notice()).toBeNull();

  await pressWhenReady(PAY);
  await eventually(() => expect(notice()).toEqual({ title: 'No funds' }));
  expect(captureException).not.toHaveBeenCalled();

  const lists = service.requestsTo(LIST).length;
  await pressWhenReady(PAY);
  await screen.findByText('Cancel order');
  await screen.findByText('Almost there');
  await screen.findByText('We are doneeee…');
  expect(navigator.getCurrentRoute()?.params).toMatchObject({ disableGestures: true });
  expect(service.requestsTo(LIST).length - lists).toBeGreaterThanOrEqual(3);

  await pressWhenReady('Cancel order');
  service.answer(LIST, { data: [{ _id: 'o2', tag: 'T9' }], meta: { totalDocs: 1 } });
  await reaches('GiftCard');
  expect(events('order_success_mobile')).toMatchObject([{ orderTag: 'T9' }]);
  expect(sheet).toHaveBeenCalledTimes(3);

  // The alert has outlived the summary.
  act(() => jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.());
  await eventually(() => expect(service.requestsTo('DELETE /api/order/o2/cancel')).toHaveLength(1));
  expect(currentRoute()).toBe('GiftCard');
});

test('without Apple Pay on the phone the card pays', async () => {
  await open(false);
  await screen.findByText('**** 4242');
  expect(screen.queryByLabelText(PAY)).toBeNull();
});
