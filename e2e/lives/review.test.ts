/*
 * Plays one review through two browser pages that share a service world: Ann keeps a dress,
 * records and publishes a video of it, Bea follows, votes and comments, and Ann replies. The steps
 * build on one another, because the badges and notifications in one page come from what the other
 * page did before. What a step brings about is checked on the screens, and in places directly in
 * the world behind them.
 */
import { sizesOf } from '../../service/world/shop';
import { STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { WITH_CAMERA } from '../app';
import { accountOf, button, press } from '../steps';
import { expect, test } from './life';

test.use(WITH_CAMERA);

/** Encoding a video takes its time on a busy machine. */
const ENCODING = { timeout: 90_000 };

test('a review is published, draws a vote, a follower and a comment, and its author replies', async ({
  openApp,
  openOtherApp,
  service,
}) => {
  const { orders, returns, shop, social, notifications } = service.world;
  const author = accountOf(service, 'ann');
  const lines = sizesOf(shop, 'noor-slip-dress')
    .slice(0, 1)
    .map(item => ({ item, quantity: 1 }));
  // The states have to be passed in this order: the box is with the customer, its content is kept,
  // and then the order is completed. The kept dress is what the review is about.
  const order = orders.skipTo(orders.place(author, { lines }), 'withCustomer');
  returns.keepAll(order);
  orders.skipTo(order, 'completed');
  const ann = await openApp({ signedInAs: author.user, stored: STRAIGHT_TO_FEED });

  await test.step('Ann reviews the dress that she kept', async () => {
    await ann.getByRole('tab', { name: /^Cart/ }).click();
    await ann.getByRole('tab', { name: 'Kept Items' }).click();
    await expect(button(ann, /^Noor Satin Slip Dress/)).toBeVisible();
    await ann.getByRole('tab', { name: 'Share' }).click();
    await expect(ann.getByRole('radio', { name: /Noor/ })).toBeChecked();
    await press(ann, 'Record');
    // Matches 00:09 and anything from 00:10 to 00:59, so a poll that misses the ninth second still
    // passes, while 00:08 does not.
    await expect(ann.getByRole('timer')).toHaveText(/00:(09|[1-5])/, ENCODING);
    await press(ann, 'Pause recording');
    await press(ann, 'Next');
    await expect(ann.getByRole('slider', { name: 'Start of the video' })).toBeVisible(ENCODING);
    await press(ann, 'Next');
    await button(ann, 'Publish').click(ENCODING);
    await expect(button(ann, /^Look by Ann Marlowe, Noor/)).toBeVisible(ENCODING);
  });

  const viewer = accountOf(service, 'bea');
  // Bea's page opens after the look is published, so the feed that she loads first can already
  // hold it.
  const bea = await openOtherApp({ signedInAs: viewer.user, stored: STRAIGHT_TO_FEED });

  await test.step('Bea meets it in her feed, follows Ann, votes and comments', async () => {
    await press(bea, 'ann');
    await press(bea, 'Follow');
    // The click resolves before the service has handled the request, hence the poll.
    await expect.poll(() => social.followersOf('ann').has('bea')).toBe(true);
    await press(bea, 'Back');

    await press(bea, 'Comments (0)');
    // The name is left unfinished and typed key by key, so that the list of people comes up to
    // pick from.
    await bea.getByRole('textbox', { name: 'Your comment' }).pressSequentially('For you, @cle');
    await press(bea, 'Cleo, cleo');
    // The keys below go to whatever has the focus, so picking a name must have given it back to
    // the text box.
    await expect(bea.getByRole('textbox', { name: 'Your comment' })).toBeFocused();
    await bea.keyboard.type('so pretty');
    await press(bea, 'Send');
    await expect(bea.getByRole('heading', { name: 'Comments (1)' })).toBeVisible();
    // Cleo has no page open here, so her notification is read from the world.
    expect(notifications.of(accountOf(service, 'cleo'))[0]).toMatchObject({
      type: 'userTaggedOnComment',
      userId: 'bea',
    });
    await press(bea, 'Close');
    // The first such button is wanted, while the shared helper would take the last one.
    await bea.getByRole('button', { name: 'Keep it', exact: true }).first().click();
    await expect.poll(() => viewer.user.totalVotes).toBe(1);
  });

  // The follow, the comment and the vote add three to the earlier count: 4 + 3 = 7.
  await test.step('Ann hears of all three, opens the comment and replies', async () => {
    // Four were unread before.
    await ann.getByRole('tab', { name: 'Profile, 7' }).click();
    await press(ann, /^Notification Center/);
    await expect(button(ann, /^Bea Okafor gave you a vote/)).toBeVisible();
    await expect(button(ann, /^Bea Okafor started following you/)).toBeVisible();
    await press(ann, /^Bea Okafor commented on your outfit/);
    await expect(ann.getByText('For you, @Cleo so pretty')).toBeInViewport();
    await press(ann, 'Reply');
    await expect(ann.getByText('Replying to Bea Okafor')).toBeVisible();
    await ann.getByRole('textbox', { name: 'Your comment' }).pressSequentially('Thank you');
    await press(ann, 'Send');
    // A reply counts as a comment too, so the heading goes from 1 to 2.
    await expect(ann.getByRole('heading', { name: 'Comments (2)' })).toBeVisible();
  });

  await test.step('Bea reads the reply', async () => {
    await bea.getByRole('tab', { name: 'Profile, 1' }).click();
    await press(bea, /^Notification Center/);
    await press(bea, /^Ann Marlowe replied to your comment/);
    await expect(bea.getByText('Thank you', { exact: true })).toBeInViewport();
  });
});
