import { IS_IOS } from '@/config/build';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { denied, getIsAllowed, granted, limited, permissions } from '@/platform/permissions/types';
import { pick } from '@/platform/picker';
import {
  type PickedMedia,
  PickerError,
  type PickerOptions,
  pickerCode,
} from '@/platform/picker/types';

const showSettingsAlert = (title: string, message: string, onCancel?: () => void) =>
  showAlert(title, message, [
    { text: t('photoPicker.cancel'), style: 'cancel', onPress: onCancel },
    { text: t('photoPicker.openSettings'), onPress: permissionService.openSettings },
  ]);

export const getRestrictedCameraText = () =>
  t(
    IS_IOS
      ? 'photoPicker.restrictedCameraPermission'
      : 'photoPicker.restrictedAndroidCameraPermission',
  );

export const showRestrictedCameraAlert = () =>
  showSettingsAlert(t('photoPicker.title'), getRestrictedCameraText());

export const showRestrictedLibraryAlert = () =>
  showSettingsAlert(t('photoPicker.title'), t('photoPicker.restrictedPhotoLibraryPermission'));

/** "Cancel" goes on with the pictures that the customer has shared. */
const showLimitedLibraryAlert = (goOn?: () => void) =>
  showSettingsAlert(
    t('photoPicker.titleLimited'),
    t('photoPicker.limitedPhotoLibraryPermission'),
    goOn,
  );

const handleFailure = (error: unknown) => {
  if (!(error instanceof PickerError)) {
    captureException(error);
    return;
  }
  switch (error.code) {
    case pickerCode.imageFileUnavailable:
    case pickerCode.videoFileUnavailable:
      showAlert(t('photoPicker.titleFileUnavailable'), t('photoPicker.mediaFileUnavailable'));
      return;
    case pickerCode.cancelled:
    case pickerCode.missing:
      return;
  }
};

type Request = { options: PickerOptions; onSuccess: (picked: PickedMedia) => unknown };

const SOURCES = {
  gallery: { permission: permissions.photo, showRestricted: showRestrictedLibraryAlert },
  camera: { permission: permissions.camera, showRestricted: showRestrictedCameraAlert },
};

const openIfAllowed = async (from: keyof typeof SOURCES, { options, onSuccess }: Request) => {
  const { permission, showRestricted } = SOURCES[from];
  const open = () => void pick(from, options).then(onSuccess).catch(handleFailure);
  const status = await permissionService.check(permission);
  if (status === limited) {
    showLimitedLibraryAlert(open);
  } else if (status !== granted && status !== denied) {
    showRestricted();
  } else if (getIsAllowed(await permissionService.request(permission))) {
    open();
  }
};

/** Returns at once. What the customer picks from the gallery goes to `onSuccess`. */
export const openImagePicker = (request: Request) =>
  void openIfAllowed('gallery', request).catch(captureException);

/** Returns at once. The picture from the system's camera goes to `onSuccess`. */
export const openCamera = (request: Request) =>
  void openIfAllowed('camera', request).catch(captureException);
