import { expect, test } from './app';

test('a creator turns earnings into credits', async ({ openApp, service }) => {
  const cleo = service.world.accounts.find('cleo@mivo.test')?.user;
  const page = await openApp({ signedInAs: cleo && { ...cleo, feedPreference: 'for-women' } });
  const button = (name: string | RegExp) => page.getByRole('button', { name }).first();
  await button('My Rewards').click();
  await page.getByRole('tab', { name: 'Earnings' }).click();
  await button(/^Payout/).click();
  await button(/^Mivo Cash Credits/).click();

  const amount = page.getByRole('textbox', { name: 'Select amount to payout' });
  await amount.fill('5');
  await amount.blur();
  // A click must not drop the invalid text and pay the amount from before it.
  await amount.fill('99999');
  await button('Transfer money').click({ force: true });
  await expect(amount).toHaveValue('99999');
  await amount.fill('12.5');
  await button('Transfer money').click();
  await button('okay').click();

  await page.getByRole('tab', { name: 'My Rewards' }).click();
  await expect(page.getByTestId('credits-gifts')).toContainText('$12.50');
});
