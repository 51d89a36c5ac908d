// Runs the storm for longer than CI does, with new seeds, or once more with one that failed:
// npm run storm -- --minutes 5
// npm run storm -- --seed 123
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';

const { values } = parseArgs({
  options: { minutes: { type: 'string' }, seed: { type: 'string' } },
});
const { minutes = '5', seed } = values;
const isNumber = text => Number(text) >= 0 && text.trim() !== '';
if (!isNumber(minutes) || (seed !== undefined && !isNumber(seed))) {
  console.error('--minutes and --seed take a number');
  process.exit(1);
}
const { status } = spawnSync('npx', ['jest', 'test/storm'], {
  stdio: 'inherit',
  env: { ...process.env, ...(seed ? { STORM_SEED: seed } : { STORM_MINUTES: minutes }) },
});
process.exit(status ?? 1);
