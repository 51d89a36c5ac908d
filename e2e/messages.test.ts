/*
 * Checks the inbox of a customer: the way from a notification to a chat or a comment, the loading
 * of older messages, and the layout of long names. Each test changes the service's world first and
 * then opens the app, so that the page loads the prepared state. The last two go directly to their
 * screen, while the first one takes the way through the tabs.
 */
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { openRoute } from './openRoute';
import { accountOf, press } from './steps';

test('from a notification to a comment, and to a stylist who answers', async ({
  openApp,
  service,
}) => {
  // The stylist answers at once, so the reply can be expected right after sending.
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
  // Leads back to the list of notifications, where the next one is tapped.
  await press(page, 'Back');

  await page.getByRole('button', { name: /commented on your outfit/ }).click();
  await expect(page.getByText('Keep it!', { exact: true })).toBeVisible();
});

test('scrolling back in the chat leads to its first message, past each one', async ({
  openApp,
  service,
}) => {
  const account = accountOf(service, 'ann');
  const { chats } = service.world;
  // Emptied first, so that the numbers stand for the place in the chat: 1 is the oldest message
  // and 60 the newest.
  chats.of(account).messages = [];
  for (let i = 1; i <= 60; i++) {
    chats.add(account, { content: `Message ${i}.` });
  }
  const page = await openApp({ signedInAs: account.user, stored: STRAIGHT_TO_FEED });
  await openRoute(page, 'Chat');
  const find = (i: number) => page.getByText(`Message ${i}.`, { exact: true });
  await expect(find(60)).toBeInViewport();

  // On a slow line the customer has got to the top before the next messages come.
  service.answer('GET /api/v2/chat/user/my', { delay: 1000 });
  // The wheel scrolls what lies under the pointer, so the pointer goes over the messages first.
  await page.mouse.move(195, 400);
  // Messages come in batches of 20: 60 to 41 are there at first, then 40 to 21, then 20 to 1. At
  // the first turn 41 is at the top, and 40 shows above it once the next batch is in.
  for (const oldest of [41, 21]) {
    await page.mouse.wheel(0, -5000);
    await expect(find(oldest)).toBeInViewport();
    await expect(find(oldest - 1)).toBeInViewport();
    // Looked at again after the older batch has come in above it: the list must hold its place and
    // not jump.
    await expect(find(oldest)).toBeInViewport();
  }
  await page.mouse.wheel(0, -5000);
  await expect(find(1)).toBeInViewport();
  // The messages came in three batches but belong to one day, so its heading must not be repeated.
  await expect(page.getByText('Today', { exact: true })).toHaveCount(1);
});

test('long names stay inside their notification', async ({ openApp, service }) => {
  for (const person of service.world.people) {
    person.surname = 'Featherstonehaugh-Cholmondeley';
  }
  const signedInAs = service.world.accounts.find('ann@mivo.test')?.user;
  const page = await openApp({ signedInAs, stored: STRAIGHT_TO_FEED });
  await openRoute(page, 'NotificationCenter');

  const row = page.getByRole('button', { name: /gave you a vote/ });
  // A row without a box counts as zero, so the comparison fails instead of the destructuring.
  const { y: top = 0, height = 0 } = (await row.boundingBox()) ?? {};
  const lastLine = await page.getByText('gave you a vote on look').boundingBox();
  // The last line must start more than 16 pixels above the bottom of the row: for a row at 100
  // that is 80 high, above 164.
  expect(lastLine?.y).toBeLessThan(top + height - 16);
});
