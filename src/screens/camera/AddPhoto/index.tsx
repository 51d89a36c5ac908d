import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { CONFIRM_CARD } from '@/hooks/camera/confirmCard';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import type { RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { camera } from '@/state/camera/camera';
import { orderReview } from '@/state/camera/orderReview';
import { photo } from '@/state/camera/photo';
import { shareMode } from '@/state/camera/shareMode';
import { streamWizard } from '@/state/live/streamWizard';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { CloseIcon } from '@/ui/Icon/Icon';
import { selectShowsClip } from './activeClip';
import { CameraScreen } from './CameraScreen/CameraScreen';
import { PhotoEditor } from './PhotoEditor/PhotoEditor';

/** With any other route in front, the camera is given back to the system. */
const CAMERA_ROUTES: ReadonlySet<RouteName | undefined> = new Set<RouteName>([
  'PhotoStack',
  'AllItemsTags',
  'LiveStreamWizard',
  'DatePicker',
  'StartScheduledLive',
  'ChooseItemsForStream',
  'StreamScheduled',
]);

const PHOTO_ROUTES: ReadonlySet<RouteName | undefined> = new Set<RouteName>([
  'PhotoStack',
  'AddPhotoGate',
  'AllItemsTags',
]);

/** The photo that is being edited. It is dropped when the customer leaves the tab. */
const usePhotoEditMode = () => {
  const route = useCurrentRouteName();
  // The wizard's code may still be loading. It clears the flag when it has taken the photo.
  const isAwaited = useAppSelector(streamWizard.selectors.selectOpenCamera);
  const isKept = PHOTO_ROUTES.has(route) || (route === 'LiveStreamWizard' && isAwaited);
  const reset = useAction(photo.creators.reset);
  useEffect(() => {
    if (!isKept) {
      reset();
    }
  }, [isKept]);
  return useAppSelector(photo.selectors.selectPhoto);
};

const Cross = () => <CloseIcon size={22} fill={COLORS.light} />;

function CameraCloseButton() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { navigate, goBack } = useNavigation();
  const close = useEvent(() => {
    const state = getState();
    if (streamWizard.selectors.selectOpenCamera(state)) {
      dispatch(streamWizard.creators.setOpenCamera(false));
      navigate('LiveStreamWizard');
      return;
    }
    if (shareMode.selectors.selectIsVideoMode(state)) {
      dispatch(camera.creators.resetClips());
    }
    if (selectShowsClip(state)) {
      dispatch(modal.creators.open({ routeName: 'RemoveVideo', params: CONFIRM_CARD }));
    } else {
      goBack();
    }
  });
  return <BackButton Icon={Cross} onPress={close} />;
}

/** The Share tab: the camera, or the editor of the photo that it took. */
export default function AddPhoto() {
  const editedPhoto = usePhotoEditMode();
  const hasCamera = CAMERA_ROUTES.has(useCurrentRouteName());
  const isVideoMode = useAppSelector(shareMode.selectors.selectIsVideoMode);
  const isRecording = useAppSelector(orderReview.selectors.selectShouldBeRecording) && isVideoMode;
  const [fetchUser, fetchKeptItems] = useActions([
    auth.creators.fetch,
    searchKeptItems.creators.fetch,
  ]);
  useOnFocus(() => {
    fetchUser();
    fetchKeptItems();
  });

  if (editedPhoto) {
    return <PhotoEditor photo={editedPhoto} />;
  }
  return (
    hasCamera && (
      <CameraScreen
        Button={isRecording ? undefined : CameraCloseButton}
        title={isVideoMode && !isRecording ? t('recording.recordingReview') : undefined}
      />
    )
  );
}
