// Both native projects must generate. They are made in a copy, so that a developer's own stay.
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const copy = mkdtempSync(path.join(tmpdir(), 'ostivan-native-'));
for (const name of ['package.json', 'app.config.ts', 'tsconfig.json', 'assets', 'scripts', 'src']) {
  cpSync(name, path.join(copy, name), { recursive: true });
}
symlinkSync(path.resolve('node_modules'), path.join(copy, 'node_modules'));
const { status } = spawnSync('npx', ['expo', 'prebuild', '--no-install'], {
  cwd: copy,
  stdio: 'inherit',
});
const isWhole = existsSync(path.join(copy, 'android')) && existsSync(path.join(copy, 'ios'));
rmSync(copy, { recursive: true, force: true });
process.exit(status === 0 && isWhole ? 0 : 1);
