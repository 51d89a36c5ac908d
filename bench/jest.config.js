/**
 * Runs only the bench files, under the first shared project's settings.
 */
const { testTimeout, projects } = require('../jest.config');

const [android] = projects;

module.exports = {
  ...android,
  testTimeout,
  rootDir: '..',
  testMatch: ['<rootDir>/bench/*.bench.ts?(x)'],
};
