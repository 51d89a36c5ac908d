import type { Page } from '@playwright/test';
import type { Service } from '../../service/startService';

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
