import { hurry } from '../hurry';

type Storm = {
  /** What holds, whatever happens. */
  promise: string;
  /** Lives the hour that the seed gives. Says what is wrong in the end, and what happened. */
  live: (seed: number) => Promise<{ faults: readonly string[]; diary: readonly string[] }>;
  /** The app's clock runs so many times as fast: an hour of waits and new tries fits into seconds. */
  haste: number;
};

/** Milliseconds that one hour may take on a very busy machine. */
const LONGEST_HOUR = 180_000;

const minutes = Number(process.env['STORM_MINUTES'] ?? 0);
const seeds = process.env['STORM_SEED'] ? [Number(process.env['STORM_SEED'])] : [1, 2, 3];

/** By the app's clock. */
export const wait = (milliseconds: number) =>
  new Promise(resolve => setTimeout(resolve, milliseconds));

/** Makes a storm's tests: a few fixed seeds, or what `npm run storm` asks for. */
export const runStorm = ({ promise, live, haste }: Storm) => {
  hurry(haste);

  const expectCalm = async (seed: number) => {
    const { faults, diary } = await live(seed).catch(cause => {
      throw new Error(`Seed ${seed} broke off`, { cause });
    });
    if (faults.length > 0) {
      throw new Error(`Seed ${seed}:\n${faults.join('\n')}\n\n${diary.join('\n')}`);
    }
  };

  if (minutes === 0) {
    test.each(seeds)(`in a storm ${promise}: seed %i`, expectCalm, LONGEST_HOUR);
    return;
  }
  const time = minutes * 60_000;
  test(
    `in a storm ${promise}: new seeds for ${minutes} minutes`,
    async () => {
      const end = Date.now() + time;
      let hours = 0;
      while (Date.now() < end) {
        await expectCalm(Math.floor(Math.random() * 2 ** 31));
        // Mocks keep all their calls, which fills the memory within minutes.
        jest.clearAllMocks();
        hours += 1;
      }
      console.warn(`${hours} hours, and ${promise}`);
    },
    time + LONGEST_HOUR,
  );
};
