import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { press } from './steps';

test('a customer searches, narrows the products, and finds a way back from shows that fail to load', async ({
  openApp,
  service,
}) => {
  const page = await openApp({
    signedInAs: aCustomer({ feedPreference: 'for-women' }),
    allowedErrors: /status of 400/,
  });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByText('Search for anything...').click();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('coat');

  await press(page, /^Products/);
  await press(page, 'Filters');
  await page.getByRole('checkbox', { name: 'Tolvane' }).click();
  await press(page, 'View results');
  await expect(page.getByRole('button', { name: 'Remove the filter Tolvane' })).toBeVisible();
  await press(page, 'Back');

  service.answer('POST /shop/discover/live-shopping-shows/search/v1', { status: 400 });
  await press(page, /Coat season/);
  await expect(page.getByRole('textbox')).toBeHidden();
  await press(page, 'Back');
  await expect(page.getByRole('textbox')).toHaveValue('coat');
});
