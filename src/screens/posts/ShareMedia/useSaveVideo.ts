import { IS_IOS } from '@/config/build';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { permissionService } from '@/platform/permissions';
import {
  blocked,
  getIsAllowed,
  type PermissionStatus,
  permissions,
} from '@/platform/permissions/types';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';

/** For a customer whom the phone won't ask again. A browser never gets here. */
const showRestrictedSaveAlert = () =>
  showAlert(
    t('shareModal.savePermissionsTitle'),
    t(IS_IOS ? 'shareModal.restrictedPhotoLibrary' : 'shareModal.restrictedStorage'),
    [
      { text: t('shareModal.cancel'), style: 'cancel' },
      { text: t('shareModal.openSettings'), onPress: permissionService.openSettings },
    ],
  );

/** A phone without a photo library can't be asked either. */
const getPermission = () =>
  permissionService.check(permissions.save).catch((): PermissionStatus => blocked);

/** Saves a post's video to the gallery, if the customer lets the app. */
export const useSaveVideo = (postId: string | undefined) => {
  const open = useAction(modal.creators.open);
  return async () => {
    let permission = await getPermission();
    if (permission === 'blocked') {
      showRestrictedSaveAlert();
      return;
    }
    if (permission === 'denied') {
      permission = await permissionService.request(permissions.save);
    }
    if (postId && getIsAllowed(permission)) {
      open({
        routeName: 'DownloadVideo',
        params: { postId, showCloseButton: false, wrapperStyle: CARD },
      });
    }
  };
};

const CARD = {
  width: 184,
  height: 128,
  alignSelf: 'center',
  backgroundColor: COLORS.transparentBlackHeavy,
} as const;
