import { runStorm } from '../runStorm';
import { liveAnHour } from './liveAnHour';

jest.mock('@/platform/analytics/track', () => ({
  ...jest.requireActual('@/platform/analytics/track'),
  track: jest.fn(),
  identify: jest.fn(async () => undefined),
}));

runStorm({ promise: 'no vote is lost, and none counts twice', live: liveAnHour, haste: 50 });
