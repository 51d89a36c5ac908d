/*
 * Verifies a phone number from typing it to the final message, with a wrong code and a resend in
 * between. The page's clock is replaced, so that the minute before another resend passes at once
 * and can be checked to a tenth of a second. What the service received is compared with what the
 * page shows.
 */
import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { openRoute } from './openRoute';

const SEND = 'PUT /api/v3/user/phone-number-verification';
const CHECK = 'PUT /api/v3/user/phone-number-verification/check';

test('a phone number is verified by the code that was sent to it', async ({ service, openApp }) => {
  // The wrong code below is refused on purpose, so an error that mentions 400 must not fail the
  // test.
  const page = await openApp({
    signedInAs: aCustomer({ phoneVerified: false }),
    allowedErrors: /400/,
  });
  // Installed before the screen opens, so that its countdown already runs on the replaced timers.
  await page.clock.install();
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  await openRoute(page, 'VerifyPhone');

  const number = page.getByTestId('EditPhoneInput');
  await number.pressSequentially('3105550123');
  await expect(number).toHaveValue('(310) 555-0123');
  await page.getByTestId('EditPhoneFormSubmitButton').click();
  await expect(page.getByText('+1 (310) 555-0123')).toBeVisible();
  // One number in three forms: typed as 3105550123, shown as (310) 555-0123 and sent as
  // +13105550123.
  expect(service.bodiesOf(SEND)).toEqual([{ phoneNumber: '+13105550123' }]);

  const code = page.getByLabel('Verify your phone number');
  await expect(code).toBeFocused();
  await page.keyboard.type('9999');
  const verify = page.getByTestId('VerifyPhoneFormSubmitButton');
  await verify.click();
  await expect(page.getByText('Wrong Code')).toBeVisible();
  await expect(code).toHaveValue('9999');

  const resend = page.getByTestId('VerifyPhoneFormResendButton');
  // The clock can be moved forward but not back, and it runs on while this call is made, hence the
  // ten seconds to spare.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
  await resend.click();
  await expect(code).toHaveValue('');
  await expect(code).toBeFocused();
  await expect(resend).toBeDisabled();
  await expect(page.getByText('Please try again in 1 minute')).toBeVisible();
  // With the clock paused, just these steps count: at 59.9 seconds the button is still disabled,
  // and the last 100 milliseconds complete the minute.
  await page.clock.runFor(59_900);
  await expect(resend).toBeDisabled();
  await page.clock.runFor(100);
  await expect(resend).toBeEnabled();
  // Timers run by themselves again, for whatever the page does after the code is accepted.
  await page.clock.resume();

  await page.keyboard.type('1234');
  await verify.click();
  await expect(page.getByText('Your phone number has been successfully verified')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The wrong code was sent to the same endpoint before, so the last request is the one to look
  // at.
  expect(service.requestsTo(CHECK).at(-1)?.body).toEqual({
    phoneNumber: '+13105550123',
    verificationCode: '1234',
  });
});
