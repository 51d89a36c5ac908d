import { setControlsUpdates } from './actEnvironment';

// Tests run on real time and real connections, and a starved machine can fail a sound one. In CI a
// test that fails gets a second go, and its first failure is printed all the same.
if (process.env['CI']) {
  jest.retryTimes(1, { logErrorsBeforeRetry: true });
}

beforeEach(() => setControlsUpdates(true));
// Testing Library lets a moment pass before it unmounts, in which a list may still draw a frame.
afterEach(() => setControlsUpdates(false));
