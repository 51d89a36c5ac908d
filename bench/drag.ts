import type { Browser } from '@playwright/test';
import { startService } from '../service/startService';
import { measureFrames, openPhone, percentile } from './browser';

const ROUNDS = 4;

type Phone = Awaited<ReturnType<typeof openPhone>>;

const CARD = `
<body style="margin:0;overflow:hidden;background:#66cc94">
<div id="card" style="position:absolute;inset:0;touch-action:none;background:#333"></div>
<script>
  const card = document.getElementById('card');
  let from;
  card.onpointerdown = event => { from = event.clientX; card.setPointerCapture(event.pointerId); };
  card.onpointermove = event => {
    if (from !== undefined) card.style.transform = 'translateX(' + (event.clientX - from) + 'px)';
  };
  card.onpointerup = () => { from = undefined; card.style.transform = ''; };
</script>`;

/** Back and forth, short of the distance that casts a vote. */
const drag = async ({ page, devtools }: Phone) => {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: x === undefined ? [] : [{ x, y: 300 }],
    });
  await touch('touchStart', 195);
  for (let step = 0; step < 90; step += 1) {
    await touch('touchMove', 195 + 100 * Math.sin(step / 12));
    await page.waitForTimeout(12);
  }
  await touch('touchMove', 215);
  await touch('touchEnd');
  await page.waitForTimeout(300);
};

/** The slowest frames while a card follows the finger: our look, and a card that does nothing else. */
export const measureDrag = async (browser: Browser, app: string) => {
  const service = await startService({ site: app });
  const frames = { ours: [] as number[], theirs: [] as number[] };
  const [ours, theirs] = [await openPhone(browser), await openPhone(browser)];
  await ours.page.goto(service.url);
  await ours.page.getByTestId('upvoteButton').first().waitFor();
  // The start is measured elsewhere.
  await ours.page.waitForTimeout(6000);
  await theirs.page.setContent(CARD);
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [name, phone] of Object.entries({ theirs, ours })) {
      await phone.page.bringToFront();
      const measured = await measureFrames(phone.page, () => drag(phone));
      frames[name as keyof typeof frames].push(...measured);
    }
  }
  await Promise.all([ours.close(), theirs.close(), service.close()]);
  return { ours: percentile(frames.ours, 0.95), theirs: percentile(frames.theirs, 0.95) };
};
