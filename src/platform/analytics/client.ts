import type { JsonMap, SegmentClient } from '@segment/analytics-react-native';
import { IS_IOS } from '@/config/build';
import { attribution } from '../attribution';
import { recordAdvertisingId } from './advertisingId';
import type { AnalyticsClient } from './types';

let client: SegmentClient | undefined;

export const analyticsClient: AnalyticsClient = {
  start(writeKey) {
    attribution.start();
    const { createClient } =
      require('@segment/analytics-react-native') as typeof import('@segment/analytics-react-native');
    client = createClient({
      writeKey,
      trackAppLifecycleEvents: true,
      // Segment would send links whole, with their secrets. The app tracks them itself, masked.
      trackDeepLinks: false,
      flushAt: 5,
      // Seconds.
      flushInterval: IS_IOS ? undefined : 10,
    });
    if (IS_IOS) {
      recordAdvertisingId(client);
    }
  },
  track(event, properties) {
    void client?.track(event, properties as JsonMap);
    attribution.track(event, properties);
  },
  async identify(userId, traits) {
    attribution.identify(userId);
    await client?.identify(userId, traits as JsonMap);
  },
  screen: name => void client?.screen(name),
  flush: async () => client?.flush(),
  async reset() {
    attribution.identify('');
    await client?.reset();
  },
  getAnonymousId: async () => (await client?.userInfo.get(true))?.anonymousId,
};
