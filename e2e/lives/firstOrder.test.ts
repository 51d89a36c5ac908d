/*
 * Follows one newcomer from votes as a guest to a confirmed first order. The steps share one page
 * and build on each other: the votes and the cart made as a guest have to turn up in the account
 * after the sign-up, and the credits in the price of the order. The page shows what she sees,
 * while the service's world tells what was stored.
 */
import { addCard, button, openTab, press, startCheckout } from '../steps';
import { expect, test } from './life';

const EMAIL = 'nina@shop.test';

test('a guest votes, shops and signs up, and the votes make the first order cheaper', async ({
  service,
  openApp,
}) => {
  const { accounts, orders, outbox, votes } = service.world;
  // An address turns out to be new when a sign-in with it is refused.
  const page = await openApp({ allowedErrors: /401.*auth\/token/ });
  // Serves the shop and the search results alike. It waits until the sheet is gone, so that the
  // next press does not meet it.
  const addToCart = async (product: RegExp) => {
    await page.getByRole('button', { name: product }).first().click();
    const sheet = page.getByRole('dialog', { name: 'Product' });
    await sheet.getByRole('button', { name: 'Add to Cart' }).first().click();
    await sheet.getByRole('button', { name: 'Close the product' }).click();
    await expect(sheet).toBeHidden();
  };

  await test.step('two votes earn credits', async () => {
    const credits = page.getByTestId('creditsButton');
    await page.getByTestId('upvoteButton').first().click();
    await expect(credits).toHaveText(/^\$0\.05/);
    const second = page.getByRole('button', { name: 'Return it' }).nth(1);
    // The press waits until the whole button is in view, as the feed may still be moving after the
    // first vote.
    await expect(second).toBeInViewport({ ratio: 1 });
    await second.click();
    await expect(credits).toHaveText(/^\$0\.10/);
  });

  await test.step('a dress from the shop goes into the guest’s cart', async () => {
    await openTab(page, 'Shop');
    await page.getByRole('tab', { name: 'Dresses' }).click();
    await addToCart(/^Tilda Wrap Dress, Ostrelle, \$148/);
    await expect(page.getByRole('tab', { name: 'Cart, 1' })).toBeVisible();
  });

  await test.step('the search is for customers, so she signs up', async () => {
    await page.getByText('Search for anything...').click();
    await page.getByTestId('SignInWithEmailButton').click();
    await page.getByTestId('SignInEmail').fill(EMAIL);
    await page.getByTestId('SignInPassword').fill('plum-tree-9');
    // The form is sent once the service has received the check of the address. The password typed
    // above serves for the sign-up too, which then asks for a username.
    await expect.poll(() => service.requestsTo('PUT /api/user-email/validate/v1')).toHaveLength(1);
    await page.getByTestId('SignInButton').click();
    await page.getByTestId('SignUpUsername').fill('newcomer');
    await page.getByTestId('SignUpButton').click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
  const nina = accounts.find(EMAIL);
  if (!nina) {
    throw new Error('The sign-up made no account');
  }
  // Votes cast as a guest now belong to the account, in the order they were cast: the upvote
  // first, then the return.
  await expect.poll(() => [...votes.of(nina).values()]).toEqual(['recommended', 'disapproved']);

  await test.step('search and filters lead to a coat', async () => {
    await page.getByText('Search for anything...').click();
    await page.getByRole('textbox').fill('coat');
    await press(page, /^Products/);
    await press(page, 'Filters');
    await page.getByRole('checkbox', { name: 'Tolvane' }).click();
    await press(page, 'View results');
    await expect(page.getByRole('button', { name: 'Remove the filter Tolvane' })).toBeVisible();
    await addToCart(/^Camber Long Coat, Tolvane, \$289/);
    // Two lines: the dress from the guest's cart and the coat just added.
    await expect.poll(() => service.world.cart(nina).list(false)).toHaveLength(2);
  });

  await test.step('she follows the link in the welcome letter', async () => {
    const letter = outbox.letters.find(({ to }) => to === EMAIL);
    // This loads the app afresh, so the session has to survive it for the steps that follow.
    await page.goto(`${service.url}confirm-email/${letter?.code}`);
    await expect.poll(() => nina.user.emailVerified, { timeout: 30_000 }).toBe(true);
  });

  await test.step('the wizard asks for what an order needs', async () => {
    // Waiting for the heading keeps the next fields from being filled while the old step is still
    // shown.
    const goOnTo = async (title: string) => {
      await press(page, 'Next');
      await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
    };
    await startCheckout(page);
    await expect(page.getByLabel('First Name')).toBeFocused();
    await page.getByLabel('First Name').fill('Nina');
    await page.getByLabel('Last Name').fill('Lee');
    await goOnTo('Your Shipping Address');
    await page.getByLabel('Street Address').fill('12 Main St');
    await goOnTo('Verify Your Shipping Address');
    await page.getByLabel('Zip code').fill('78701');
    // The city is not typed: it has to follow from the zip code.
    await expect(page.getByLabel('City')).toHaveValue('Austin');
    await goOnTo('Products preferences');
    await page.getByRole('checkbox', { name: 'Women' }).click();
    await goOnTo('Payment Options');
    await addCard(page, '4242 4242 4242 4242', '123');
  });

  await test.step('the discount is the $5 for signing up and the 10 cents of the votes', async () => {
    await expect(page.getByText('Order Summary')).toBeVisible();
    await expect(page.getByText('Payment Options')).toHaveCount(0);
    await expect(
      page
        .getByText(/\$5\.10/)
        .filter({ visible: true })
        .last(),
    ).toBeVisible();
    await press(page, 'Confirm Order');
    await expect(page.getByText('Order Summary')).toBeHidden();
    // The figures are in dollars: items of 148 + 289 = 437, and a discount of 5 + 2 × 0.05 = 5.10.
    // One element in the array means one active order.
    expect(orders.activeOf(nina)).toMatchObject([
      { figures: { itemsPrice: 148 + 289, discountAmount: 5.1 } },
    ]);
    // The discount used up the credits, $5.10 in full.
    expect(nina.user.totalCredits).toBe(0);
    await expect(button(page, 'Your active orders')).toBeVisible();
  });
});
