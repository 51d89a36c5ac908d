import { waitFor } from '@testing-library/react-native';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { PICKER_OPTIONS_VIDEO } from '@/config/capture';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions/types';
import { answerAlert, shownAlert } from '~/test/alerts';
import { openCamera, openImagePicker } from './pickers';

jest.mock('expo-image-picker', () => ({
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
  VideoExportPreset: {},
}));
jest.mock('@/platform/permissions');
jest.mock('@/platform/errorReporting/report');

const onSuccess = jest.fn();
const request = { options: PICKER_OPTIONS_VIDEO, onSuccess };
const settle = () => new Promise(done => setImmediate(() => done(undefined)));

const allow = (status: PermissionStatus, answer: PermissionStatus = status) => {
  jest.mocked(permissionService.check).mockResolvedValue(status);
  jest.mocked(permissionService.request).mockResolvedValue(answer);
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'file:///copy.mp4', width: 720, height: 1280 }],
  });
});

test.each([
  ['granted', 'granted', true, undefined],
  ['denied', 'granted', true, undefined],
  ['denied', 'limited', true, undefined],
  ['denied', 'blocked', false, undefined],
  ['blocked', 'granted', false, 'Permission denied'],
  ['unavailable', 'granted', false, 'Permission denied'],
] as const)('%s, and %s when asked: the picker opens: %s', async (status, answer, opens, alert) => {
  allow(status, answer);
  openImagePicker(request);
  await settle();
  expect(onSuccess.mock.calls.map(([{ path }]) => path)).toEqual(opens ? ['file:///copy.mp4'] : []);
  expect(shownAlert()?.title).toBe(alert);
});

test('a limited library opens after "Cancel", and not after "Open Settings"', async () => {
  allow('limited');
  openImagePicker(request);
  await answerAlert('Open Settings');
  expect(permissionService.openSettings).toHaveBeenCalled();
  expect(launchImageLibraryAsync).not.toHaveBeenCalled();

  openImagePicker(request);
  await answerAlert('Cancel');
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
});

test('a blocked camera is explained as the camera', async () => {
  allow('blocked');
  openCamera(request);
  await waitFor(() => expect(shownAlert()?.message).toMatch(/^We need your permission/));
  expect(launchCameraAsync).not.toHaveBeenCalled();
});

test.each([
  [undefined, undefined, 0],
  ['ERR_USER_REJECTED_PERMISSIONS', undefined, 0],
  ['ERR_FAILED_TO_READ_VIDEO', 'Media file unavailable', 0],
  ['ERR_UNEXPECTED', 'Media file unavailable', 0],
  ['ERR_UNHEARD_OF', undefined, 1],
])('a picker that ends with %s alerts %s and makes %i reports', async (code, alert, reports) => {
  allow('granted');
  jest.mocked(launchImageLibraryAsync).mockImplementation(async () => {
    if (code) {
      throw Object.assign(new Error('failed'), { code });
    }
    return { canceled: true, assets: null };
  });
  openImagePicker(request);
  await settle();
  expect(onSuccess).not.toHaveBeenCalled();
  expect(shownAlert()?.title).toBe(alert);
  expect(captureException).toHaveBeenCalledTimes(reports);
});
