import { expect, test } from './app';

test('a guest browses from a department to a collection, and the header makes way', async ({
  openApp,
}) => {
  const page = await openApp({
    stored: { '@state/app': { anonymousUserFeedPreference: 'for-women' } },
  });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByRole('button', { name: 'Dresses' }).click();
  await expect(page.getByRole('heading', { name: 'Best sellers' })).toBeVisible();

  const search = page.getByText('Search for anything...');
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 600);
  await expect(search).not.toBeInViewport();
  await page.mouse.wheel(0, -100);
  await expect(search).toBeInViewport();

  await page.getByRole('button', { name: 'Garden party' }).click();
  await page.getByRole('checkbox', { name: 'Bottoms' }).click();
  await expect(page.getByText('Most Popular')).toBeHidden();
  await expect(page.getByText('Willow Pleated Skirt').first()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  // Another tab starts under the whole header.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 300);
  await expect(search).not.toBeInViewport();
  await page.getByRole('tab', { name: 'Shop' }).click();
  await expect(search).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Live Shows' })).toBeInViewport();
});

test('a long title leaves the link beside it on one line, as on phones', async ({
  openApp,
  service,
}) => {
  const brands = 'POST /api/discover/brand-catalog-sliders/search/v1';
  service.distort((sound, source) =>
    source === brands
      ? JSON.parse(JSON.stringify(sound).replaceAll('"Clothing"', `"${'Clothing '.repeat(12)}"`))
      : sound,
  );
  const page = await openApp();
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Brands' }).click();
  const heightOf = async (name: RegExp) =>
    (await page.getByRole('link', { name }).getByText('View All').boundingBox())?.height;
  await expect(page.getByRole('link', { name: /Clothing Clothing/ })).toBeVisible();
  expect(await heightOf(/Clothing Clothing/)).toBe(await heightOf(/Trending/));
});
