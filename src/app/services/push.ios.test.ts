/*
 * Checks that a start without a tapped notification opens the referring link only if it begins
 * with the app's scheme; the scheme inside a query doesn't count.
 */
import { act, renderHook } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { openURL } from '@/platform/links/openURL';
import { startApp } from '../../../test/startApp';
import { usePushNotifications } from './push';

jest.mock('@/platform/links/openURL');
jest.mock('expo-notifications/build/NotificationsEmitter', () => ({
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: () => ({ remove: () => {} }),
}));

test.each([
  ['ostivan://chat', 1],
  ['https://elsewhere.test/?next=ostivan://chat', 0],
])(
  'at a start without a notification, the referring link %s is opened %d times',
  async (url, times) => {
    jest.mocked(openURL).mockClear();
    const getLatest = jest
      .spyOn(links, 'getLatestParams')
      .mockResolvedValue({ '+non_branch_link': url });
    const { wrapper } = await startApp();
    renderHook(usePushNotifications, { wrapper });
    // Lets the mocked promise settle, since openURL could only be called after it.
    await act(async () => {});
    // Shows that the lookup took place, so zero openings mean a refused link.
    expect(getLatest).toHaveBeenCalled();
    expect(openURL).toHaveBeenCalledTimes(times);
  },
);
