/*
 * Fills an account with personal data through the browser, then checks that signing out and
 * deleting the account clear it from the device. The search for traces walks the app's store, the
 * browser's storage and the cookies, and its result has to equal a short list of what may stay.
 * The steps share one page and depend on their order, and the same account signs in twice: once to
 * be signed out, once to be deleted.
 */
import type { Page } from '@playwright/test';
import { aCustomer } from '../../service/builders/aCustomer';
import { findApp } from '../openRoute';
import { openTab, press, signIn } from '../steps';
import { expect, test } from './life';

/**
 * The id, names and address carry words that hardly occur elsewhere, so a hit in the search below
 * means her.
 */
const ysolde = aCustomer({
  _id: 'id-of-ysolde',
  email: 'ysolde@shop.test',
  username: 'ysoldevale',
  name: 'Ysolde Vale',
  feedPreference: 'for-women',
  cosmeticsPreference: { hairType: 'Wavy', skinType: 'Dry', skinTone: 'Light' },
  residences: [
    {
      ...{ name: 'Ysolde', surname: 'Vale', area: '7 Quince Court' },
      ...{ city: 'Austin', state: 'TX', postalCode: '78701', shipping: true, billing: true },
    },
  ],
});

/** Her id, names, addresses, birthday and message, and any token. */
const HERS = /ysolde|Quince|1994-03|cousin's wedding|eyJ[\w-]+\.eyJ/i;

/** The places in the store and in the browser's storage that hold something of hers. */
const findTraces = async (page: Page) => {
  // The trip through JSON leaves plain data that can be handed out of the page. Stored texts that
  // start with a brace are parsed, so that a trace is named by its inner path and not just by its
  // storage key.
  const held = await (await findApp(page)).evaluate(({ store }) => ({
    store: JSON.parse(JSON.stringify(store?.getState())),
    storage: Object.fromEntries(
      Object.entries(localStorage).map(([key, text]) => [
        key,
        text.startsWith('{') ? JSON.parse(text) : text,
      ]),
    ),
    session: { ...sessionStorage },
    cookies: document.cookie,
  }));
  const search = (value: unknown, path: string): string[] => {
    if (value && typeof value === 'object' && !HERS.test(path)) {
      return Object.entries(value).flatMap(([key, item]) => search(item, `${path} ${key}`));
    }
    return HERS.test(`${path} ${value}`) ? [path.trim()] : [];
  };
  return search(held, '');
};

/** The identity for analytics outlives a session on purpose. */
const KEPT = ['store @state/app lastEmail', 'storage @state/app state lastEmail'];

test('a customer chats, changes her account, signs out and deletes it, and no trace is left', async ({
  service,
  openApp,
}) => {
  const { accounts, chats } = service.world;
  chats.answerTime = 0;
  accounts.add({ ...ysolde, assignedStylist: service.world.people[0]?._id });
  // Looked up at each call, since edits change the account and deletion removes it.
  const stored = () => accounts.find(ysolde.email)?.user;
  const page = await openApp();
  const enter = async () => {
    await openTab(page, 'Profile');
    await signIn(page, ysolde);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await openTab(page, 'Profile');
  };
  const openEditProfile = async () => {
    await page.getByTestId('ProfileMyProfile').click();
    await press(page, /^Edit profile/i);
  };
  // An exact match: a further trace fails it, and so does a missing entry of KEPT. It is polled,
  // as the clearing may take a moment after the guest's view appears.
  const expectGuest = async () => {
    await expect(page.getByTestId('FeedUserAvatar').first()).toBeVisible();
    await expect.poll(() => findTraces(page)).toEqual(KEPT);
  };
  await enter();

  await test.step('the stylist answers', async () => {
    await press(page, /^Live Chat/);
    await page.getByRole('textbox').fill("Hello, I need a dress for my cousin's wedding");
    await press(page, 'Send');
    await expect(page.getByText('What are we dressing for?')).toBeVisible();
    await press(page, 'Back');
  });

  await test.step('she moves', async () => {
    await press(page, 'Shipping');
    await press(page, /7 Quince Court/);
    await page.getByTestId('AddAddressFormAddress').fill('90 Quince Hill');
    await page.getByTestId('AddAddressFormAddress2').fill('4');
    await page.getByTestId('submitAddressFormButton').click();
    await expect(page.getByRole('button', { name: /90 Quince Hill 4/ })).toBeVisible();
    expect(stored()?.residences).toMatchObject([{ area: '90 Quince Hill', shipping: true }]);
    await press(page, 'Back');
  });

  await test.step('the theme turns dark', async () => {
    await press(page, 'Dark mode System');
    await page.getByRole('radio', { name: /^On/ }).click();
    await press(page, 'Back');
    await expect(page.getByRole('button', { name: 'Dark mode On' })).toBeVisible();
  });

  await test.step('a new picture, birthday and name', async () => {
    await openEditProfile();
    await press(page, 'Change profile photo');
    // The wait has to start before the press, or the chooser could open unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Choose from Library');
    await (await chooser).setFiles('service/media/people/mira.webp');
    await expect.poll(() => stored()?.picture).toBeTruthy();
    // It takes presses again once the new picture has loaded.
    await expect(page.getByRole('button', { name: 'Change profile photo' })).toBeEnabled();

    await press(page, 'Change date of birth');
    // In this form the birthday contains 1994-03, which the search looks for.
    await page.locator('input[type=date]').fill('1994-03-07');
    await press(page, 'Done');
    await expect(page.getByTestId('EditProfileBirthday')).toHaveValue('07 Mar 1994');
    await page.getByTestId('EditProfileName').fill('Ysolde Winter');
    await press(page, 'Save');
    await expect(page.getByTestId('EditProfileName')).toHaveCount(0);
    await expect.poll(() => stored()?.name).toBe('Ysolde Winter');
    await press(page, 'Back');
  });

  await test.step('a gift card becomes credits', async () => {
    await press(page, 'Profile menu');
    await press(page, /^Redeem gift/i);
    await page.getByPlaceholder('Enter 6 or 16 characters').fill('GIFT10');
    await press(page, 'Redeem');
    await expect(page.getByText('You got $10 in credits!')).toBeVisible();
    await press(page, 'Show credits');
    await expect(page.getByTestId('credits-gifts')).toContainText('$10');
    await press(page, 'Back');
    await expect(page.getByPlaceholder('Enter 6 or 16 characters')).toBeVisible();
    await press(page, 'Back');
  });

  await test.step('a sign-out leaves nothing of hers', async () => {
    // Shows that the search does find her while she is signed in. Without this, a short list after
    // the sign-out would prove little.
    expect(await findTraces(page)).toContain('storage @api/auth state data user email');
    await press(page, 'Profile menu');
    await press(page, 'Sign out');
    await expectGuest();
  });

  await test.step('nor does deleting the account, but the theme stays', async () => {
    await enter();
    // Set before the sign-out, the theme is still there at the next sign-in.
    await expect(page.getByRole('button', { name: 'Dark mode On' })).toBeVisible();
    await openEditProfile();
    await press(page, 'Delete account');
    await press(page, 'Delete');
    await expectGuest();
    expect(stored()).toBeUndefined();
  });
});
