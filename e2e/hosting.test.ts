// lives/show.test.ts has the rest of a show, which there is scheduled and has its viewer waiting.
import { aCustomer } from '../service/builders/aCustomer';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { openPage, test, WITH_CAMERA } from './app';
import { beginShow, expect, expectToPlay, findShowInShop, makeCheap, takeCover } from './shows';
import { accountOf, button, press } from './steps';

test.use(WITH_CAMERA);

const TITLE = 'Spring looks';

test('a host goes live at once, and a viewer joins while the show is on air', async ({
  browser,
  service,
  openApp,
}) => {
  test.slow();
  const signedInAs = accountOf(service, 'cleo').user;
  const host = await openApp({ signedInAs, stored: STRAIGHT_TO_FEED });
  await beginShow(host, 'Stream now', TITLE);
  await takeCover(host);
  await button(host, 'Go Live').waitFor();
  const show = makeCheap(service, TITLE);
  await press(host, 'Go Live');
  await press(host, 'Start Show');
  await expect.poll(() => show.status).toBe(1);
  // The items at home are in the show without being chosen.
  await expect(button(host, /Noor/)).toBeAttached();

  const viewer = await openPage(await browser.newPage(), service, {
    signedInAs: aCustomer({ name: 'Vera', feedPreference: 'for-women' }),
  });
  await findShowInShop(viewer, TITLE);
  await expectToPlay(viewer);
  await expect(host.getByText('1 viewers')).toBeVisible();
  await viewer.close();
});
