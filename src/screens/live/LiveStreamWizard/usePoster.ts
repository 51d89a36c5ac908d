import { useEffect, useState } from 'react';
import { useCameraTapped, useUploadTapped } from '@/components/live/Wizard/tracking';
import { pickerOptions } from '@/config/capture';
import { openImagePicker, showRestrictedLibraryAlert } from '@/hooks/camera/pickers';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { captureException } from '@/platform/errorReporting/report';
import { normalizePhoto } from '@/platform/formFile/photos';
import { permissionService } from '@/platform/permissions';
import {
  denied,
  getIsAllowed,
  type PermissionStatus,
  permissions,
} from '@/platform/permissions/types';
import { photo } from '@/state/camera/photo';
import { liveCreate } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';

const { creators, selectors } = streamWizard;

/** The two ways to a poster. Sending one is what creates the show. */
export const usePoster = () => {
  const getState = useGetState();
  const close = useCloseScreen();
  const thumbnail = useAppSelector(selectors.selectThumbnail);
  const trackUpload = useUploadTapped(thumbnail);
  const trackCamera = useCameraTapped(thumbnail);
  const [permission, setPermission] = useState<PermissionStatus>();
  const [create, setOpenCamera, setExtraPadding] = useActions([
    liveCreate.creators.fetch,
    creators.setOpenCamera,
    creators.setExtraPadding,
  ]);

  const send = (picture: Parameters<typeof normalizePhoto>[0], onSuccess?: () => void) => {
    const state = getState();
    const date = selectors.selectScheduled(state) ? selectors.selectDateTime(state) : null;
    const data = {
      photo: normalizePhoto(picture),
      title: selectors.selectLiveroomName(state) ?? '',
      ...(date && { scheduledOn: date.getTime() }),
    };
    create({ data, showErrorNotification: true, onSuccess });
  };

  useEffect(() => {
    permissionService.check(permissions.photo).then(setPermission, captureException);
  }, []);
  // The Share tab's camera leaves its photo in the store, and opens the wizard again.
  useMountEffect(() => {
    const cropped = photo.selectors.selectCroppedPhoto(getState());
    if (cropped && selectors.selectOpenCamera(getState())) {
      setOpenCamera(false);
      send(cropped);
    }
  });

  const pick = () =>
    openImagePicker({
      options: pickerOptions,
      onSuccess: picked => send(picked, () => setExtraPadding(true)),
    });
  const askAndPick = async () => {
    const answer = await permissionService.request(permissions.photo);
    setPermission(answer);
    if (getIsAllowed(answer)) {
      pick();
    }
  };

  return {
    thumbnail,
    openCamera() {
      setOpenCamera(true);
      trackCamera();
      // Not the frame's way out, which would forget the step.
      close();
    },
    openGallery() {
      if (getIsAllowed(permission)) {
        pick();
        trackUpload();
      } else if (permission === denied) {
        askAndPick().catch(captureException);
      } else {
        showRestrictedLibraryAlert();
      }
    },
  };
};
