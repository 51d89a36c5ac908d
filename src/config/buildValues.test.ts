import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const { writeBuildValues } = require('../../scripts/buildValues') as {
  writeBuildValues: (project: string) => string;
};

const environment = process.env;
afterEach(() => {
  process.env = environment;
});

/** What a bundle gets from this environment and this `build.env`. */
function build(variables: Record<string, string>, file?: string) {
  process.env = variables as NodeJS.ProcessEnv;
  const project = mkdtempSync(join(tmpdir(), 'build-'));
  if (file) {
    writeFileSync(join(project, 'build.env'), file);
  }
  const module = readFileSync(writeBuildValues(project), 'utf8');
  return JSON.parse(module.slice(module.indexOf('{'), module.lastIndexOf('}') + 1));
}

test('a bundle gets the values that it knows and nothing else of the environment', () => {
  const given = { ENV: 'PROD', URL_API: 'https://api/', WEB: '', AWS_SECRET: 'x', HOME: '/root' };
  expect(build(given)).toEqual({ ENV: 'PROD', URL_API: 'https://api/' });
});

test('the environment wins over build.env', () => {
  const file = 'ENV=DEV\nURL_API="https://file/"\n# WEB=x\nCHAT_URL=https://chat # ours\n';
  expect(build({ URL_API: 'https://environment/' }, file)).toEqual({
    ENV: 'DEV',
    URL_API: 'https://environment/',
    CHAT_URL: 'https://chat',
  });
});

test("a developer's password only reaches a development build", () => {
  expect(build({ ENV: 'DEV', DEV_SIGN_IN_PASSWORD: 'pw' })).toHaveProperty('DEV_SIGN_IN_PASSWORD');
  expect(build({ ENV: 'PROD', DEV_SIGN_IN_PASSWORD: 'pw' })).toEqual({ ENV: 'PROD' });
});
