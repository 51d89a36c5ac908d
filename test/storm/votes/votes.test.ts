/*
 * Runs the random voting hour as a storm, with analytics mocked.
 */
import { runStorm } from '../runStorm';
import { liveAnHour } from './liveAnHour';

jest.mock('@/platform/analytics/track');

runStorm({ promise: 'no vote is lost, and none counts twice', live: liveAnHour, haste: 50 });
