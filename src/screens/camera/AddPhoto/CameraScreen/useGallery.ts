import { useEffect, useState } from 'react';
import { openImagePicker, showRestrictedLibraryAlert } from '@/hooks/camera/pickers';
import { captureException } from '@/platform/errorReporting/report';
import { mediaLibrary } from '@/platform/mediaLibrary';
import { permissionService } from '@/platform/permissions';
import {
  denied,
  getIsAllowed,
  type PermissionStatus,
  permissions,
} from '@/platform/permissions/types';

const PREVIEWS = 2;

/** The newest photos or videos of the gallery, if the app may see them, and the way to pick one. */
export const useGallery = (request: Parameters<typeof openImagePicker>[0]) => {
  const { mediaType } = request.options;
  const [status, setStatus] = useState<PermissionStatus>();
  const [previews, setPreviews] = useState<readonly string[]>([]);

  useEffect(() => {
    permissionService.check(permissions.photo).then(setStatus, captureException);
  }, []);

  useEffect(() => {
    if (!getIsAllowed(status)) {
      return;
    }
    let isWanted = true;
    mediaLibrary
      .listNewest(mediaType, PREVIEWS)
      .then(newest => isWanted && setPreviews(newest), captureException);
    return () => {
      isWanted = false;
    };
  }, [status, mediaType]);

  const open = async () => {
    // Looked up anew: the customer may come from the settings, where the alert sent them.
    const before = await permissionService.check(permissions.photo);
    const now = before === denied ? await permissionService.request(permissions.photo) : before;
    setStatus(now);
    if (getIsAllowed(now)) {
      openImagePicker(request);
    } else if (before !== denied) {
      showRestrictedLibraryAlert();
    }
  };
  return { data: previews, onPress: () => void open().catch(captureException) };
};
