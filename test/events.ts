import { track } from '@/platform/analytics/track';

/** The properties of each event of this name so far. The test file mocks `track`. */
export const events = (name: string) =>
  jest
    .mocked(track)
    .mock.calls.flatMap(([event, properties]) => (event === name ? [properties] : []));
