import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCameraTapped, useNextTapped, useUploadTapped } from '@/components/live/Wizard/tracking';
import {
  WizardOutlineButton,
  WizardStepFrame,
  WizardStepTitle,
} from '@/components/live/Wizard/WizardStep';
import { pickerOptions } from '@/config/capture';
import { isScreenSmall } from '@/config/screen';
import { openImagePicker, showRestrictedLibraryAlert } from '@/hooks/camera/pickers';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { normalizePhoto } from '@/platform/formFile/photos';
import { CachedImage } from '@/platform/image';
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
import { STEPS } from '@/state/live/wizardSteps';
import { AbsoluteLoader } from '@/ui/Loader/Loader';
import { useIsCurrentStep, WizardNextButton } from './steps';

const { creators, selectors } = streamWizard;

/** The two ways to a poster. Sending one is what creates the show. */
const usePoster = () => {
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
      // The close button of `WizardStepFrame` would also go back to the first step.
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

type Props = { loading?: boolean; thumbnail: { uri: string } | null };

export function ThumbnailPreview({ loading, thumbnail }: Props) {
  return (
    (loading || thumbnail) && (
      <View style={styles.box}>
        {loading || !thumbnail ? (
          <AbsoluteLoader />
        ) : (
          <CachedImage
            source={{ uri: thumbnail.uri }}
            resizeMode="contain"
            accessibilityLabel={t('liveControls.poster')}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    )
  );
}

export function WizardThumbnailStep() {
  const { thumbnail, openCamera, openGallery } = usePoster();
  const isCreating = !!useAppSelector(liveCreate.selectors.selectLoading);
  const isCurrent = useIsCurrentStep(STEPS.THUMBNAIL);
  const setNextStep = useAction(creators.setNextStep);
  const trackNext = useNextTapped(STEPS.THUMBNAIL);
  const next = () => {
    setNextStep();
    trackNext();
  };
  return (
    <WizardStepFrame>
      <WizardStepTitle>{t('stream.addThumbnailTitle')}</WizardStepTitle>
      <ThumbnailPreview loading={isCreating} thumbnail={thumbnail} />
      <WizardOutlineButton disabled={isCreating} onPress={openCamera}>
        {t('stream.openCamera')}
      </WizardOutlineButton>
      <WizardOutlineButton disabled={isCreating} onPress={openGallery} style={styles.gallery}>
        {t('stream.uploadFromGallery')}
      </WizardOutlineButton>
      <WizardNextButton
        disabled={!thumbnail || isCreating}
        onPress={isCurrent ? next : undefined}
        style={styles.next}
      />
    </WizardStepFrame>
  );
}

const styles = StyleSheet.create({
  box: { height: isScreenSmall ? 120 : 160, marginBottom: 20 },
  gallery: { marginTop: 16 },
  next: { marginTop: 30 },
});
