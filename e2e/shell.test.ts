import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

test('a session that the server ends leaves a guest on the Feed, who is told why', async ({
  service,
  openApp,
}) => {
  service.answer('GET /api/v2/chat/badge-number', { status: 401 });
  const page = await openApp({ signedInAs: aCustomer(), allowedErrors: /401/ });
  await expect(page.getByText('Something went wrong. You have been logged out.')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Feed' })).toHaveAttribute('aria-selected', 'true');

  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByTestId('SignInWithEmailButton')).toBeVisible();
});

test('the keyboard leads through the app and back', async ({ openApp }) => {
  const page = await openApp();
  const tab = (name: string) => page.getByRole('tab', { name });
  await tab('Feed').focus();
  for (const name of ['Shop', 'Share', 'Cart', 'Profile']) {
    await page.keyboard.press('Tab');
    await expect(tab(name)).toBeFocused();
  }
  await page.keyboard.press('Enter');
  const signIn = page.getByRole('dialog');
  await expect(signIn).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(signIn.locator(':focus')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(signIn).toHaveCount(0);
  await expect(tab('Profile')).toBeFocused();
});
