import { type ComponentType, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoCameraPermissions } from '@/components/camera/NoCameraPermissions';
import { VideoPlayer } from '@/components/posts/VideoPlayer/VideoPlayer';
import { BOTTOM_SECTION_POSITION, pickerOptions } from '@/config/capture';
import { useControlsLift } from '@/hooks/camera/useControlsLift';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useClipSource } from '@/platform/mediaFiles';
import { photo } from '@/state/camera/photo';
import { MODE, shareMode } from '@/state/camera/shareMode';
import { COLORS } from '@/theme/colors';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import { selectActiveClip } from '../activeClip';
import { CameraSideButtons } from './CameraSideButtons';
import { CameraView } from './CameraView';
import { GalleryButton } from './GalleryButton';
import { LiveShowButtons } from './LiveShowButtons';
import { ReviewRecordingControls } from './review/ReviewRecordingControls';
import { ShareModeSwitcher } from './ShareModeSwitcher';
import { useTrackRecordLoaded } from './tracking';
import { useGallery } from './useGallery';

const ReviewClipPreview = () => {
  const source = useClipSource(useAppSelector(state => selectActiveClip(state)?.uri));
  return (
    source && (
      <View style={StyleSheet.absoluteFill}>
        <VideoPlayer key={source} url={source} resume />
      </View>
    )
  );
};

const GalleryPhotoButton = () => {
  const setPhoto = useAction(photo.creators.setPhoto);
  return <GalleryButton {...useGallery({ options: pickerOptions, onSuccess: setPhoto })} />;
};

/** The shade behind the controls at the bottom: they are white, and must show on a white wall too. */
const SHADE_HEIGHT = 280;

type Props = { Button: ComponentType | undefined; title: string | undefined };

/** The camera's picture under the controls of the active share mode. */
export const CameraScreen = memo(({ Button, title }: Props) => {
  const mode = useAppSelector(shareMode.selectors.selectActiveShareMode);
  const lift = useControlsLift();
  useTrackRecordLoaded();
  return (
    <View style={styles.screen}>
      <CameraView>
        {mode === MODE.video && <ReviewClipPreview />}
        <ScreenGradient top />
        <ScreenGradient height={SHADE_HEIGHT + lift} />
      </CameraView>
      <CameraSideButtons />
      <View style={[styles.controls, { bottom: lift }]}>
        <LiveShowButtons />
        <ShareModeSwitcher />
        {mode === MODE.video && <ReviewRecordingControls />}
        {mode === MODE.photo && (
          <View style={styles.gallery}>
            <GalleryPhotoButton />
          </View>
        )}
      </View>
      <NoCameraPermissions />
      <ScreenHeader
        headerTransparent
        headerLeft={Button}
        title={
          title && (
            <SemiBoldText role="heading" color={COLORS.white} style={styles.title}>
              {title}
            </SemiBoldText>
          )
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.dark },
  controls: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  gallery: {
    position: 'absolute',
    left: 1,
    bottom: BOTTOM_SECTION_POSITION,
    width: `${100 / 3}%`,
    alignItems: 'center',
  },
  title: { paddingHorizontal: 60 },
});
