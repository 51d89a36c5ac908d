// A render error blanks the whole app, so no answer and no socket event may cause one.
import { writeFileSync } from 'node:fs';
import type { Browser } from '@playwright/test';
import type { RouteName } from '../../src/routes/names';
import { listWalked, ROUTES_PER_START } from '../../test/badAnswers/plan';
import { ROUTES } from '../../test/routes/routes';
import { expect, test } from '../app';
import { createSession, type Session } from './session';

const readList = (name: string) => (process.env[name] || undefined)?.split(',');

/** `npm run bad-answers` sets others. */
const SEEDS = readList('BAD_SEEDS')?.map(Number) ?? [1, 2, 3];
const CHOSEN = ROUTES.filter(name => readList('BAD_ROUTES')?.includes(name) ?? true);

// A trace would take most of the time.
test.use({ trace: 'off' });
test.describe.configure({ timeout: 10 * 60_000 });

const walk = async (browser: Browser, seed: number, isGuest: boolean, routes: RouteName[]) => {
  const faults: string[] = [];
  const missed: string[] = [];
  let events = 0;
  let session: Session | undefined;
  const close = async () => {
    events += session?.countEvents() ?? 0;
    await session?.close();
    session = undefined;
  };
  for (const name of routes) {
    session ??= await createSession(browser, seed, isGuest);
    const wasShown = await session.visit(name);
    const [error] = session.errors;
    if (error) {
      const diary = test.info().outputPath(`${name}.txt`);
      writeFileSync(diary, session.diary.join('\n'));
      faults.push(`Seed ${seed}, at ${name}: ${error.slice(0, 600)}\nThe damage: ${diary}`);
      await close();
    } else if (!wasShown) {
      missed.push(name);
    }
  }
  await close();
  expect(faults).toEqual([]);
  // A screen may leave when its record is unreadable, but a walk that sees few proves nothing.
  expect(missed.length, `Not shown: ${missed}`).toBeLessThanOrEqual(ROUTES_PER_START / 4);
  expect(events, 'Socket events that arrived').toBeGreaterThan(routes.length);
};

for (const seed of SEEDS) {
  for (const isGuest of [false, true]) {
    const walked = listWalked(CHOSEN, isGuest);
    for (let first = 0; first < walked.length; first += ROUTES_PER_START) {
      const routes = walked.slice(first, first + ROUTES_PER_START);
      test(`seed ${seed}, ${isGuest ? 'guest' : 'signed in'}: ${routes[0]} to ${routes.at(-1)}`, ({
        browser,
      }) => walk(browser, seed, isGuest, routes));
    }
  }
}
