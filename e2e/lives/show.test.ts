/*
 * Takes a live show through its whole life with two pages on one service: Cleo plans it and goes
 * on air, Ann watches, chats, buys and orders, and Cleo then pays out her earnings. The scheduling
 * step returns the show's record, which a later step watches to see that it is on air. The order
 * of the steps matters, as the recording needs a show that has ended and the payout is measured
 * against the balance just before it.
 */
import type { Page } from '@playwright/test';
import { getBalance } from '../../service/world/credits/earnings';
import { STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { WITH_CAMERA } from '../app';
import { beginShow, expect, expectToPlay, findShowInShop, makeCheap, takeCover } from '../shows';
import { accountOf, button, press, startCheckout } from '../steps';
import { test } from './life';

test.use(WITH_CAMERA);

const TITLE = 'Spring looks';

/** On a busy machine the host may drop enough frames to be warned, which covers the buttons. */
const pressOnAir = (page: Page, name: string | RegExp) => button(page, name).dispatchEvent('click');

test('a creator schedules a show and hosts it, a customer watches and buys, and the creator pays out', async ({
  openOtherApp,
  service,
  openApp,
}) => {
  const { world } = service;
  // Without a wait for transcoding, the recording can be played right after the show ends, as a
  // later step expects.
  world.live.waits.transcoding = 0;
  const cleo = accountOf(service, 'cleo');
  const ann = accountOf(service, 'ann');
  // Both preferences are set before the pages open, because signing in hands over these same user
  // objects.
  cleo.user.feedPreference = 'for-women';
  ann.user.feedPreference = 'for-women';
  const host = await openApp({ signedInAs: cleo.user, stored: STRAIGHT_TO_FEED });

  const show = await test.step('Cleo schedules a show for the evening', async () => {
    await beginShow(host, 'Schedule your Stream', TITLE);
    await press(host, /^Day/);
    // Counting from the current year keeps the date ahead of today whenever the test runs: in 2026
    // it gives 2028-04-15.
    await host.locator('input[type=date]').fill(`${new Date().getFullYear() + 2}-04-15`);
    await press(host, 'Done');
    await press(host, /^Time/);
    await host.locator('input[type=time]').fill('19:30');
    await press(host, 'Done');
    await press(host, 'Next');
    await takeCover(host);
    await press(host, /Noor/);
    await press(host, 'Back');
    await press(host, 'Schedule live');
    await expect(host.getByText('Your show has been scheduled')).toBeVisible();
    await press(host, 'OK');
    const planned = makeCheap(service, TITLE);
    // Months count from zero in this constructor, so 3 is April. The time is read in the zone of
    // the test process and turned into UTC, so the page must work in the same zone for the two to
    // agree.
    expect(planned).toMatchObject({
      publishStatus: 'scheduled',
      scheduledOn: new Date(new Date().getFullYear() + 2, 3, 15, 19, 30).toISOString(),
    });
    // The status of this record is polled once Cleo goes on air, so it has to be the object that
    // the service changes, not a copy.
    return planned;
  });

  const viewer = await openOtherApp({
    signedInAs: ann.user,
    stored: STRAIGHT_TO_FEED,
  });
  await test.step('Ann finds it in the shop and waits', async () => {
    await findShowInShop(viewer, TITLE);
    await expect(viewer.getByText('The live show will start in').first()).toBeVisible();
  });

  await test.step('Cleo goes on air, and Ann follows the show', async () => {
    await press(host, /^Start the scheduled show/);
    await press(host, 'Edit chosen items');
    await expect(button(host, /Noor/)).toBeVisible();
    await press(host, 'Back');
    await press(host, 'Start Show');
    // "Start Show" is pressed twice, on two screens. Waiting for the button of the second screen
    // keeps the next press from landing on the first one again.
    await button(host, 'Stop streaming').waitFor();
    await press(host, 'Start Show');
    // The second press is what puts the show on air, and the click does not wait for the service
    // to record it.
    await expect.poll(() => show.status).toBe(1);
    await expectToPlay(viewer);
    await expect(host.getByText('1 viewers')).toBeVisible();

    await viewer.getByPlaceholder('Say something...').first().fill('Show us the slip dress');
    await viewer.keyboard.press('Enter');
    await expect(host.getByText('Show us the slip dress')).toBeVisible();
  });

  await test.step('Ann takes what Cleo shows', async () => {
    // Showing the dress on the host's page is what makes it available to buy on the viewer's page.
    await pressOnAir(host, /Noor/);
    await expect(button(viewer, /^Buy Noor/)).toBeEnabled();
    await press(viewer, /^Buy Noor/);
    const sheet = viewer.getByRole('dialog', { name: 'Product' });
    // Without the exact match "L" would also find "XL", as names are otherwise matched by any part
    // of them.
    await sheet.getByRole('radio', { name: 'L', exact: true }).click();
    // Similar products further down have such a button too.
    await sheet.getByRole('button', { name: 'Add to Cart' }).first().click();
    // The host's page hears of the purchase, which shows that it reached the service before the
    // sheet is closed.
    await expect(host.getByText('to Cart', { exact: true })).toBeVisible();
    await sheet.getByRole('button', { name: 'Close the product' }).click();
    await expect(sheet).toBeHidden();
  });

  await test.step('the show ends, and its recording plays', async () => {
    await pressOnAir(host, 'End Show');
    await press(host, 'End now');
    await expect(host.getByText('Live show ended')).toBeVisible();
    // This control belongs to the recording, so waiting for it makes sure that the check below
    // does not pass on the last of the live picture.
    await expect(button(viewer, 'Skip back 15 seconds')).toBeVisible();
    await expectToPlay(viewer);
  });

  await test.step('Ann orders', async () => {
    await press(viewer, 'Back');
    await startCheckout(viewer);
    await press(viewer, 'Confirm Order');
    // The orders below are read once, without polling, so the summary must have gone first.
    await expect(viewer.getByText('Order Summary')).toBeHidden();
    // Ann may have other active orders, so the lines of all of them are searched for the dress.
    const ordered = world.orders.activeOf(ann).flatMap(({ lines }) => lines);
    expect(ordered.map(({ item }) => item.description)).toContainEqual(
      expect.stringMatching(/Noor/),
    );
  });

  await test.step('Cleo turns earnings into credits', async () => {
    // Read after the show and the order and before the payout, so that the difference at the end
    // is the payout alone.
    const balance = getBalance(world, cleo);
    await press(host, 'Close');
    // Behind the recorder stands the camera, where the show began.
    await expect(button(host, 'Create a live show')).toBeVisible();
    await press(host, 'Back');
    await button(host, /My Rewards/).click();
    await host.getByRole('tab', { name: 'Earnings' }).click();
    await button(host, /^Payout/).click();
    await press(host, /^Mivo Cash Credits/);

    const amount = host.getByRole('textbox', { name: 'Select amount to payout' });
    // A valid amount is entered first, so that there is an earlier one that could wrongly be paid
    // in place of the invalid text.
    await amount.fill('5');
    await amount.blur();
    // A click must not drop the invalid text and pay the amount from before it.
    await amount.fill('99999');
    // The forced click does not wait for the button to be enabled, so it is tried even while the
    // amount is invalid.
    await button(host, 'Transfer money').click({ force: true });
    await expect(amount).toHaveValue('99999');
    await amount.fill('12.5');
    await press(host, 'Transfer money');
    await press(host, /okay/i);

    await host.getByRole('tab', { name: 'My Rewards' }).click();
    await expect(host.getByTestId('credits-gifts')).toContainText('$12.50');
    // The balance is kept in cents: $12.50 takes 1250 from it. The refused 99999 and the replaced
    // 5 must have taken nothing.
    expect(getBalance(world, cleo)).toBe(balance - 1250);
  });
});
