import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

const TOKEN = 'POST /api/auth/token';
const SIGN_UP = 'POST /api/auth/signup';

const ada = aCustomer({ email: 'ada@shop.test' });

/** What a guest meets behind everything that needs an account. */
const openSignIn = (page: Page) => page.getByRole('tab', { name: 'Profile' }).click();

const openEmailStep = async (page: Page) => {
  await openSignIn(page);
  await page.getByTestId('SignInWithEmailButton').click();
};

/** A second tap within a second would count as a double tap. The page's own timers tell the second. */
const forgetTap = (page: Page) =>
  page.evaluate(() => new Promise(resolve => setTimeout(resolve, 1000)));

test('a new customer signs up, step by step', async ({ service, openApp }) => {
  const page = await openApp({ allowedErrors: /401/ });
  await openEmailStep(page);
  const email = page.getByTestId('SignInEmail');
  const password = page.getByTestId('SignInPassword');
  const submit = page.getByTestId('SignInButton');

  await email.fill('new@shop.test');
  await email.press('Enter');
  await expect(password).toBeFocused();
  await password.fill('abc');
  await expect
    .poll(() => service.bodiesOf('PUT /api/user-email/validate/v1'))
    .toEqual([{ email: 'new@shop.test' }]);
  await submit.click();
  await expect(page.getByText('Minimum length is 6 characters')).toBeVisible();
  expect(service.requestsTo(TOKEN)).toEqual([]);

  await password.fill('abcdef');
  await forgetTap(page);
  await submit.click();
  const username = page.getByTestId('SignUpUsername');
  await expect(username).toBeInViewport();
  await expect(page.getByText('There is no account with this e-mail.')).toHaveCount(0);

  await username.fill('ann');
  await expect(page.getByText('Minimum length is 4 characters')).toBeVisible();
  await username.fill('anna');
  await expect(page.getByTestId('SignUpButton')).toBeEnabled();
  expect(service.bodiesOf('PUT /api/username')).toEqual([{ username: 'anna' }]);
  await username.press('Enter');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(service.bodiesOf(SIGN_UP)).toEqual([
    {
      username: 'anna',
      email: 'new@shop.test',
      password: 'abcdef',
      userFollowHash: null,
      feedReferralHash: null,
    },
  ]);
});

test('a refused sign-in says why and keeps what was typed', async ({ service, openApp }) => {
  service.world.accounts.add(ada, 'secret');
  const page = await openApp({ allowedErrors: /401/ });
  await openEmailStep(page);
  // Some keyboards fill an address in with a blank behind it.
  await page.getByTestId('SignInEmail').fill(`${ada.email} `);
  await page.getByTestId('SignInPassword').fill('wrong');
  await page.getByTestId('SignInButton').click();
  await expect(page.getByText('The e-mail or the password is wrong.')).toBeVisible();
  await page.getByTestId('BackButton').click();
  await page.getByTestId('SignInWithExistingButton').click();
  await expect(page.getByTestId('SignInEmail')).toHaveValue(ada.email);
  await expect(page.getByTestId('SignInPassword')).toHaveValue('wrong');

  await page.getByTestId('SignInPassword').fill('secret');
  await forgetTap(page);
  await page.getByTestId('SignInButton').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a guest’s votes reach the account that they sign in to', async ({ service, openApp }) => {
  const page = await openApp();
  await page.getByTestId('upvoteButton').first().click();
  await expect(page.getByTestId('creditsButton')).not.toHaveText(/^\$0\.?00$/);
  const votes = 'PUT /api/v1/post/vote';
  expect(service.requestsTo(votes)).toEqual([]);

  await openSignIn(page);
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByText('Continue as google@mivo.test').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect
    .poll(() => service.bodiesOf(votes))
    .toEqual([{ recommended: [expect.any(String)], disapproved: [], skipped: [] }]);
  expect(service.requestsTo(votes)[0]?.headers.authorization).toMatch(/^Bearer /);
});

test('a forgotten password: the letter is asked for, and the way back leads to the sign-in', async ({
  service,
  openApp,
}) => {
  service.world.accounts.add(ada, 'secret');
  const page = await openApp();
  await openEmailStep(page);
  await page.getByTestId('SignInEmail').fill('ADA@shop.test');
  await page.getByTestId('ForgotPassword').click();
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('Check your email')).toBeInViewport();
  expect(service.bodiesOf('POST /api/auth/forgot')).toEqual([{ email: ada.email }]);

  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Reset Password' })).toBeInViewport();
  await forgetTap(page);
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('SignInEmail')).toBeInViewport();
  await expect(page.getByRole('dialog')).toHaveCount(1);
});

test('a letter’s link leads to a new password, and that to the account', async ({
  service,
  openApp,
}) => {
  service.world.accounts.add(ada, 'forgotten');
  service.world.outbox.send({ to: ada.email, text: '', code: 'token' });
  const page = await openApp({ path: 'user/new-password/token' });
  const dialogs = page.getByRole('dialog');
  const choose = page.getByRole('button', { name: 'Create new password' });
  await page.getByLabel('New Password').fill('remembered');
  await page.getByRole('button', { name: 'Show the password' }).click();
  await expect(page.getByRole('button', { name: 'Hide the password' })).toBeVisible();
  await choose.click();
  await expect(page.getByTestId('SignInWithExistingButton')).toBeInViewport();

  // The back key belongs to the screen in front, not to the one below it.
  await page.keyboard.press('Escape');
  await expect(dialogs).toHaveCount(1);
  await expect(choose).toBeInViewport();

  await forgetTap(page);
  await choose.click();
  await page.getByTestId('SignInWithExistingButton').click();
  await page.getByTestId('SignInEmail').fill(ada.email);
  await page.getByTestId('SignInPassword').fill('remembered');
  await page.getByTestId('SignInButton').click();
  await expect(dialogs).toHaveCount(0);
});
