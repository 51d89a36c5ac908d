import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ITEM_SIZE } from '@/config/capture';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { productSize } from '@/state/closet/productSize';
import { COLORS } from '@/theme/colors';
import { centred } from '@/theme/fragments';
import { Icon } from '@/ui/Icon/Icon';
import { AbsoluteLoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';
import { RoundImage } from '@/ui/RemoteImage/RoundImage';

const { selectHasItem, selectItemUploaded, selectItemProgressAngle } = reviewUpload.selectors;
const { selectImage, selectBlurHash, selectDescription } = productSize.selectors;

/** Stands before each picture, and takes taps for it. */
export const ITEM_GAP = 16;
const RING_WIDTH = 3;

const ItemUploadProgressRing = ({ id }: { id: string }) => (
  <ProgressRing
    angle={useSelectorFor(selectItemProgressAngle, id)}
    color={COLORS.lightGreen}
    diameter={ITEM_SIZE + RING_WIDTH}
    strokeWidth={RING_WIDTH}
  />
);

type Props = { id: string; isActive: boolean; onPress: (id: string) => void };

/** An item's picture, with the state of its clip's upload. */
export const ReviewCarouselItem = memo(({ id, isActive, onPress }: Props) => {
  const image = useSelectorFor(selectImage, id);
  const blurHash = useSelectorFor(selectBlurHash, id);
  const name = useSelectorFor(selectDescription, id) ?? '';
  const hasClip = useSelectorFor(selectHasItem, id);
  const isUploaded = useSelectorFor(selectItemUploaded, id);
  return (
    <Pressable
      role="radio"
      aria-checked={isActive}
      accessibilityLabel={isUploaded ? t('cameraLabels.reviewed', { name }) : name}
      onPress={() => onPress(id)}
      style={styles.cell}
    >
      <View style={styles.item}>
        <RoundImage
          url={image}
          blurHash={blurHash}
          size={ITEM_SIZE}
          borderWidth={0}
          style={[styles.picture, isUploaded && styles.done]}
        />
        {isUploaded && (
          <View style={styles.check}>
            <Icon name="check" size={9} color={COLORS.white} />
          </View>
        )}
        <AbsoluteLoaderRing isLoading={hasClip && !isUploaded} />
        {hasClip && <ItemUploadProgressRing id={id} />}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cell: { justifyContent: 'center', paddingLeft: ITEM_GAP },
  item: centred,
  picture: { backgroundColor: COLORS.grey30 },
  done: { opacity: 0.5 },
  check: {
    ...centred,
    position: 'absolute',
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: COLORS.lightGreen,
  },
});
