import { eventually } from '~/test/startApp';
import { announceUpload } from './announce';
import type { Upload, UploadOutcome } from './types';

const mockTray = new Map<string, string>();

jest.mock('expo-notifications/build/scheduleNotificationAsync', () => ({
  scheduleNotificationAsync: async (request: { identifier: string; content: { title: string } }) =>
    mockTray.set(request.identifier, request.content.title),
}));
jest.mock('expo-notifications/build/dismissNotificationAsync', () => ({
  dismissNotificationAsync: async (identifier: string) => mockTray.delete(identifier),
}));

jest.mock('expo-notifications/build/setNotificationChannelAsync', () => ({
  setNotificationChannelAsync: jest.fn(),
}));
jest.mock('expo-notifications/build/NotificationsHandler', () => ({
  setNotificationHandler: jest.fn(),
}));

const upload: Pick<Upload, 'notification'> = {
  notification: {
    onProgressTitle: 'Uploading',
    onErrorTitle: 'Failed',
    onErrorMessage: '',
    onCancelledTitle: 'Cancelled',
    onCancelledMessage: '',
  },
};

test.each<[UploadOutcome, string[]]>([
  [{ kind: 'cancelled' }, ['Cancelled']],
  [{ kind: 'failed', error: '' }, ['Failed']],
  [{ kind: 'completed', status: 500, body: '' }, ['Failed']],
  [{ kind: 'completed', status: 201, body: '' }, []],
])('an upload shows while it runs, and after %j leaves %j', async (outcome, left) => {
  const end = announceUpload(upload);
  await eventually(() => expect([...mockTray.values()]).toEqual(['Uploading']));
  end(outcome);
  await eventually(() => expect([...mockTray.values()]).toEqual(left));
});
