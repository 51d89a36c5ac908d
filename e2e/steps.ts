import type { Page } from '@playwright/test';
import type { Service } from '../service/startService';
import { expect } from './app';

/** Of the screen in front: one that is covered or sliding away is inert. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(':not([inert] *)')).last();

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const accountOf = ({ world }: Service, name: string) => {
  const account = world.accounts.find(`${name}@mivo.test`);
  if (!account) {
    throw new Error(`The world lacks ${name}`);
  }
  return account;
};

export const openTab = (page: Page, name: string) =>
  page
    .getByRole('tab', { name: new RegExp(`^${name}(, \\d+)?$`) })
    .last()
    .click();

/** From the first step of the sign-in, with the password that seeded accounts have. */
export const signIn = async (page: Page, { email }: { email: string }) => {
  await page.getByTestId('SignInWithExistingButton').click();
  await page.getByTestId('SignInEmail').fill(email);
  await page.getByTestId('SignInPassword').fill('welcome1');
  await page.getByTestId('SignInButton').click();
};

export const startCheckout = async (page: Page) => {
  await page.getByRole('tab', { name: /Cart/ }).first().click();
  await page.getByTestId('virtualClosetButton').click();
};

/** From the payment options. `number` is grouped as the field should show it. */
export const addCard = async (page: Page, number: string, securityCode: string) => {
  await press(page, '+ Add Credit Card');
  await page.getByLabel('Card number').click();
  // The focus moves on by itself.
  await page.keyboard.type(`${number.replaceAll(' ', '')}1240${securityCode}`, { delay: 30 });
  await expect(page.getByLabel('Card number')).toHaveValue(number);
  await press(page, 'Save');
};
