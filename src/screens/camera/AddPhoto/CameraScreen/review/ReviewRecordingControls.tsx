import { StyleSheet, View } from 'react-native';
import { RecordingNextButton } from '@/components/camera/RecordingNextButton';
import { BOTTOM_SECTION_POSITION, ITEM_SIZE, PICKER_OPTIONS_VIDEO } from '@/config/capture';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { orderReview } from '@/state/camera/orderReview';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatElapsed } from '@/utils/dateTexts';
import { selectActiveClip } from '../../activeClip';
import { GalleryButton } from '../GalleryButton';
import { useGallery } from '../useGallery';
import { useTrimmingVideo } from '../useTrimmingVideo';
import { ClipActionsGroup, PublishReviewButton, RecordAgainButton } from './clipActions';
import { ReviewItemCarousel } from './ReviewItemCarousel';
import { ReviewRecordButton } from './ReviewRecordButton';
import { useRecordingTimer } from './useRecordingTimer';

const { selectors, creators } = orderReview;

const RecordingTimeLabel = () => {
  const seconds = useRecordingTimer();
  return (
    <RegularText role="timer" color={COLORS.white} style={styles.time}>
      {formatElapsed(seconds)}
    </RegularText>
  );
};

const ActiveItemInfo = () => {
  const id = useAppSelector(selectors.selectActiveItem);
  const name = useSelectorFor(productSize.selectors.selectDescription, id);
  const sku = useSelectorFor(productSize.selectors.selectSizelessSku, id);
  const brand = useSelectorFor(productSizeless.selectors.selectBrandName, sku);
  return name || brand ? (
    <View style={styles.info}>
      <SemiBoldText fontSize={12} color={COLORS.light} numberOfLines={1}>
        {name}
      </SemiBoldText>
      <RegularText fontSize={10} color={COLORS.light} numberOfLines={1}>
        {brand}
      </RegularText>
    </View>
  ) : null;
};

/** Stays mounted while it is hidden, so that its previews are not loaded again. */
const GalleryVideoButton = ({ visible }: { visible: boolean }) => {
  const checkClip = useTrimmingVideo();
  const gallery = useGallery({
    options: PICKER_OPTIONS_VIDEO,
    onSuccess: ({ path }) => checkClip(path),
  });
  return visible && <GalleryButton {...gallery} style={styles.gallery} />;
};

/** The record button among the items, and below it what can be done with the clip and the review. */
export function ReviewRecordingControls() {
  const isChoosing = useAppSelector(selectors.selectChooseMode);
  const isPaused = useAppSelector(selectors.selectShowNext);
  const clip = useAppSelector(selectActiveClip);
  const hasAnyClip = useAppSelector(reviewUpload.selectors.selectHasAnyUpload);
  const setRecordMode = useAction(creators.setRecordMode);
  return (
    <>
      {isChoosing ? <ReviewItemCarousel /> : <RecordingTimeLabel />}
      <ReviewRecordButton />
      <View style={styles.actions}>
        <View style={styles.column}>
          {clip && <ClipActionsGroup clip={clip} />}
          <GalleryVideoButton visible={isChoosing && !clip} />
        </View>
        <View style={styles.column}>
          {clip ? <RecordAgainButton clip={clip} /> : isChoosing && <ActiveItemInfo />}
        </View>
        <View style={styles.column}>
          {hasAnyClip && isChoosing && <PublishReviewButton />}
          <RecordingNextButton
            visible={isPaused}
            onPress={() => setRecordMode(false)}
            style={styles.next}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  time: {
    ...textShadow,
    position: 'absolute',
    alignSelf: 'center',
    bottom: 160,
    fontVariant: ['tabular-nums'],
  },
  actions: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: BOTTOM_SECTION_POSITION,
    minHeight: 55,
    flexDirection: 'row',
    alignItems: 'center',
  },
  column: { flex: 1 },
  gallery: { alignSelf: 'center' },
  info: {
    height: ITEM_SIZE,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.transparentBlack,
  },
  next: { alignSelf: 'flex-end', width: 96, marginRight: 18 },
});
