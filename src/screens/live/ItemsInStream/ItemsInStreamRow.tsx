/*
 * Draws one product of a show with a button for its size and one for what can be done with that
 * size. The row keeps the chosen size as a product id, and stock and wish list state are looked up
 * for it, so a new choice changes summary and action together. The size screen reports back
 * through `onSelect`, which is the row's own setter.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProductSummary } from '@/components/live/LiveSheet/ProductSummary';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { ActionChip, StreamItemSizeButton } from './chips';

const { selectStock, selectSize, selectIsOnWishList, selectSizelessSku } = productSize.selectors;

const context = TRACKING_CONTEXT.LIVE_VIEWER_ALL_ITEMS;

type Props = { liveId: string; productId: string; sizelessSku: string | undefined };

const StreamItemAddButton = ({ liveId, productId }: Props) => (
  <ActionChip
    label={t('product.addToCart')}
    onPress={useAddToCart({ liveId, context, productId, source: useCartSource() })}
  />
);

const StreamItemMoveButton = ({ productId }: Props) => (
  <ActionChip label={t('product.moveToCart')} onPress={useMoveToCart(productId)} />
);

/**
 * The wait list is opened for the product by its `sizelessSku`, and not for the size that was
 * chosen.
 */
const StreamItemNotifyButton = ({ liveId, sizelessSku = '' }: Props) => {
  const { navigate } = useNavigation();
  const open = () =>
    navigate({ routeName: 'WaitList', key: `${liveId}WaitList`, params: { sizelessSku, context } });
  return <ActionChip label={t('product.soldOut')} onPress={open} />;
};

/** Starts with the size that the host shows. */
export function ItemsInStreamRow({ liveId, productId, sizelessSku: listedSku }: Props) {
  const { navigate } = useNavigation();
  const source = useCartSource();
  // `productId` is only the starting value; a later change of the prop does not move the
  // selection.
  const [selected, setSelected] = useState(productId);
  // The product's own record comes first, and the listed value stands in while the store has none.
  const sizelessSku = useSelectorFor(selectSizelessSku, productId) ?? listedSku;
  const size = useSelectorFor(selectSize, selected);
  // A stock that is not known counts as 0, so the row offers the wait list until the product has
  // loaded.
  const isInStock = (useSelectorFor(selectStock, selected) ?? 0) > 0;
  const isWished = useSelectorFor(selectIsOnWishList, selected);
  // Picks a component and not an element, because each button calls hooks of its own. Stock
  // decides first: a wished size with stock 3 can be moved to the cart, while with stock 0 it
  // leads to the wait list.
  const BuyButton = isWished ? StreamItemMoveButton : StreamItemAddButton;
  const StreamItemAction = isInStock ? BuyButton : StreamItemNotifyButton;
  const chooseSize = () =>
    navigate({
      routeName: 'ProductSizeSelect',
      key: `${liveId}ProductSizeSelect`,
      params: { liveId, onSelect: setSelected, sizelessSku, source },
    });
  return (
    <View style={styles.row}>
      <ProductSummary productId={selected} sizelessSku={sizelessSku} />
      <View style={styles.chips}>
        <StreamItemSizeButton size={size} isInStock={isInStock} onPress={chooseSize} />
        <StreamItemAction liveId={liveId} productId={selected} sizelessSku={sizelessSku} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  chips: { gap: 8 },
});
