import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProductThumbnail } from '@/components/posts/PostCard/ProductSection/ProductThumbnail';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useSetPreviewPost } from '@/hooks/posts/previewPost';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { productSize } from '@/state/closet/productSize';
import { ITEM_SIZE, ITEM_SIZE_WITH_MARGIN, PROGRESS_WIDTH } from './sizes';
import { useReviewItem } from './useReviewItem';

type Props = { postId: string; isActive: boolean };

const { selectors } = productSize;

/** A tap shows its post, and once that is shown, its product. */
export const ReviewItemThumbnail = memo(({ postId, isActive }: Props) => {
  const { navigate } = useNavigation();
  const show = useSetPreviewPost();
  const item = useReviewItem(postId);
  const { productId } = item;
  const press = () => {
    if (!isActive) {
      track(ACTION_NAMES.REVIEW_ITEM_SWITCHED, { itemId: productId });
      show(postId);
    } else if (productId) {
      navigate('Product', item);
    }
  };
  return (
    <View style={styles.slot}>
      <ProductThumbnail
        url={useSelectorFor(selectors.selectImage, productId) ?? ''}
        blurHash={useSelectorFor(selectors.selectBlurHash, productId)}
        accessibilityLabel={useSelectorFor(selectors.selectDescription, productId)}
        progressKey={postId}
        size={ITEM_SIZE}
        progressWidth={PROGRESS_WIDTH}
        active={isActive}
        onPress={press}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ITEM_SIZE_WITH_MARGIN,
    height: ITEM_SIZE + PROGRESS_WIDTH,
  },
});
