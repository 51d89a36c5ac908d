import type { Plugin, SegmentEvent } from '@segment/analytics-react-native';
import type { BuildValues } from '@/config/buildValues';
import type { AnalyticsClient } from './types';

const ACCOUNT = { SINGULAR_KEY: 'key', SINGULAR_SECRET: 'secret' };

/** Starts the phones' client in a build with these values; the SDKs' native halves are fakes. */
function start(Config: BuildValues, IS_IOS: boolean) {
  jest.resetModules();
  const plugins: Plugin[] = [];
  const singular = {
    init: jest.fn(),
    eventWithArgs: jest.fn(),
    setCustomUserId: jest.fn(),
    unsetCustomUserId: jest.fn(),
  };
  const tracking = {
    getAdvertisingId: jest.fn(),
    requestTrackingPermissionsAsync: jest.fn(async () => {}),
  };
  const config = {
    withSkAdNetworkEnabled: jest.fn().mockReturnThis(),
    withWaitForTrackingAuthorizationWithTimeoutInterval: jest.fn().mockReturnThis(),
  };
  const SingularConfig = jest.fn((apikey, secret) => ({ apikey, secret, ...config }));
  const loadSingular = jest.fn(() => ({ Singular: singular, SingularConfig }));
  jest.doMock('@/config/build', () => ({ Config, IS_IOS }));
  jest.doMock('singular-react-native', loadSingular);
  jest.doMock('expo-tracking-transparency', () => tracking);
  jest.doMock('@segment/analytics-react-native', () => ({
    Plugin: class {},
    PluginType: { enrichment: 'enrichment' },
    createClient: () => ({
      add: ({ plugin }: { plugin: Plugin }) => plugins.push(plugin),
      track() {},
      identify() {},
      reset() {},
    }),
  }));
  const addEventListener = jest.fn((_: string, _listener: (state: string) => void) => ({
    remove() {},
  }));
  Object.assign(require('react-native').AppState, { currentState: 'inactive', addEventListener });

  const client: AnalyticsClient = require('./client').analyticsClient;
  client.start('write');
  const activate = () => addEventListener.mock.lastCall?.[1]('active');
  return { client, plugins, singular, loadSingular, tracking, activate };
}

test('attribution hears of events and of who uses the app', async () => {
  const { client, singular } = start(ACCOUNT, true);
  expect(singular.init).toHaveBeenCalledWith(
    expect.objectContaining({ apikey: 'key', secret: 'secret' }),
  );
  client.track('order_success_mobile', { total: 20 });
  expect(singular.eventWithArgs).toHaveBeenCalledWith('order_success_mobile', { total: 20 });
  await client.identify('ann', {});
  expect(singular.setCustomUserId).toHaveBeenCalledWith('ann');
  await client.reset();
  expect(singular.unsetCustomUserId).toHaveBeenCalledTimes(1);
});

test('without an account Singular is not loaded, and Android adds no advertising id', () => {
  const { client, loadSingular, plugins } = start({}, false);
  client.track('upvoted');
  expect(loadSingular).not.toHaveBeenCalled();
  expect(plugins).toEqual([]);
});

test('iOS asks once the app is in front, and events carry the id only while it is allowed', async () => {
  const { plugins, tracking, activate } = start({}, true);
  expect(tracking.requestTrackingPermissionsAsync).not.toHaveBeenCalled();
  activate();
  expect(tracking.requestTrackingPermissionsAsync).toHaveBeenCalledTimes(1);

  const event = { type: 'track', context: { device: { id: 'd' } } } as SegmentEvent;
  const getDevice = async () => (await plugins[0]?.execute(event))?.context?.device;
  tracking.getAdvertisingId.mockReturnValue('ad');
  expect(await getDevice()).toEqual({ id: 'd', advertisingId: 'ad', adTrackingEnabled: true });
  tracking.getAdvertisingId.mockReturnValue(null);
  expect(await getDevice()).toEqual({ id: 'd', adTrackingEnabled: false });
});
