import { useEffect } from 'react';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { permissionService } from '@/platform/permissions';
import { permissions } from '@/platform/permissions/types';
import { camera } from '@/state/camera/camera';

export const useNoAudioNotice = () => {
  const { show } = useNotification();
  return useEvent(() => show({ title: t('stream.noAudioTitle'), body: t('stream.noAudioBody') }));
};

/** Tells the host of a blocked microphone. Asking for it is the publisher's business. */
export const useAudioPermissions = () => {
  const store = useAction(camera.creators.setRecordAudioPermission);
  const isBlocked = useAppSelector(camera.selectors.selectAudioPermissionBlocked);
  const showNotice = useNoAudioNotice();
  useEffect(() => {
    // A check that fails says nothing of the permission.
    permissionService.check(permissions.record_audio).then(store, () => {});
  }, []);
  useEffect(() => {
    if (isBlocked) {
      showNotice();
    }
  }, [isBlocked, showNotice]);
};
