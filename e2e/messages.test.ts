import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { press } from './steps';

test('from a notification to a comment, and to a stylist who answers', async ({
  openApp,
  service,
}) => {
  service.world.chats.answerTime = 0;
  const signedInAs = service.world.accounts.find('ann@mivo.test')?.user;
  const page = await openApp({ signedInAs, stored: STRAIGHT_TO_FEED });

  // Three notifications and one message.
  await page.getByRole('tab', { name: 'Profile, 4' }).click({ timeout: 30_000 });
  await press(page, /Notification Center/);
  await press(page, 'Go to Chat');
  await page.getByRole('textbox').fill('Hello');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(page.getByText('What are we dressing for?')).toBeVisible();
  await press(page, 'Back');

  await page.getByRole('button', { name: /commented on your outfit/ }).click();
  await expect(page.getByText('Keep it!', { exact: true })).toBeVisible();
});
