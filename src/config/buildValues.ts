import defaults from './buildDefaults.json';

/** What this build was given. A value that it was not given is absent. */
export type BuildValues = { [key in keyof typeof defaults]?: string };

/**
 * Metro never bundles this file: it puts the values of the moment in its place
 * (scripts/buildValues.js). What runs without a bundle, such as tests, reads its own environment
 * here, with `ENV` "TEST" unless that says otherwise.
 */
export const buildValues: BuildValues = { ENV: 'TEST' };

for (const key of Object.keys(defaults) as (keyof BuildValues)[]) {
  const value = process.env[key];
  if (value) {
    buildValues[key] = value;
  }
}
