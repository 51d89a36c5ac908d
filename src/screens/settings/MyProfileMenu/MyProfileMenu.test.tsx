import '~/test/settingsMocks';
import { screen } from '@testing-library/react-native';
import { Share, Switch } from 'react-native';
import { permissionService } from '@/platform/permissions';
import { events } from '~/test/events';
import { currentRoute, go } from '~/test/navigation';
import { openSettings, REFUSED, SAVE_PROFILE } from '~/test/openSettings';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

const isPrivate = () => screen.UNSAFE_getByType(Switch).props.value;

test('the switch moves at once, and goes back when the server refuses', async () => {
  const { service, saved, user, getNotice } = await openSettings();
  go('MyProfileMenu');
  service.answer(SAVE_PROFILE, { ...REFUSED, times: 1 });
  await pressWhenReady(/Private Account/);
  expect(isPrivate()).toBe(true);
  await eventually(() => expect(getNotice()).toBe('Not today'));
  await eventually(() => expect(isPrivate()).toBe(false));

  await pressWhenReady(/Private Account/);
  await eventually(() => expect(user().isPublic).toBe(false));
  expect(isPrivate()).toBe(true);
  expect(saved()).toEqual([{ isPublic: false }, { isPublic: false }]);
  expect(events('toggle_private_account')[0]).toEqual({ toState: 'private' });
});

test.each([
  ['blocked', 'openSettings', 'MyProfileMenu'],
  ['denied', 'request', 'Feed'],
] as const)('notifications that are %s lead to %s', async (status, call, route) => {
  jest.mocked(permissionService.check).mockResolvedValue(status);
  await openSettings();
  go('MyProfileMenu');
  await pressWhenReady(/Enable Notifications/);
  expect(currentRoute()).toBe(route);
  await eventually(() => expect(permissionService[call]).toHaveBeenCalledTimes(1));
});

test.each([
  ['com.apple.UIKit.activity.CopyToPasteboard', 'Link copied'],
  ['com.apple.DocumentManagerUICore.SaveToFiles', 'Link saved'],
  [undefined, 'Link shared'],
])('a share by %s says "%s"', async (activityType, text) => {
  jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction', activityType });
  const { getNotice, user } = await openSettings();
  go('MyProfileMenu');
  await pressWhenReady(/Share Your Profile/);
  await eventually(() => expect(getNotice()).toBe(text));
  expect(Share.share).toHaveBeenCalledWith({ message: user().shareMessage });
  expect(screen.queryByText('Enable Notifications')).toBeNull();
});

test('one press signs out', async () => {
  const { user } = await openSettings();
  go('MyProfileMenu');
  await pressWhenReady(/Sign out/);
  await eventually(() => expect(user().email).toBeFalsy());
  expect(currentRoute()).toBe('Feed');
  expect(events('sign_out_tapped')).toHaveLength(1);
});
