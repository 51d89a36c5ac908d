import { useEffect } from 'react';
import { IS_IOS } from '@/config/build';
import { useAppReopened } from '@/hooks/core/appState';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { blocked, granted, permissions } from '@/platform/permissions/types';
import { camera } from '@/state/camera/camera';
import { MODE, shareMode } from '@/state/camera/shareMode';

/** Whether the app may use the camera. It only looks: `NoCameraPermissions` does the asking. */
export const useCameraPermissions = () => {
  const store = useAction(camera.creators.setCameraPermission);
  const check = () =>
    void permissionService.check(permissions.camera).then(store, captureException);
  useMountEffect(check);
  useAppReopened(check);
  return useAppSelector(camera.selectors.selectCameraPermission) === granted;
};

/** Whether the camera may be told to record sound. On iOS it always may, and asks by itself. */
export const useAudioRecordPermissions = () => {
  const status = useAppSelector(camera.selectors.selectAudioRecordPermission);
  const hasSound = useAppSelector(shareMode.selectors.selectActiveShareMode) !== MODE.photo;
  const store = useAction(camera.creators.setRecordAudioPermission);
  const shouldAsk = !IS_IOS && hasSound && status !== granted && status !== blocked;
  useEffect(() => {
    if (shouldAsk) {
      permissionService.request(permissions.record_audio).then(store, captureException);
    }
  }, [shouldAsk]);
  useAppReopened(() => {
    // The customer may have allowed it in the settings, and would go on filming without sound.
    if (status === blocked) {
      permissionService.check(permissions.record_audio).then(store, captureException);
    }
  });
  return IS_IOS || status === granted;
};
