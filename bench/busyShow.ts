import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from '@playwright/test';
import { aShow } from '../service/builders/aShow';
import { looks } from '../service/media/manifest';
import { type Service, startService } from '../service/startService';
import { measureFrames, openPhone, percentile, readMemory } from './browser';
import { findPicture, openShow } from './openShow';

const PER_SECOND = 50;
const ROUNDS = 5;
const PER_ROUND = 1000;
/** The first of them fill the chat's box and have their code compiled, which happens only once. */
const WARM_UP = 250;
/** Milliseconds of silence that each round measures, and in which the last hearts fly off. */
const SILENCE = 8000;
const FADE = 4000;
const LOOK = 'mira-after-work';

/** A show on air whose video grows by one of the service's clips, as fast as it plays. */
const putOnAir = ({ world }: Service) => {
  const show = aShow();
  world.shows.push(show);
  const seconds = looks.find(({ id }) => id === LOOK)?.video.seconds ?? Number.NaN;
  const grow = () =>
    world.live
      .stageOf(show._id)
      .stream.appendClip({ address: `/media/shows/${LOOK}.m2ts`, seconds });
  // The player stays three segments behind the newest.
  for (let segment = 0; segment < 4; segment += 1) {
    grow();
  }
  const timer = setInterval(grow, 1000 * seconds);
  return { liveId: show._id, end: () => clearInterval(timer) };
};

/** Guests send comments and hearts in turns. */
const cheer = async ({ url }: Service, fittingRoomId: string, round: number, count: number) => {
  const start = performance.now();
  for (let turn = 1; turn <= count; turn += 1) {
    await wait(Math.max(0, start + (1000 * turn) / PER_SECOND - performance.now()));
    const kind = turn % 2 === 0 ? 'comments' : 'reactions';
    await fetch(`${url}api/live-fitting-room/${kind}/v1`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ fittingRoomId, body: `Love that colour on you ${round}.${turn}` }),
    });
  }
};

/** A viewer's slowest frames and memory under 5,000 comments and hearts, and in silence. */
export const measureBusyShow = async (browser: Browser, app: string) => {
  const service = await startService({ site: app });
  const { liveId, end } = putOnAir(service);
  const phone = await openPhone(browser, 1);
  const { page } = phone;
  await openShow(page, service, liveId);
  await findPicture(page);
  await wait(SILENCE);
  const untouched = await readMemory(phone);
  await cheer(service, liveId, 0, WARM_UP);
  await wait(FADE);
  const before = await readMemory(phone);

  const frames = { ours: [] as number[], theirs: [] as number[] };
  // In turns, so that whatever else the machine does weighs on both.
  for (let round = 1; round <= ROUNDS; round += 1) {
    frames.theirs.push(...(await measureFrames(page, () => wait(SILENCE))));
    frames.ours.push(
      ...(await measureFrames(page, () => cheer(service, liveId, round, PER_ROUND))),
    );
    await page.getByText(`${round}.${PER_ROUND}`).waitFor();
    await wait(FADE);
  }
  const after = await readMemory(phone);
  end();
  await phone.close();
  await service.close();
  return {
    frames: { ours: percentile(frames.ours, 0.95), theirs: percentile(frames.theirs, 0.95) },
    memory: { ours: after, theirs: before },
    untouched,
  };
};
