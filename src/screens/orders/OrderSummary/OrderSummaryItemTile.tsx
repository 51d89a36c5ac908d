import { StyleSheet, TouchableOpacity } from 'react-native';
import { activeOpacity } from '@/config/constants';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { closetItem } from '@/state/orders/closetItem';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';

export function OrderSummaryItemTile({ closetId }: { closetId: string }) {
  const { navigate } = useNavigation();
  const source = useCartSource();
  const image = useAppSelector(state => closetItem.selectors.selectImage(state, closetId));
  const { blurHash, description, productId, sizelessSku } =
    useAppSelector(state => closetItem.selectors.selectItem(state, closetId)) ?? {};

  const openProduct = () =>
    navigate('Product', {
      productId,
      sizelessSku,
      context: TRACKING_CONTEXT.ORDER_SUMMARY,
      origin: TRACKING_CONTEXT.ORDER_HISTORY,
      source,
    });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={description}
      activeOpacity={activeOpacity}
      onPress={openProduct}
      style={styles.tile}
    >
      <RemoteImage url={image} blurHash={blurHash} style={styles.picture} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: { height: 140, padding: 5 },
  picture: { flex: 1, borderRadius: 4 },
});
