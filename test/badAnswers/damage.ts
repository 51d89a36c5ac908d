import { Refusal } from '../../service/http/refusal';
import { type Distortion, REFUSAL } from '../../service/sockets';
import { isRecord } from '../../src/utils/equality';
import { createRandom, type Random } from '../storm/random';

const OTHER_TYPES = [
  7,
  -1.5,
  0,
  1e21,
  'word',
  '',
  true,
  false,
  { a: { b: 1 } },
  {},
  ['a', 1],
  [{}],
];

/** What takes the place of a sound value. */
const HARMS = {
  missing: () => undefined,
  null: () => null,
  'of another type': (_: unknown, random: Random) => random.pick(OTHER_TYPES),
  'an empty list': () => [],
  'a null entry': (value: unknown) => (Array.isArray(value) ? [null, ...value, null] : [null]),
  '10,000 characters': (_: unknown, random: Random) =>
    random.pick(['x', 'Very long ']).repeat(10_000).slice(0, 10_000),
};

/** The share of an answer's values that are harmed: a few faults hide behind many others. */
const SHARES = [0.01, 0.03, 0.1, 0.25];

/** The share of the requests that are refused. A refusal has few values, so it is harmed more. */
const REFUSED = 0.04;
const SHARE_OF_A_REFUSAL = 0.4;

const hash = (text: string) =>
  [...text].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 0);

/**
 * Damages what the service sends and notes it in the diary. Each answer has a random sequence of
 * its own, so that a seed does the same harm in whatever order the requests arrive.
 */
export const createDamage = (seed: string, diary: string[] = []): Distortion => {
  const counts = new Map<string, number>();

  return (sound, source) => {
    // The numbers in the service's ids depend on what ran before.
    const name = source.replace(/\d+/g, '');
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    const random = createRandom(hash(`${seed} ${name} ${count}`));
    const share = source === REFUSAL ? SHARE_OF_A_REFUSAL : random.pick(SHARES);
    if (source.includes(' /') && random.happens(REFUSED)) {
      diary.push(`${source}: refused`);
      throw new Refusal(400, 'BAD001', 'Not this time.', { id: 'x' });
    }

    const damage = (value: unknown, place: string): unknown => {
      if (random.happens(share)) {
        const [harm, apply] = random.pick(Object.entries(HARMS));
        diary.push(`${source} ${place}: ${harm}`);
        return apply(value, random);
      }
      if (Array.isArray(value)) {
        return value.map((entry, index) => damage(entry, `${place}[${index}]`));
      }
      return isRecord(value)
        ? Object.fromEntries(
            Object.entries(value).map(([key, field]) => [key, damage(field, `${place}.${key}`)]),
          )
        : value;
    };
    return isRecord(sound) && Buffer.isBuffer(sound['bytes']) ? sound : damage(sound, '');
  };
};
