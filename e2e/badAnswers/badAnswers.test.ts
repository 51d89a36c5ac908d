// A render error blanks the whole app, so no answer and no socket event may cause one.
import { writeFileSync } from 'node:fs';
import { getExample, ROUTES } from '../../test/routes/routes';
import { expect, test } from '../app';
import { createSession, type Session } from './session';

const readList = (name: string) => (process.env[name] || undefined)?.split(',');

/** `npm run bad-answers` sets others. */
const SEEDS = readList('BAD_SEEDS')?.map(Number) ?? [1, 2, 3];

const WALKED = ROUTES.filter(name => {
  const { isForGuests, startsWith, staysOpen } = getExample(name);
  // The ways to sign in and the call to update ask the service nothing as they open.
  return !isForGuests && !startsWith && !staysOpen;
}).filter(name => readList('BAD_ROUTES')?.includes(name) ?? true);

/** The app starts anew after so many routes: a store that has it all asks for less. */
const ROUTES_PER_START = 40;

// A trace would take most of the time.
test.use({ trace: 'off' });
test.describe.configure({ timeout: 10 * 60_000 });

for (const seed of SEEDS) {
  for (let first = 0; first < WALKED.length; first += ROUTES_PER_START) {
    const routes = WALKED.slice(first, first + ROUTES_PER_START);

    test(`seed ${seed}: ${routes[0]} to ${routes.at(-1)}`, async ({ browser }) => {
      const faults: string[] = [];
      const missed: string[] = [];
      let session: Session | undefined;
      for (const name of routes) {
        session ??= await createSession(browser, seed);
        const wasShown = await session.visit(name);
        const [error] = session.errors;
        if (error) {
          const diary = test.info().outputPath(`${name}.txt`);
          writeFileSync(diary, session.diary.join('\n'));
          faults.push(`Seed ${seed}, at ${name}: ${error.slice(0, 600)}\nThe damage: ${diary}`);
          await session.close();
          session = undefined;
        } else if (!wasShown) {
          missed.push(name);
        }
      }
      await session?.close();
      expect(faults).toEqual([]);
      // A screen may leave when its record is unreadable, but a walk that sees few proves nothing.
      expect(missed.length, `Not shown: ${missed}`).toBeLessThanOrEqual(ROUTES_PER_START / 4);
    });
  }
}
