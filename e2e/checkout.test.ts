import type { Service } from '../service/startService';
import { putInCart } from '../service/world/payments/seed';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { addCard, press, startCheckout } from './steps';

const prepareAnn = ({ world }: Service, family?: string) => {
  const ann = world.accounts.find('ann@mivo.test');
  if (!ann) {
    throw new Error('Ann is missing from the world');
  }
  ann.user.feedPreference = 'for-women';
  putInCart(world, ann, family);
  return ann;
};

test('a customer adds a card at the checkout and pays with it at once', async ({
  service,
  openApp,
}) => {
  const ann = prepareAnn(service, 'dewfall-serum');
  const page = await openApp({ signedInAs: ann.user, stored: STRAIGHT_TO_FEED });
  await startCheckout(page);
  await expect(page.getByText('Order Summary')).toBeVisible();
  await press(page, 'Change');
  // The zip code is that of her billing address.
  await addCard(page, '3782 822463 10005', '1234');
  await expect(page.getByRole('radio', { name: /0005/ })).toBeChecked();
  await press(page, 'Back');
  await press(page, 'Confirm Order');
  await expect(page.getByText('Order Summary')).toBeHidden();

  const [order, ...others] = service.world.orders.activeOf(ann);
  expect(others).toEqual([]);
  expect(order?.paymentMethodCode).toBe('cc-instant');
  expect(order?.source).toBe(service.world.wallets.defaultOf(ann)?._id);
  expect(JSON.stringify(service.requests)).not.toContain('378282246310005');
});

test("Klarna's secret stays out of the address, and its approval places the order", async ({
  service,
  openApp,
}) => {
  const ann = prepareAnn(service);
  const page = await openApp({ signedInAs: ann.user, stored: STRAIGHT_TO_FEED });
  await startCheckout(page);
  await expect(page.getByText('Order Summary')).toBeVisible();
  await press(page, 'Change');
  await page.getByRole('radio', { name: 'Klarna' }).click();
  await press(page, 'Back');
  await press(page, 'Pay with Klarna');
  await expect(page.getByText('Stand-in for Klarna')).toBeVisible();
  expect(page.url()).toBe(service.url);
  await press(page, 'Pay in 4');
  await expect(page.getByText('Order Summary')).toBeHidden();
  expect(service.world.orders.activeOf(ann)).toMatchObject([{ paymentMethodCode: 'klarna' }]);
});
