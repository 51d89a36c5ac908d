const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

const known = Object.keys(require('../src/config/buildDefaults.json'));

/** What a developer's own build signs in with; no other build may carry it. */
const onlyInDevelopment = ['DEV_SIGN_IN_EMAIL', 'DEV_SIGN_IN_PASSWORD'];

/**
 * The environment, and beneath it what the project's `build.env` says. It can't be called `.env`:
 * Expo reads that file too, and refuses one that sets `ENV`.
 */
function readEnvironment(project) {
  const file = path.join(project, 'build.env');
  const written = fs.existsSync(file) ? parseEnv(fs.readFileSync(file, 'utf8')) : {};
  return { ...written, ...process.env };
}

/** The build values that the environment names; everything else in it stays out of the bundle. */
function pickBuildValues(environment) {
  const isDevelopment = environment.ENV === 'DEV';
  const names = known.filter(
    name => environment[name] && (isDevelopment || !onlyInDevelopment.includes(name)),
  );
  return Object.fromEntries(names.map(name => [name, environment[name]]));
}

/**
 * Writes the values as a module and returns its path. The file is named by what it holds, so two
 * builds with different values can run side by side, and Metro's cache never serves old ones.
 */
function writeBuildValues(project) {
  const values = pickBuildValues(readEnvironment(project));
  const module = `export const buildValues = ${JSON.stringify(values)};\n`;
  const name = createHash('sha256').update(module).digest('hex').slice(0, 16);
  const file = path.join(project, '.expo/buildValues', `${name}.js`);
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, module);
  return file;
}

module.exports = { readEnvironment, writeBuildValues };
