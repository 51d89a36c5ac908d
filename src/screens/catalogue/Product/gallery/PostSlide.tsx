import { Pressable, StyleSheet } from 'react-native';
import { PostSlideTile } from '@/components/posts/PostTile/PostSlideTile';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { PinchZoomView } from '@/ui/PinchZoomView/PinchZoomView';
import { useProductId, useSizelessSku } from '../hooks/shown';

const PRODUCT_ACTIVE_OPACITY = 1;

export function PostSlide({ postId }: { postId: string }) {
  const { navigate } = useNavigation();
  const productId = useProductId();
  const sizelessSku = useSizelessSku();
  const source = useCartSource();
  const open = () =>
    navigate({
      routeName: 'RelatedPostPreview',
      params: { postId, sizelessSku, relatedProductId: productId, source },
      key: sizelessSku,
    });
  return (
    <PinchZoomView>
      {/* For a post that is still being processed, whose tile takes no press. */}
      <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.fill}>
        <PostSlideTile
          postId={postId}
          productId={productId}
          hideRequestSimilar
          hasPlayButton
          imageResizeMode="contain"
          activeOpacity={PRODUCT_ACTIVE_OPACITY}
          onPress={open}
        />
      </Pressable>
    </PinchZoomView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
