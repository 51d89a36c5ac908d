/*
 * Follows a customer with two active orders, one waiting for its pickup and one just placed,
 * through tracking, cancelling and the order history. Both are prepared in the service's world
 * before the app opens. The checks rely on which order comes first in the list and on how many are
 * left after the cancellation.
 */
import { expect, test } from './app';
import { press } from './steps';

// West of Greenwich, where a pickup's day read as UTC would be the day before.
test.use({ timezoneId: 'America/Los_Angeles' });

test('a customer follows one order from the cart, and cancels another', async ({
  openApp,
  service,
}) => {
  const { accounts, clock, orders, returns, shop } = service.world;
  const bea = accounts.find('bea@mivo.test');
  if (!bea) {
    throw new Error('The world lacks Bea');
  }
  clock.stop();
  const atHome = orders.find(bea, 'bea-order');
  returns.giveFeedback(atHome, [{ id: 'bea-order-item-1', keptQuantity: 0 }]);
  // The feedback comes first: a kept quantity of 0 sends the item back, which gives the pickup
  // something to collect. The page must show this slot as Friday 5th March, 9:00 AM to 1:00 PM.
  returns.book(atHome, { kind: 'pickup', day: '2027-03-05', time: '9to1' });
  const fresh = orders.place(bea, {
    lines: shop.products.slice(0, 1).map(item => ({ item, quantity: 1 })),
  });

  const page = await openApp({ signedInAs: { ...bea.user, feedPreference: 'for-women' } });
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(page, /active orders/i);
  await expect(page.getByText('Friday 5th March 2027, 9:00 AM - 1:00 PM')).toBeVisible();

  // The first entry is the order placed last, as its number on the next screen proves.
  await page.getByRole('button', { name: 'Track' }).first().click();
  await expect(page.getByText(`Your MivoBox ${fresh.number}`)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Your active orders' })).toBeHidden();
  await press(page, 'Cancel order');
  await press(page, 'Yes');
  // Two orders could be tracked before. One is left, so the press below can mean no other.
  await expect(page.getByRole('button', { name: 'Track' })).toHaveCount(1);

  await press(page, 'Track');
  await press(page, 'Order History');
  await expect(page.getByText(/^Canceled - /)).toBeVisible();
  await press(page, /Pending Pickup/);
  await expect(page.getByText('4 items in your current order')).toBeVisible();
  await expect(page.getByText('Pickup Cost')).toBeVisible();
});
