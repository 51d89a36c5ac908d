import { liveAnHour } from './liveAnHour';

jest.mock('@/platform/analytics/track', () => ({
  ...jest.requireActual('@/platform/analytics/track'),
  track: jest.fn(),
  identify: jest.fn(async () => undefined),
}));

/** The app's clock runs so many times as fast: an hour of waits and new tries fits into seconds. */
const HASTE = 50;

const minutes = Number(process.env['STORM_MINUTES'] ?? 0);
const seeds = process.env['STORM_SEED'] ? [Number(process.env['STORM_SEED'])] : [1, 2, 3];

const { setTimeout } = globalThis;

beforeAll(() => {
  // As in the app, nobody waits for the screen before the next thing happens.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  Object.assign(globalThis, {
    setTimeout: (run: () => void, milliseconds = 0) => setTimeout(run, milliseconds / HASTE),
  });
});
afterAll(() => {
  Object.assign(globalThis, { setTimeout });
});

const expectCalm = async (seed: number) => {
  const { faults, diary } = await liveAnHour(seed);
  if (faults.length > 0) {
    throw new Error(`Seed ${seed}:\n${faults.join('\n')}\n\n${diary.join('\n')}`);
  }
};

if (minutes === 0) {
  test.each(seeds)('no vote is lost, and none counts twice: seed %i', expectCalm);
} else {
  const time = minutes * 60_000;
  test(
    `new seeds for ${minutes} minutes`,
    async () => {
      const end = Date.now() + time;
      let hours = 0;
      while (Date.now() < end) {
        await expectCalm(Math.floor(Math.random() * 2 ** 31));
        hours += 1;
      }
      console.warn(`${hours} hours, and no vote lost`);
    },
    time + 60_000,
  );
}
