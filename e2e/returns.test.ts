/*
 * Returns a dress from an active order and books its pickup, at an hour when New York and UTC
 * disagree on the date. The clocks of the service and of the page are set before the app opens, so
 * the days on offer are known. The booking is checked both on the screen and in the service's
 * world.
 */
import { expect, test } from './app';

// In the evening, when the day in UTC is already the next one.
test.use({ timezoneId: 'America/New_York' });

test('a customer returns a dress and books its pickup', async ({ page, openApp, service }) => {
  const { accounts, orders, clock } = service.world;
  const bea = accounts.find('bea@mivo.test');
  if (!bea) {
    throw new Error('The world lacks Bea');
  }
  clock.stop();
  // Ten in the evening on 4 March in New York is three in the morning on 5 March in UTC.
  await page.clock.setSystemTime(new Date('2026-03-04T22:00:00-05:00'));
  await openApp({ signedInAs: { ...bea.user, feedPreference: 'for-women' } });
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();
  const press = (name: string | RegExp) => button(name).click();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(/active order/i);
  await press(/complete/i);
  await press('Return it');
  await press('Submit');
  await expect(page.getByText(/Returning: 1/)).toBeVisible();
  await press('checkout');
  await press('Confirm');
  await press(/Schedule a pick up/);

  await press('Day: 05 March 2026');
  // Today is closed and tomorrow is open, counted by the local date. Counted in UTC, the 5th would
  // be today.
  await expect(button('Wednesday 4 March 2026')).toBeDisabled();
  await expect(button('Thursday 5 March 2026')).toBeEnabled();
  await expect(button('Monday 9 March 2026')).toBeDisabled();
  // The last day on offer, as the 9th is closed. New York's clocks go forward on it, so it is an
  // hour shorter than the others.
  await press('Sunday 8 March 2026');
  await expect(button('Day: 08 March 2026')).toBeVisible();
  await press('Confirm pick up');
  await press('Maybe later');
  await expect(page.getByText('Sunday 8th March 2026, 9:00 AM - 6:00 PM').last()).toBeVisible();
  expect(orders.find(bea, 'bea-order').booking).toMatchObject({ day: '2026-03-08', time: '9to6' });
});
