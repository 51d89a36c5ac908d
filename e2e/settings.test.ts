import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

const customer = aCustomer({
  name: 'Noor Vale',
  feedPreference: 'for-women',
  cosmeticsPreference: { hairType: 'Wavy', skinType: 'Dry', skinTone: 'Light' },
});

test('from the Profile tab: a new picture and birthday, then the account is deleted', async ({
  service,
  openApp,
}) => {
  const page = await openApp({ signedInAs: customer });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const stored = () => service.world.accounts.find(customer.email)?.user;
  await page.getByTestId('ProfileTab').click();
  await page.getByTestId('ProfileMyProfile').click();
  await page.getByRole('button', { name: 'Edit profile' }).click();

  await button('Change profile photo').click();
  const chooser = page.waitForEvent('filechooser');
  await button('Choose from Library').click();
  await (await chooser).setFiles('service/media/people/mira.webp');
  await expect.poll(() => stored()?.picture).toBeTruthy();
  // It takes presses again once the new picture has loaded.
  await expect(button('Change profile photo')).toBeEnabled();

  await button('Change date of birth').click();
  await page.locator('input[type=date]').fill('1994-03-07');
  await button('Done').click();
  await expect(page.getByTestId('EditProfileBirthday')).toHaveValue('07 Mar 1994');

  await button('Delete account').click();
  await button('Delete').click();
  await expect(page.getByTestId('FeedUserAvatar').first()).toBeVisible();
  expect(stored()).toBeUndefined();
});
