/*
 * Presses the sheet's enable button twice in a row and expects the mocked permission service to be
 * asked once for the phone's settings.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { permissionService } from '@/platform/permissions';
import { openScreen } from '~/test/openScreen';
import NotificationsBlocked from '.';

// The automatic mock records calls to openSettings, so no real settings screen is needed.
jest.mock('@/platform/permissions');

test("two taps open the phone's settings once", async () => {
  await openScreen(<NotificationsBlocked />, { route: 'NotificationsBlocked' });
  const enable = screen.getByRole('button', { name: 'Enable Notifications' });
  fireEvent.press(enable);
  fireEvent.press(enable);
  expect(permissionService.openSettings).toHaveBeenCalledTimes(1);
});
