import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scaleInterpolationConfig, transformAnimationConfig } from '@/config/capture';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { Picture } from '@/platform/imageEditor/types';
import { photo as photoSlice } from '@/state/camera/photo';
import { streamWizard } from '@/state/live/streamWizard';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import { CropControls, ThumbnailControls } from './CropControls';
import { CropView } from './CropView';
import { FeedPostPreview } from './FeedPostPreview';
import { PostPhotoButton } from './PostPhotoButton';

const { creators, selectors } = photoSlice;
const { inputRange, outputRange } = scaleInterpolationConfig;

const CropBackButton = () => <BackButton fill={COLORS.light} onPress={useAction(creators.reset)} />;

const TagsBackButton = () => (
  <BackButton fill={COLORS.light} onPress={useAction(creators.resetTagsView)} />
);

/** Crops a photo. For a post it then shrinks into a preview, on which items are tagged. */
export function PhotoEditor({ photo }: { photo: Picture }) {
  const { bottomInset } = useLayout();
  const isForShow = useAppSelector(streamWizard.selectors.selectOpenCamera);
  const tagged = useAppSelector(state =>
    selectors.selectTagsMode(state) ? selectors.selectCroppedPhoto(state) : null,
  );
  const setCropParams = useAction(creators.setCropParams);

  const tagsMode = tagged !== null;
  const shrink = useSharedValue(0);
  useEffect(() => {
    const config = { ...transformAnimationConfig, easing: Easing.linear };
    shrink.set(withTiming(tagsMode ? 1 : 0, config));
  }, [tagsMode]);
  const scale = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(shrink.get(), inputRange, outputRange) }],
  }));
  const fade = useAnimatedStyle(() => ({ opacity: shrink.get() }));

  const title = tagsMode && (
    <Animated.View style={fade}>
      <SemiBoldText role="heading" color={COLORS.light}>
        {t('photo.info')}
      </SemiBoldText>
    </Animated.View>
  );
  const postControls = tagged ? (
    <PostPhotoButton croppedPhoto={tagged} />
  ) : (
    <CropControls photo={photo} />
  );
  return (
    <View style={styles.screen}>
      <ScreenHeader
        headerTransparent
        headerLeft={tagsMode ? TagsBackButton : CropBackButton}
        title={title}
      >
        <Animated.View style={[styles.photo, scale]}>
          <CropView photo={photo} tagsMode={tagsMode} onCrop={setCropParams} />
          {tagged && <FeedPostPreview croppedPhoto={tagged} style={fade} />}
        </Animated.View>
        {!tagsMode && <ScreenGradient top />}
        <View style={[styles.controls, { bottom: bottomInset || 30 }]}>
          {isForShow ? <ThumbnailControls photo={photo} /> : postControls}
        </View>
      </ScreenHeader>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.background },
  photo: { flex: 1 },
  // The row is reversed: its first control stands at the right, and screen readers read it first.
  controls: {
    position: 'absolute',
    left: 28,
    right: 28,
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
