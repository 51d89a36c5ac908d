import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { isRecord } from '@/utils/equality';
import { allSlices } from './allSlices';
import { batch, type Slice } from './kit';

// Slices name each other's actions by text, which the compiler cannot check. Each list below holds
// a sentence for every offender.

test('every action that a reducer or a pipeline reacts to belongs to a slice in the store', () => {
  const own = allSlices.flatMap(({ types }) => Object.values(types));
  const forReducers = new Set(own);
  // A request ends in a batch that is named after its outcome, and a pipeline may start on that.
  const forPipelines = new Set(own.flatMap(type => [type, batch(type, []).type]));
  const strays = allSlices.flatMap(({ mountPoint, reducer, epics = [] }) =>
    [
      ...reducer.handledTypes.filter(type => !forReducers.has(type)),
      ...epics.map(({ type }) => type).filter(type => !forPipelines.has(type)),
    ].map(type => `${mountPoint} reacts to ${type}, which no slice in the store has`),
  );
  expect(strays).toEqual([]);
});

test('no two slices share a mount point or an action', () => {
  const names = allSlices.flatMap(({ mountPoint, types }) => [mountPoint, ...Object.values(types)]);
  const clashes = names
    .filter((name, index) => names.indexOf(name) !== index)
    .map(name => `${name} is in the store twice`);
  expect(clashes).toEqual([]);
});

const isSlice = (value: unknown): value is Slice =>
  isRecord(value) && 'mountPoint' in value && 'reducer' in value;

test('every slice that a file exports is in the store', () => {
  const mounted = new Set<unknown>(allSlices.map(({ reducer }) => reducer));
  const exported = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.ts$/.test(file))
    .flatMap(file =>
      Object.values(require(join(__dirname, file)))
        .filter(isSlice)
        .map(slice => ({ file, ...slice })),
    );
  const forgotten = exported
    .filter(({ reducer }) => !mounted.has(reducer))
    .map(
      ({ file, mountPoint }) => `${mountPoint} (${file}) is missing from its subject's slices.ts`,
    );
  expect(exported.length).toBeGreaterThan(0);
  expect(forgotten).toEqual([]);
});
