import { expect, test } from './app';
import { press } from './steps';

test("a look's link opens it; from there a customer follows its brand and opens a deck", async ({
  openApp,
  service,
}) => {
  const { accounts, looks } = service.world;
  const ann = accounts.find('ann@mivo.test');
  const look = looks.find(({ item }) => item?.brandId === 'ostrelle');
  if (!ann || !look?.shareLink) {
    throw new Error('The world lacks Ann or a look of Ostrelle');
  }
  ann.user.feedPreference = 'for-women';
  const page = await openApp({
    signedInAs: ann.user,
    path: new URL(look.shareLink).pathname.slice(1),
  });

  await page.getByText('#Ostrelle').first().click();
  await press(page, 'Follow Brand');
  await expect(page.getByRole('button', { name: 'Following' })).toBeVisible();

  await page.getByRole('link', { name: 'about' }).click();
  await page.getByTestId('BrandInfoContainer').getByTestId('PostImage').first().click();
  await expect(page.getByText(/others voted/).first()).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('Most popular posts')).toBeVisible();
});
