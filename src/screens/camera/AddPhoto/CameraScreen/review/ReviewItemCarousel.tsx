import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useDispatch } from 'react-redux';
import { CAPTURE_BUTTON_BOTTOM_POSITION, CAPTURE_BUTTON_SIZE, ITEM_SIZE } from '@/config/capture';
import { screenWidth } from '@/config/screen';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { swallowNextClick } from '@/platform/swallowClick';
import { orderReview } from '@/state/camera/orderReview';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { trackItemSwitched } from '../tracking';
import { ITEM_GAP, ReviewCarouselItem } from './ReviewCarouselItem';

/** From one item to the next in the row. */
const TOTAL_SIZE = ITEM_SIZE + ITEM_GAP;
/** How far a finger drags the row to move it on by one item. */
const ITEM_WIDTH = screenWidth / 3;
/** How far beyond its ends the row can be pulled, in items. */
const OVERSHOOT = 0.3;
/** Seconds for which a fling carries the row on at its speed. It gains one item at most. */
const FLIGHT = 0.2;
const GLIDE = { duration: 250, easing: Easing.out(Easing.cubic) };

/** The items to review. The active one stands in the middle, inside the record button's ring. */
export function ReviewItemCarousel() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const items = useAppSelector(orderReview.selectors.selectSliderItems);
  const activeItem = useAppSelector(orderReview.selectors.selectActiveItem);
  const activeIndex = activeItem ? items.indexOf(activeItem) : -1;
  const last = Math.max(0, items.length - 1);
  /** Which item is in the middle, with a fraction while the row moves. */
  const position = useSharedValue(Math.max(0, activeIndex));
  const dragStart = useSharedValue(0);

  useEffect(() => {
    if (activeIndex >= 0) {
      position.set(withTiming(activeIndex, GLIDE));
    }
  }, [activeIndex]);

  const choose = useEvent((itemId: string | undefined) => {
    if (itemId && itemId !== activeItem) {
      const hasClip = reviewUpload.selectors.selectHasItem(getState(), itemId);
      trackItemSwitched({ itemId, hasClip });
      dispatch(orderReview.creators.setActiveItem(itemId));
    }
  });
  const endSwipe = useEvent((index: number) => {
    swallowNextClick();
    choose(items[index]);
  });

  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .withTestId('review-items')
        .activeOffsetX([-10, 10])
        .onStart(() => dragStart.set(position.get()))
        .onUpdate(({ translationX }) => {
          const at = dragStart.get() - translationX / ITEM_WIDTH;
          position.set(clamp(at, -OVERSHOOT, last + OVERSHOOT));
        })
        .onEnd(({ velocityX }) => {
          const at = position.get();
          const aim = Math.round(at - (velocityX * FLIGHT) / ITEM_WIDTH);
          const index = clamp(clamp(aim, Math.floor(at), Math.ceil(at)), 0, last);
          position.set(withTiming(index, GLIDE));
          scheduleOnRN(endSwipe, index);
        }),
    [last],
  );
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: -position.get() * TOTAL_SIZE }],
  }));

  return (
    <GestureDetector gesture={swipe}>
      <View role="radiogroup" accessibilityLabel={t('cameraLabels.items')} style={styles.carousel}>
        <Animated.View style={[styles.row, { width: items.length * TOTAL_SIZE }, place]}>
          {items.map(id => (
            <ReviewCarouselItem key={id} id={id} isActive={id === activeItem} onPress={choose} />
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  carousel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: CAPTURE_BUTTON_BOTTOM_POSITION,
    height: CAPTURE_BUTTON_SIZE,
  },
  row: { flex: 1, flexDirection: 'row', left: '50%', marginLeft: -ITEM_SIZE / 2 - ITEM_GAP },
});
