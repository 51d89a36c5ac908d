import type { Locator, Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { openRoute } from './openRoute';
import { accountOf, press } from './steps';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

/** A "|" in the text says where the cursor is to stand. */
const putCursor = async (field: Locator, text: string) => {
  await expect(field).toHaveValue(text.replace('|', ''));
  await field.press('Home');
  for (let place = 0; place < text.indexOf('|'); place++) {
    await field.press('ArrowRight');
  }
};

const readCursor = (field: Locator) =>
  field.evaluate(node => {
    const { value, selectionStart } = node as HTMLInputElement;
    return `${value.slice(0, selectionStart ?? 0)}|${value.slice(selectionStart ?? 0)}`;
  });

const paste = async (page: Page, field: Locator, text: string) => {
  await field.focus();
  await page.evaluate(copied => navigator.clipboard.writeText(copied), text);
  await page.keyboard.press('Control+V');
};

test('a number is corrected where the cursor stands, and its prefix is not part of it', async ({
  openApp,
}) => {
  const page = await openApp({ signedInAs: aCustomer(), stored: STRAIGHT_TO_FEED });
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  await openRoute(page, 'VerifyPhone');
  const number = page.getByTestId('EditPhoneInput');
  await number.pressSequentially('1 310 442 0123');
  await expect(number).toHaveValue('(310) 442-0123');

  for (const [before, keys, after] of [
    ['(310) 4|42-0123', ['Backspace'], '(310|) 420-123'],
    ['(310) |420-123', ['Backspace', 'Backspace'], '(31|4) 201-23'],
    ['(314|) 201-23', ['Delete', 'Delete'], '(314) |012-3'],
    ['(31|4) 012-3', ['4', '4'], '(314) 4|40-123'],
  ] as const) {
    await putCursor(number, before);
    for (const key of keys) {
      await number.press(key);
    }
    expect(await readCursor(number)).toBe(after);
  }
});

test('a declined card is corrected field by field, and a saved one replaced', async ({
  service,
  openApp,
}) => {
  const page = await openApp({
    signedInAs: accountOf(service, 'ann').user,
    stored: STRAIGHT_TO_FEED,
  });
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  const [number, expiry, code] = ['Card number', 'Expiration date', 'CVV'].map(label =>
    page.getByLabel(label).last(),
  ) as [Locator, Locator, Locator];
  const save = page.getByTestId('CardDetailsSaveCardSubmit').last();

  await openRoute(page, 'CardDetails', {});
  await expect(number).toBeFocused();
  await page.keyboard.type('4000000000000002124', { delay: 30 });
  await code.click();
  await expiry.click();
  await page.keyboard.type('0123', { delay: 30 });
  await save.click();
  await expect(page.getByText(/Your credit card was declined/)).toBeVisible();
  await code.click();
  await page.keyboard.type('124', { delay: 30 });
  await expect(code).toHaveValue('124');
  await expect(expiry).toHaveValue('12/40');
  // A button takes no second press within a second.
  await expect(async () => {
    await save.click();
    await expect(save).toBeDisabled({ timeout: 1500 });
  }).toPass();
  await expiry.click();
  await page.keyboard.type('1141', { delay: 30 });
  await expect(expiry).toHaveValue('11/41');
  await expect(save).toBeEnabled();
  await press(page, 'Back');

  await openRoute(page, 'EditCardDetails', { cardId: 'ann-card' });
  await expect(number).toBeFocused();
  await page.keyboard.type('55555555555544441140123', { delay: 30 });
  await expect(expiry).toHaveValue('11/40');
  await expect(code).toHaveValue('123');
  await expect(save).toBeEnabled();
});

test("a ZIP code's city leaves the customer where they type by then", async ({
  service,
  openApp,
}) => {
  const page = await openApp({ signedInAs: aCustomer(), stored: STRAIGHT_TO_FEED });
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  await openRoute(page, 'Wizard');
  await page.getByTestId('firstNameInput').fill('Ann');
  await page.getByTestId('lastNameInput').fill('Lee');
  await press(page, 'Next');
  await page.getByTestId('addressInput').fill('1 Main St');
  await press(page, 'Next');

  const [zipCode, flat, city] = ['zipCodeInput', 'aptUnitInput', 'cityInput'].map(id =>
    page.getByTestId(id),
  ) as [Locator, Locator, Locator];
  service.answer('GET /api/city/10001', {
    body: { address: { city: 'New York', state: 'NY' } },
    delay: 2000,
  });
  await zipCode.fill('10001');
  await flat.click();
  await page.keyboard.type('Apt 1');
  await expect(city).toHaveValue('New York');
  await page.keyboard.type('B');
  await expect(flat).toHaveValue('Apt 1B');

  await zipCode.fill('78701');
  await expect(city).toHaveValue('Austin');
  await expect(city).toBeFocused();
});

test('a gift code may be copied with blanks, and keeps its end', async ({ openApp }) => {
  const page = await openApp({ signedInAs: aCustomer(), stored: STRAIGHT_TO_FEED });
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  await openRoute(page, 'GiftCard');
  const code = page.getByTestId('RedeemCode');
  await paste(page, code, ' ABCD EFGH IJKL MNOP ');
  await expect(code).toHaveValue('ABCDEFGHIJKLMNOP');
  await code.press('Home');
  await page.keyboard.type('X');
  await expect(code).toHaveValue('ABCDEFGHIJKLMNOP');
  await expect(page.getByTestId('RedeemCodeSubmit')).toBeEnabled();
});
