import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import type { Service } from '../service/startService';
import { listProducts } from '../service/world/shop';
import { issueCredentials } from '../test/credentials';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { dispatch, findApp } from './openRoute';
import { accountOf, openTab, signIn } from './steps';

const openOther = async (page: Page, service: Service) => {
  const other = await page.context().newPage();
  await other.goto(service.url);
  await expect(other.getByRole('tab', { name: 'Feed' })).toBeVisible();
  return other;
};

const ME = 'GET /api/user/me/v2';

const startSignIn = async (window: Page, service: Service, name: string) => {
  await openTab(window, 'Profile');
  await signIn(window, accountOf(service, name).user);
};

const signInAs = async (window: Page, service: Service, name: string) => {
  await startSignIn(window, service, name);
  await expect(window.getByRole('dialog')).toHaveCount(0);
};

const readState = async (window: Page) =>
  Object(await (await findApp(window)).evaluate(({ store }) => store?.getState()));

const expectCustomer = (window: Page, name: string) =>
  expect(async () => {
    const state = await readState(window);
    expect(state['@api/auth'].data.user.email).toBe(`${name}@mivo.test`);
  }).toPass();

test('a customer who signs out in one window is signed out in the others', async ({
  page,
  service,
  openApp,
}) => {
  const ada = aCustomer();
  await openApp({ signedInAs: ada });
  const other = await page.context().newPage();
  await other.goto(service.url);
  await expect(other.getByRole('tab', { name: 'Feed' })).toBeVisible();

  // Its new page takes a moment, and the old one still gets answers: fresh tokens, and a changed record.
  await other.route(service.url, async route => {
    await wait(1000);
    await route.continue();
  });
  await (await findApp(other)).evaluate(
    ({ store }, payload) => {
      const action = { type: '@STATE/KEYCHAIN_SET_KEYCHAIN', payload };
      addEventListener('storage', () => setTimeout(() => store?.dispatch(action), 300));
    },
    { email: 'ada@new.test', credentials: issueCredentials(service, ada) },
  );
  await dispatch(page, { type: '@STATE/CREDENTIALS_CLEAR' });
  await expect(async () => {
    await other.getByRole('tab', { name: 'Profile' }).click();
    await expect(other.getByTestId('SignInWithEmailButton')).toBeVisible({ timeout: 2000 });
  }).toPass();
});

test('a customer can sign in in a second window, and somebody else takes over all', async ({
  page,
  service,
  openApp,
}) => {
  await openApp({ stored: STRAIGHT_TO_FEED });
  const [second, third] = [await openOther(page, service), await openOther(page, service)];
  await signInAs(page, service, 'ann');
  // Until the record is there, this window has tokens alone.
  service.answer(ME, { delay: 1500 });
  await signInAs(second, service, 'ann');
  for (const window of [page, second]) {
    await window.reload();
    await expectCustomer(window, 'ann');
  }
  await signInAs(third, service, 'bea');
  for (const window of [page, second, third]) {
    await expectCustomer(window, 'bea');
  }
});

test('a sign-in that fails in a second window leaves the first one signed in', async ({
  page,
  service,
  openApp,
}) => {
  await openApp({ stored: STRAIGHT_TO_FEED });
  const other = await openOther(page, service);
  await signInAs(page, service, 'ann');
  const asked = service.requestsTo(ME).length;
  service.answer(ME, { status: 400, body: {}, delay: 3000, times: 1 });
  await startSignIn(other, service, 'bea');
  await expect.poll(() => service.requestsTo(ME).length).toBeGreaterThan(asked);
  // Opened in the middle of it, a window must not take the new tokens for the customer's.
  await page.reload();
  await expectCustomer(page, 'ann');
  await expect(other.getByText('Something went wrong')).toBeVisible();
  await page.reload();
  await expectCustomer(page, 'ann');
});

test('a guest has one cart in all windows', async ({ page, service, openApp }) => {
  const [first, second] = listProducts(service.world.shop);
  await openApp({ stored: STRAIGHT_TO_FEED });
  const other = await openOther(page, service);
  const add = (window: Page, product: { _id: string } | undefined) =>
    dispatch(window, {
      type: '@STATE/GUEST_PRODUCTS_ADD',
      payload: { productId: product?._id, quantity: 1 },
    });
  const expectRows = async (window: Page, count: number) => {
    await openTab(window, 'Cart');
    await expect(window.getByTestId(/^ClosetRow-/)).toHaveCount(count);
  };
  await add(other, first);
  await expectRows(page, 1);
  await add(page, second);
  await expectRows(other, 2);
});

const UPLOAD = 'POST /advice/posts/video/v3';

const addClip = async (window: Page, itemId: string) => {
  const uri = `/clips/${itemId}.mp4`;
  await window.evaluate(async path => {
    const clip = new Response(new Blob(['clip']), { headers: { 'Clip-Duration': '6' } });
    await (await caches.open('clips')).put(path, clip);
  }, uri);
  const payload = { itemId, uri, size: 4, duration: 6, audioChannel: true };
  await dispatch(window, { type: '@STATE/REVIEW_UPLOAD_ADD_TO_UPLOAD', payload });
};

test("a review's clip stays with the window that uploads it, until that is closed", async ({
  page,
  service,
  openApp,
}) => {
  service.answer(UPLOAD, { connection: 'endless', status: 201 });
  await openApp({ signedInAs: accountOf(service, 'bea').user, stored: STRAIGHT_TO_FEED });
  await addClip(page, 'one');
  await expect.poll(() => service.requestsTo(UPLOAD).length).toBe(1);

  const other = await openOther(page, service);
  await wait(1000);
  await expect(other.getByText('Video Review in Progress')).toHaveCount(0);
  expect(service.requestsTo(UPLOAD)).toHaveLength(1);

  await page.close();
  await other.reload();
  await expect(other.getByText('Video Review in Progress')).toBeVisible();
  await expect.poll(() => service.requestsTo(UPLOAD).length).toBe(2);
});

test('two windows keep a review each, and somebody else finds neither', async ({
  page,
  service,
  openApp,
}) => {
  service.answer(UPLOAD, { connection: 'endless', status: 201 });
  await openApp({ stored: STRAIGHT_TO_FEED });
  const guest = await openOther(page, service);
  await signInAs(page, service, 'bea');
  const second = await openOther(page, service);
  await addClip(page, 'one');
  await addClip(second, 'two');
  const readClips = async (window: Page): Promise<string[]> =>
    (await readState(window))['@state/reviewUpload'].queue.map(
      ({ itemId }: { itemId: string }) => itemId,
    );

  const windows = [page, second];
  await Promise.all(windows.map(window => window.reload()));
  for (const window of windows) {
    await expect(window.getByText('Video Review in Progress')).toBeVisible();
  }
  expect((await Promise.all(windows.map(readClips))).flat().sort()).toEqual(['one', 'two']);

  await signInAs(guest, service, 'ann');
  for (const window of windows) {
    await expectCustomer(window, 'ann');
    expect(await readClips(window)).toEqual([]);
  }
});
