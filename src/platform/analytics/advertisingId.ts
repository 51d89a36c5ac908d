import type { SegmentClient } from '@segment/analytics-react-native';
import { AppState } from 'react-native';

/** iOS shows its question only to an app in the foreground, and only once for an installation. */
const whenActive = (run: () => void) => {
  if (AppState.currentState === 'active') {
    run();
    return;
  }
  const listener = AppState.addEventListener('change', state => {
    if (state === 'active') {
      listener.remove();
      run();
    }
  });
};

/** For iOS: asks for leave to track, and adds the advertising id to each event while that holds. */
export function recordAdvertisingId(client: SegmentClient) {
  const segment: typeof import('@segment/analytics-react-native') = require('@segment/analytics-react-native');
  const tracking: typeof import('expo-tracking-transparency') = require('expo-tracking-transparency');

  const plugin = new segment.Plugin();
  plugin.type = segment.PluginType.enrichment;
  plugin.execute = event => {
    // Read each time and never stored: the customer can take the leave back in the settings.
    const advertisingId = tracking.getAdvertisingId() ?? undefined;
    const device = { ...event.context?.device, advertisingId, adTrackingEnabled: !!advertisingId };
    return { ...event, context: { ...event.context, device } };
  };
  client.add({ plugin });

  // Without an answer there is no id, as after a refusal.
  whenActive(() => tracking.requestTrackingPermissionsAsync().catch(() => {}));
}
