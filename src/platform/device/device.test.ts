/*
 * Checks values that are computed while a module loads, so a case needs its mocks in place first
 * and then a fresh copy of the module. The table swaps `deviceInfo` and loads the index; the last
 * test runs `keptDeviceId` against a keychain that is open, closed and open again.
 */
import type { DeviceInfo } from './types';

function load(device: Partial<DeviceInfo>) {
  jest.doMock('./deviceInfo', () => ({
    deviceInfo: { brand: '', model: '', systemVersion: '', ...device },
  }));
  let loaded: unknown;
  // Without a registry of its own, a second `require` would return the constants of the first
  // device.
  jest.isolateModules(() => {
    loaded = require('.');
  });
  return loaded as typeof import('.');
}

test.each<[Partial<DeviceInfo>, object]>([
  [{ brand: 'google', systemVersion: '6.0.1' }, { isBrokenGoogleBot: true }],
  [{ brand: 'Google', systemVersion: '6.0.1' }, { isBrokenGoogleBot: false }],
  [{ brand: 'google', systemVersion: '14' }, { isBrokenGoogleBot: false }],
  [{ model: 'Android SDK built for x86' }, { IS_EMULATOR: true }],
  [{}, { isBrokenGoogleBot: false, IS_EMULATOR: false }],
])('%j is seen as %j', (device, facts) => {
  expect(load(device)).toMatchObject(facts);
});

afterAll(() => jest.dontMock('expo-modules-core'));

test('an iPhone keeps its id, and has one while the keychain is closed', () => {
  const keychain = new Map<string, string>();
  let isOpen = true;
  // Two calls give different ids, so equal ones further down prove that the id was kept.
  jest.doMock('expo-modules-core', () => ({ uuid: { v4: () => `id ${Math.random()}` } }));
  jest.doMock('expo-secure-store', () => ({
    getItem: (key: string) => {
      if (!isOpen) {
        throw new Error('Locked');
      }
      return keychain.get(key) ?? null;
    },
    setItem: (key: string, value: string) => keychain.set(key, value),
  }));
  jest.isolateModules(() => {
    const { keptDeviceId } = require('./keptDeviceId') as typeof import('./keptDeviceId');
    const id = keptDeviceId();
    expect(keptDeviceId()).toBe(id);
    // Reading now throws, and the id handed out is not stored. The kept one must therefore come
    // back once the keychain opens.
    isOpen = false;
    expect(keptDeviceId()).toMatch(/^id /);
    isOpen = true;
    expect(keptDeviceId()).toBe(id);
  });
});
