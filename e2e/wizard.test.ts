import { putInCart } from '../service/world/payments/seed';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';

test('a newcomer signs up, and goes from the cart through the wizard to a first order', async ({
  service,
  openApp,
}) => {
  const page = await openApp({ stored: STRAIGHT_TO_FEED, allowedErrors: /401/ });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByTestId('SignInWithEmailButton').click();
  await page.getByTestId('SignInEmail').fill('new@shop.test');
  await page.getByTestId('SignInPassword').fill('abcdef');
  await expect.poll(() => service.requestsTo('PUT /api/user-email/validate/v1')).toHaveLength(1);
  await page.getByTestId('SignInButton').click();
  await page.getByTestId('SignUpUsername').fill('newcomer');
  await page.getByTestId('SignUpButton').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const account = service.world.accounts.find('new@shop.test');
  if (!account) throw new Error('The sign-up made no account');
  putInCart(service.world, account);
  // The link in the mail was opened elsewhere.
  account.user.emailVerified = true;
  await page.reload();
  await page.getByRole('tab', { name: /Cart/ }).first().click();
  await page.getByTestId('virtualClosetButton').click();

  const goOnTo = async (title: string) => {
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
  };
  await expect(page.getByLabel('First Name')).toBeFocused();
  await page.getByLabel('First Name').fill('Nina');
  await page.getByLabel('Last Name').fill('Lee');
  await goOnTo('Your Shipping Address');
  await page.getByLabel('Street Address').fill('12 Main St');
  await goOnTo('Verify Your Shipping Address');
  await page.getByLabel('Zip code').fill('78701');
  await expect(page.getByLabel('City')).toHaveValue('Austin');
  await goOnTo('Products preferences');
  await page.getByRole('checkbox', { name: 'Women' }).click();
  await goOnTo('Payment Options');

  await page.getByRole('button', { name: '+ Add Credit Card' }).click();
  await page.getByLabel('Card number').click();
  await page.keyboard.type(['4242424242424242', '1240', '123'].join(''), { delay: 30 });
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(page.getByText('Order Summary')).toBeVisible();
  await expect(page.getByText('Payment Options')).toHaveCount(0);
  await page.getByRole('button', { name: 'Confirm Order' }).click();
  await expect.poll(() => service.world.orders.activeOf(account)).toHaveLength(1);
});
