import type { JsonMap, SegmentClient } from '@segment/analytics-react-native';
import { IS_IOS } from '@/config/build';
import type { AnalyticsClient } from './types';

let client: SegmentClient | undefined;

export const analyticsClient: AnalyticsClient = {
  start(writeKey) {
    const { createClient } =
      require('@segment/analytics-react-native') as typeof import('@segment/analytics-react-native');
    client = createClient({
      writeKey,
      trackAppLifecycleEvents: true,
      flushAt: 5,
      // Seconds.
      flushInterval: IS_IOS ? undefined : 10,
    });
  },
  track: (event, properties) => void client?.track(event, properties as JsonMap),
  identify: async (userId, traits) => client?.identify(userId, traits as JsonMap),
  screen: name => void client?.screen(name),
  flush: async () => client?.flush(),
  reset: async () => client?.reset(),
  getAnonymousId: async () => (await client?.userInfo.get(true))?.anonymousId,
};
