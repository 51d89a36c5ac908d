// Runs the storms for longer than CI does, with new seeds, or once more with one that failed:
// npm run storm -- --minutes 5
// npm run storm -- money --seed 123
// A seed fixes the draws, not how long an answer takes: one that failed may need a few runs to do so again.
// Beside `votes` and `money` there are `changes`, which mixes the rows of each table in test/weather, and
// the name of one such table, as `closet`.
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { minutes: { type: 'string' }, seed: { type: 'string' } },
});
const { minutes = '5', seed } = values;
const isNumber = text => Number(text) >= 0 && text.trim() !== '';
if (!isNumber(minutes) || (seed !== undefined && !isNumber(seed))) {
  console.error('--minutes and --seed take a number');
  process.exit(1);
}
const [name = ''] = positionals;
const files = name === 'changes' ? 'test/weather/' : `test/(storm|weather)/${name}`;
const { status } = spawnSync('npx', ['jest', files, '-t', 'in a storm'], {
  stdio: 'inherit',
  env: { ...process.env, ...(seed ? { STORM_SEED: seed } : { STORM_MINUTES: minutes }) },
});
process.exit(status ?? 1);
