import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { combineReducers, createStore } from 'redux';
import type { Slice } from '../src/state/kit';
import { createFetchSlice } from '../src/state/kit/createFetchSlice';
import { createAppStore } from '../src/state/store';

const SLICES = 224;
const PIPELINES = 320;
const DISPATCHES = 20_000;

const noStorage = { readAll: async () => ({}), write: async () => {} };

const time = (dispatch: (action: { type: string }) => unknown, type: string) => {
  const start = performance.now();
  for (let count = 0; count < DISPATCHES; count += 1) {
    dispatch({ type });
  }
  return ((performance.now() - start) * 1000) / DISPATCHES;
};

/** Microseconds for a dispatch: our store, and one that asks every reducer and every pipeline. */
test('dispatch', () => {
  const slices = Array.from({ length: SLICES }, (_, index) =>
    createFetchSlice(`bench${index}`),
  ) as unknown as Slice[];
  const type = slices[7]?.types['RESET'] ?? '';
  const ours = createAppStore({ slices, storage: noStorage });

  const plain = createStore(
    combineReducers(
      Object.fromEntries(
        slices.map(({ mountPoint, reducer }) => [
          mountPoint,
          (state: object = {}, action: { type: string }) =>
            reducer(state as unknown as undefined, action) as object,
        ]),
      ),
    ),
  );
  const filters = Array.from({ length: PIPELINES }, (_, index) => `@BENCH${index}_FETCH`);
  let matches = 0;
  const dispatchPlainly = (action: { type: string }) => {
    plain.dispatch(action);
    for (const filter of filters) {
      if (action.type === filter) {
        matches += 1;
      }
    }
    return matches;
  };

  time(dispatchPlainly, type);
  time(ours.dispatch, type);
  const result = { ours: time(ours.dispatch, type), theirs: time(dispatchPlainly, type) };
  writeFileSync(
    path.join(process.env['BENCH_RESULTS'] ?? '.', 'dispatch.json'),
    JSON.stringify(result),
  );
});
