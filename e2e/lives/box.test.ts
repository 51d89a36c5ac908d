/*
 * Takes one order of two dresses from shipping to payment, with the service's world prepared
 * directly and the customer's part done in the browser. Time moves by hand: the order goes on when
 * the test advances the service's clock. The amount read from the page before she confirms is
 * carried to the last step, where the ledger has to show it with the pickup fee added.
 */
import { ORDER_STEP } from '../../service/world/orders/life';
import { sizesOf } from '../../service/world/shop';
import { STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { accountOf, button, press } from '../steps';
import { expect, test } from './life';

// In the evening, when the day in UTC is already the next one.
test.use({ timezoneId: 'America/New_York' });
/**
 * In UTC this is 03:00 on 5 March, so a day worked out in UTC would be one too late.
 */
const EVENING = new Date('2026-03-04T22:00:00-05:00');

const PICKUP_FEE = 900;

/**
 * 'Total due $148.00' gives 148.00, then 14800. Text without such an amount gives NaN, which no
 * charge in cents matches.
 */
const centsDueIn = (text: string | null) =>
  Number(/Total due\s*\$(\d+\.\d\d)/.exec(text ?? '')?.[1]?.replace('.', ''));

test('a box arrives: one dress is kept and paid for, the other is picked up', async ({
  page,
  openApp,
  service,
}) => {
  const { clock, ledger, orders, shop, wallets } = service.world;
  const ann = accountOf(service, 'ann');
  // The browser has a clock of its own, so both are set to the same evening.
  clock.stop();
  clock.set(EVENING.getTime());
  await page.clock.setSystemTime(EVENING);
  const card = wallets.defaultOf(ann)?._id;
  const lines = ['noor-slip-dress', 'tilda-wrap-dress']
    .flatMap(family => sizesOf(shop, family).slice(0, 1))
    .map(item => ({ item, quantity: 1 }));
  const order = orders.skipTo(orders.place(ann, { lines, source: card }), 'shipped');
  const getPayments = () => ledger.entries.filter(({ orderId }) => orderId === order.id);
  await openApp({ signedInAs: ann.user, stored: STRAIGHT_TO_FEED });

  await test.step('the box arrives', async () => {
    await page.getByRole('tab', { name: /^Cart/ }).click();
    await press(page, 'Your active orders');
    await expect(page.getByRole('heading', { name: 'MivoBox shipped' })).toBeVisible();
    await press(page, 'Back');
    // One step takes the order past shipped. The orders are left before it and opened again after
    // it.
    clock.advance(ORDER_STEP);
    await press(page, 'Your active orders');
    await press(page, 'Complete Order');
  });

  const shownCents =
    await test.step('she keeps the first dress and returns the second', async () => {
      await press(page, 'Keep it');
      await page.getByRole('radio', { name: 'Love it' }).first().click();
      await press(page, 'Submit');
      await expect(page.getByText(/Keeping: 1\s+Returning: 0/)).toBeVisible();
      await press(page, 'Return it');
      await press(page, 'Submit');
      await expect(page.getByRole('tab', { name: '1 Returning' })).toBeVisible();
      await expect(button(page, 'Confirm')).toBeEnabled();
      await expect(page.getByText('**** 4242')).toBeVisible();
      const cents = centsDueIn(await page.locator('body').textContent());
      await press(page, 'Confirm');
      return cents;
    });

  await test.step('she books a pickup, whose fee comes on top', async () => {
    await press(page, /^Schedule a pick up.*\$9 Pick up fee/);
    await press(page, 'Day: 05 March 2026');
    // Today is too early and the 9th too late, while the 8th, the day before that, can be picked.
    await expect(button(page, 'Wednesday 4 March 2026')).toBeDisabled();
    await expect(button(page, 'Thursday 5 March 2026')).toBeEnabled();
    await expect(button(page, 'Monday 9 March 2026')).toBeDisabled();
    await press(page, 'Sunday 8 March 2026');
    await expect(button(page, 'Day: 08 March 2026')).toBeVisible();
    await press(page, 'Confirm pick up');
    await expect(page.getByText('Sunday 8th March 2026, 9:00 AM - 6:00 PM').last()).toBeVisible();
    expect(order.booking).toMatchObject({ day: '2026-03-08', time: '9to6' });
    // Booking takes no money yet; the charge comes when the box is back.
    expect(getPayments()).toEqual([]);
  });

  await test.step('the box is back: she is charged, and the dress is in her closet', async () => {
    clock.advance(4 * ORDER_STEP);
    await press(page, 'Back');
    await page.getByRole('tab', { name: 'Kept Items' }).click();
    await expect(button(page, /Noor Satin Slip Dress/)).toBeInViewport();
    await expect(button(page, /Tilda Wrap Dress/)).toBeHidden();
    // The array must match in length too, so this is one charge for dress and fee together. With
    // $100.00 on the page it is 10000 + 900 = 10900 cents.
    expect(getPayments()).toMatchObject([
      { kind: 'charge', cents: shownCents + PICKUP_FEE, source: card },
    ]);
  });
});
