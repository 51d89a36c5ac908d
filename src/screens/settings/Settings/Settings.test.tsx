import '~/test/settingsMocks';
import { fireEvent, screen } from '@testing-library/react-native';
import { identify } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { navigator } from '@/routes/service';
import { modal } from '@/state/shell/modal';
import { events } from '~/test/events';
import { currentRoute, go, goBack, reaches } from '~/test/navigation';
import { openSettings, REFUSED, SAVE_PROFILE } from '~/test/openSettings';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

jest.mock('@/platform/errorReporting/report');

test('each row leads to its screen', async () => {
  const { refetched } = await openSettings({ residences: [{ name: 'Ann' }] });
  go('More');
  await refetched();
  const routes = [];
  for (const row of ['My Profile', 'Add friends', 'Live Chat', 'Payment', 'Notif', 'Shipping']) {
    await pressWhenReady(new RegExp(row));
    const { name, params } = navigator.getCurrentRoute() ?? {};
    routes.push(params ? [name, params] : name);
    goBack();
  }
  expect(routes).toEqual([
    'Profile',
    'Invite',
    'Chat',
    ['PaymentInformation', { context: 'morePage' }],
    'NotificationCenter',
    'Shipping',
  ]);
  expect(events('invite_tapped')).toEqual([{ context: 'morePage' }]);
});

test('Shipping asks a customer without an address to complete the profile', async () => {
  const { store } = await openSettings();
  go('More');
  await pressWhenReady(/Shipping/);
  expect(modal.selectors.selectModalName(store.getState())).toBe('WizardPrompt');
  expect(currentRoute()).toBe('More');
});

test('a feed preference is sent once, and a refused one is taken back', async () => {
  const { service, saved, getNotice, refetched } = await openSettings({
    feedPreference: 'for-women',
  });
  go('More');
  await refetched();
  await pressWhenReady(/^Women/, 'radio');
  await pressWhenReady(/^Men/, 'radio');
  await eventually(() => expect(getNotice()).toBe('Your account has been updated'));
  expect(saved()).toEqual([{ feedPreference: 'for-men' }]);

  service.answer(SAVE_PROFILE, REFUSED);
  await pressWhenReady(/^Women/, 'radio');
  await eventually(() => expect(getNotice()).toBe('Not today'));
  await eventually(() =>
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Men/),
  );
});

test('every fifth tap on the version sends a test report', async () => {
  const { refetched } = await openSettings();
  go('More');
  await refetched();
  const reports = Array.from({ length: 10 }, () => {
    fireEvent.press(screen.getByText(/v.* C \(/));
    return jest.mocked(captureException).mock.calls.length;
  });
  expect(reports.join('')).toBe('0000111112');
});

test('the chosen dark mode is tracked and named on its row', async () => {
  await openSettings();
  go('More');
  await pressWhenReady(/Dark mode/);
  await reaches('DarkMode');
  expect(screen.getByRole('radio', { name: 'System', checked: true })).toBeDisabled();
  await pressWhenReady('On', 'radio');
  await eventually(() => expect(events('dark_mode_switched')).toEqual([{ type: 'On' }]));
  expect(jest.mocked(identify).mock.lastCall?.[2]).toEqual({ darkMode: 'On' });
  goBack();
  expect(screen.getByRole('button', { name: /Dark mode/ })).toHaveTextContent(/On/);
});
