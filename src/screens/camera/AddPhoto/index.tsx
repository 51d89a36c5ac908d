import { useOnFocus } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { orderReview } from '@/state/camera/orderReview';
import { shareMode } from '@/state/camera/shareMode';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { CameraCloseButton } from './CameraCloseButton';
import { CameraScreen } from './CameraScreen/CameraScreen';
import { PhotoEditor } from './PhotoEditor/PhotoEditor';
import { usePhotoEditMode } from './usePhotoEditMode';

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

/** The Share tab: the camera, or the editor of the photo that it took. */
export default function AddPhoto() {
  const photo = usePhotoEditMode();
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

  if (photo) {
    return <PhotoEditor photo={photo} />;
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
