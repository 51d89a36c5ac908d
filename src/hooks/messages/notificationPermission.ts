import { useState } from 'react';
import { useAppResume } from '@/hooks/core/appState';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions/types';

export const requestNotifications = () => permissionService.request('notifications');

/** Whether the app may show notifications. Null until the first check has ended. */
export const useNotificationStatus = (checksOnResume = true) => {
  const [status, setStatus] = useState<PermissionStatus | null>(null);
  const check = () =>
    void permissionService.check('notifications').then(setStatus, captureException);
  useMountEffect(check);
  useAppResume(() => {
    if (checksOnResume) {
      check();
    }
  });
  return status;
};
