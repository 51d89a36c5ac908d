import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { button } from './steps';

test('a customer mentions a brand under a look, visits a commenter and comes back', async ({
  openApp,
}) => {
  const page = await openApp({ signedInAs: aCustomer({ feedPreference: 'for-women' }) });
  await button(page, 'Comments (25)').click();

  await page.getByRole('textbox', { name: 'Your comment' }).pressSequentially('More, @mar');
  await page.getByRole('tab', { name: 'brands' }).click();
  await button(page, 'Maravoy').click();
  await page.keyboard.type('please');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Comments (26)' })).toBeVisible();
  await expect(page.getByText('More, @Maravoy please')).toBeInViewport();

  await button(page, 'Profile of Lena Novak').click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('please make this in green')).toBeInViewport();
});
