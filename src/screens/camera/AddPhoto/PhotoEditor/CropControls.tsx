import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { IMAGE_QUALITY } from '@/config/constants';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { editImage } from '@/platform/imageEditor';
import type { Picture } from '@/platform/imageEditor/types';
import { photo as photoSlice } from '@/state/camera/photo';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { DownloadButton } from '../DownloadButton';

const { creators, selectors } = photoSlice;

type Props = { photo: Picture };

/** Crops the file, and goes on. Where that fails, it goes on with the whole photo. */
const NextButton = ({ photo, onCropped }: Props & { onCropped: () => void }) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const next = async () => {
    const crop = selectors.selectCropParams(getState()) ?? undefined;
    const cropped = await editImage(photo.uri, { crop, quality: IMAGE_QUALITY }).catch(error => {
      captureException(error);
      return photo;
    });
    // The customer may have gone back meanwhile.
    if (selectors.selectPhoto(getState()) === photo) {
      dispatch(creators.setCroppedPhoto(cropped));
      onCropped();
    }
  };
  return <Button onPress={next}>{t('photo.next')}</Button>;
};

/** For a photo post. */
export function CropControls({ photo }: Props) {
  const setTagsMode = useAction(creators.setTagsMode);
  return (
    <>
      <NextButton photo={photo} onCropped={() => setTagsMode(true)} />
      <DownloadButton uri={photo.uri} name="photo.jpg" style={styles.download} />
    </>
  );
}

/** For the poster of a live show. The show's wizard takes the cropped photo from the store. */
export function ThumbnailControls({ photo }: Props) {
  const { navigate } = useNavigation();
  const reset = useAction(creators.reset);
  return (
    <>
      <NextButton photo={photo} onCropped={() => navigate('LiveStreamWizard')} />
      <Button type="white" onPress={() => reset()}>
        {t('stream.retake')}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  download: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.dimmed,
  },
});
