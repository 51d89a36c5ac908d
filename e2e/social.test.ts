import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

const customer = aCustomer({
  name: 'Noor',
  feedPreference: 'for-women',
  cosmeticsPreference: { hairType: 'Wavy', skinType: 'Dry', skinTone: 'Light' },
});

test('from a look to its author: follow, find oneself among the followers, unfollow', async ({
  service,
  openApp,
}) => {
  const followers = service.world.social.followersOf('mira').size;
  const page = await openApp({ signedInAs: customer });
  await page.getByTestId('FeedUserAvatar').first().click();
  const count = page.getByTestId('ProfileFollowers').first();
  const button = page.getByTestId('followButton').first();
  await expect(page.getByTestId('ProfileTitle')).toHaveText('Mira Solberg');

  await button.click();
  await expect(button).toHaveText('Following');
  await expect(count).toHaveText(String(followers + 1));
  await expect.poll(() => service.world.social.followersOf('mira').size).toBe(followers + 1);

  await count.click();
  await expect(page.getByRole('button', { name: 'Noor', exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();

  await button.click();
  await expect(page.getByText('Do you want to unfollow Mira Solberg?')).toBeVisible();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(button).toHaveText('Follow');
  await expect(count).toHaveText(String(followers));
});
