import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { photoBorderRadius } from '@/config/capture';
import { useLayout } from '@/hooks/core/layout';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { CachedImage } from '@/platform/image';
import type { CropRectangle, Picture } from '@/platform/imageEditor/types';
import { COLORS } from '@/theme/colors';
import {
  calculateCropSize,
  getCoverSize,
  INITIAL_IMAGE_SCALE,
  MIN_IMAGE_SCALE,
  type Pose,
  settlePose,
} from './cropGeometry';

const GRID_SEPARATOR_THICKNESS = 1;
const GRID_SEPARATOR_OPACITY = 0.3;
const PAN_SLOP = 10;
const SETTLE = { duration: 100 };
const AT_START: Pose = { x: 0, y: 0, zoom: INITIAL_IMAGE_SCALE };

type Props = { photo: Picture; tagsMode: boolean; onCrop: (crop: CropRectangle) => void };

/** The photo, to drag and to pinch. What the screen shows of it when the fingers lift is the crop. */
export function CropView({ photo, tagsMode, onCrop }: Props) {
  const { screenWidth: width, screenHeight: height } = useLayout();
  const pose = useSharedValue(AT_START);
  /** How many run: a pan and a pinch can do so at once. */
  const activeGestures = useSharedValue(0);
  const report = useEvent((settled: Pose) =>
    onCrop(calculateCropSize(photo, { width, height }, settled)),
  );

  const { gesture, settle } = useMemo(() => {
    const area = { width, height };
    const cover = getCoverSize(photo, area);

    const settle = () => {
      'worklet';
      const settled = settlePose(pose.get(), cover, area);
      pose.set(withTiming(settled, SETTLE));
      scheduleOnRN(report, settled);
    };
    const begin = () => {
      'worklet';
      cancelAnimation(pose);
      activeGestures.set(activeGestures.get() + 1);
    };
    const end = () => {
      'worklet';
      activeGestures.set(activeGestures.get() - 1);
      if (activeGestures.get() === 0) {
        settle();
      }
    };

    const pan = Gesture.Pan()
      .withTestId('crop-pan')
      .enabled(!tagsMode)
      .minDistance(PAN_SLOP)
      .averageTouches(true)
      .onStart(begin)
      .onChange(({ changeX, changeY }) => {
        const { x, y, zoom } = pose.get();
        pose.set({ x: x + changeX, y: y + changeY, zoom });
      })
      .onEnd(end);
    const pinch = Gesture.Pinch()
      .withTestId('crop-pinch')
      .enabled(!tagsMode)
      .onStart(begin)
      .onChange(({ scaleChange, focalX, focalY }) => {
        const before = pose.get();
        const zoom = Math.max(MIN_IMAGE_SCALE, before.zoom * scaleChange);
        // The point between the fingers stays under them.
        const growth = zoom / before.zoom - 1;
        pose.set({
          x: before.x + (before.x - (focalX - width / 2)) * growth,
          y: before.y + (before.y - (focalY - height / 2)) * growth,
          zoom,
        });
      })
      .onEnd(end);
    return { gesture: Gesture.Simultaneous(pinch, pan), settle };
  }, [photo, width, height, tagsMode]);

  useEffect(() => scheduleOnUI(settle), [settle]);

  const place = useAnimatedStyle(() => {
    const { x, y, zoom } = pose.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });
  const grid = useAnimatedStyle(() => ({
    opacity: activeGestures.get() > 0 ? GRID_SEPARATOR_OPACITY : 0,
  }));

  return (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        role="img"
        accessibilityLabel={t('cameraLabels.photo')}
        style={[styles.frame, tagsMode && styles.rounded]}
      >
        <Animated.View style={[styles.inert, getCoverSize(photo, { width, height }), place]}>
          <CachedImage source={{ uri: photo.uri }} style={styles.picture} />
        </Animated.View>
        <Animated.View style={[styles.layer, grid]}>
          <View style={styles.middleColumn} />
          <View style={styles.middleRow} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const THIRD = `${100 / 3}%` as const;
const lines = { ...StyleSheet.absoluteFill, borderColor: COLORS.white };

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  inert: { pointerEvents: 'none' },
  rounded: { borderRadius: photoBorderRadius },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  picture: { flex: 1 },
  middleColumn: {
    ...lines,
    left: THIRD,
    right: THIRD,
    borderLeftWidth: GRID_SEPARATOR_THICKNESS,
    borderRightWidth: GRID_SEPARATOR_THICKNESS,
  },
  middleRow: {
    ...lines,
    top: THIRD,
    bottom: THIRD,
    borderTopWidth: GRID_SEPARATOR_THICKNESS,
    borderBottomWidth: GRID_SEPARATOR_THICKNESS,
  },
});
