import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { SwipeableClosetRow } from '@/components/closet/ClosetRow/SwipeableClosetRow';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { closetCart } from '@/state/closet/closetCart';
import { productSize } from '@/state/closet/productSize';
import { closetItem } from '@/state/orders/closetItem';
import { FADE_OUT_DURATION, swipeableFadeIn, swipeableFadeOut } from '@/ui/SwipeRow/fades';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';
import { SemiBoldText } from '@/ui/Text/Text';
import { KeptItemCard } from './KeptItemCard';

/** The button's label, and whether it is disabled. */
const useGetActionProps = (productId: string) => {
  const isInCart = useSelectorFor(closetCart.selectors.selectIsInCart, productId);
  const isWished = useSelectorFor(productSize.selectors.selectWish, productId);
  const state = isInCart ? 'inCart' : isWished ? 'inWish' : 'addToCart';
  return [t(`confirmOrderSummary.${state}`), state !== 'addToCart'] as const;
};

/** Offers every size of the product. */
const useOnActionButton = (productId: string) => {
  const { navigate } = useNavigation();
  const sizelessSku = useSelectorFor(productSize.selectors.selectSizelessSku, productId);
  const source = useCartSource();
  const context = TRACKING_CONTEXT.MY_CLOSET_KEPT;
  return (callbacks: { onAddToCart?: () => void; onDismiss?: () => void }) =>
    navigate('ProductSizeSelect', { context, sizelessSku, source, ...callbacks });
};

/** An item that the customer kept, and may order again. */
export const KeptRow = memo(function KeptRow({ closetId }: { closetId: string }) {
  // An order's item has an id of its own, apart from its size's.
  const productId = useSelectorFor(closetItem.selectors.selectProductId, closetId) ?? closetId;
  const swipeable = useRef<SwipeRowHandle>(null);
  const opacity = useSharedValue(1);
  const [isAdding, setIsAdding] = useState(false);
  const [label, disabled] = useGetActionProps(productId);
  const chooseSize = useOnActionButton(productId);

  const showAdded = () => {
    setIsAdding(true);
    swipeableFadeOut(opacity, () =>
      swipeableFadeIn(opacity, () => setIsAdding(false), { delay: FADE_OUT_DURATION }),
    );
  };
  const press = useDebounceCallback(() => chooseSize({ onAddToCart: showAdded }));
  return (
    <View>
      {isAdding && (
        <View style={styles.added}>
          <SemiBoldText>{t('confirmOrderSummary.addedToCart')}</SemiBoldText>
        </View>
      )}
      <SwipeableClosetRow
        productId={productId}
        swipeable={swipeable}
        opacity={opacity}
        enabled={!disabled}
        left={{
          label: t('confirmOrderSummary.addToCart'),
          onWillOpen: () => chooseSize({ onDismiss: () => swipeable.current?.close() }),
        }}
      >
        <KeptItemCard
          closetId={closetId}
          productId={productId}
          label={label}
          disabled={disabled}
          onPress={press}
        />
      </SwipeableClosetRow>
    </View>
  );
});

const styles = StyleSheet.create({
  added: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
