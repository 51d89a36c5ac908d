import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { HAS_PREFERENCE } from './deck';

test('an item flies from a look into the cart, and a mouse swipes it to the wish list', async ({
  openApp,
}) => {
  const page = await openApp({
    signedInAs: aCustomer({ feedPreference: 'for-women' }),
    stored: { ...HAS_PREFERENCE, '@state/explainers': { CART_SWIPERS: { isSeen: true } } },
  });
  const flight = page.getByTestId('FlyToCartImage');
  await page.getByRole('tab', { name: 'Cart' }).waitFor();
  await Promise.all([
    flight.waitFor({ state: 'attached' }),
    page.getByRole('button', { name: 'Add to cart', exact: true }).first().click(),
  ]);
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await expect(flight).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Cart', exact: true })).toBeVisible();

  const row = page.getByTestId(/^ClosetRow-/).filter({ visible: true });
  await expect(page.getByText('Subtotal')).toBeVisible();
  await row.getByTestId('ProductItemImage').hover();
  await page.mouse.down();
  const { y = 0 } = (await row.boundingBox()) ?? {};
  await page.mouse.move(370, y + 56, { steps: 10 });
  await page.mouse.up();
  await expect(page.getByText('All orders come in one box')).toBeVisible();

  await page.getByRole('tab', { name: 'Wishlist' }).click();
  await row.getByTestId('ClosetItemMoveRemove').click();
  await expect(page.getByText('Your Wishlist is empty')).toBeVisible();
});
