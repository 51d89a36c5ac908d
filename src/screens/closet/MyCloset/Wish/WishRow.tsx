import { memo, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getApiErrorCode } from '@/api/responses';
import { ClosetItemCard } from '@/components/closet/ClosetRow/ClosetItemCard';
import { ClosetItemInfo } from '@/components/closet/ClosetRow/ClosetItemInfo';
import { Chip } from '@/components/closet/ClosetRow/chips';
import { useMoveToCart, useRemove } from '@/components/closet/ClosetRow/exits';
import { SwipeableClosetRow } from '@/components/closet/ClosetRow/SwipeableClosetRow';
import { useClosetRow, useRemovePress } from '@/components/closet/ClosetRow/useClosetRow';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { PRODUCT_OUT_OF_STOCK_ERROR } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';
import { moveToCart, removeFromWish } from '@/state/closet/requests';
import { modal } from '@/state/shell/modal';

const sizes = productSize.selectors;

/** The server knows of less stock than the row did: says so, and fetches the product again. */
const useOutOfStockAnswer = (productId: string) => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const dispatch = useDispatch();
  const error = useSelectorFor(moveToCart.selectors.selectItemError, productId);
  const explain = useEvent(() => {
    const onDismiss = () =>
      dispatch(moveToCart.creators.setError({ groupKey: productId, data: null }));
    navigate('QuantityError', { onDismiss });
    const sizelessSku = sizes.selectSizelessSku(getState(), productId);
    if (sizelessSku) {
      dispatch(productSizeless.creators.fetch({ data: sizelessSku }));
    }
  });
  useEffect(() => {
    if (getApiErrorCode({ data: error }) === PRODUCT_OUT_OF_STOCK_ERROR) {
      explain();
    }
  }, [error]);
};

export const WishRow = memo(function WishRow({ productId }: { productId: string }) {
  const { navigate } = useNavigation();
  const openOverlay = useAction(modal.creators.open);
  const row = useClosetRow();
  const move = useMoveToCart(productId);
  const removal = useRemove(removeFromWish, productId, row.interaction);
  const pressRemove = useRemovePress(row, removal[0]);
  const hasStock = !!useSelectorFor(sizes.selectStock, productId);
  const isOverLimit = useSelectorFor(sizes.selectIsOverLimit, productId);
  const size = useSelectorFor(sizes.selectSize, productId);
  const quantity = useSelectorFor(sizes.selectQuantity, productId);
  useOutOfStockAnswer(productId);

  const slideBack = () => row.swipeable.current?.close();
  const tryToMove = () => {
    if (!hasStock) {
      navigate('QuantityError', { onDismiss: slideBack });
    } else if (isOverLimit) {
      openOverlay({
        routeName: 'NotEnoughQuantity',
        params: { showCloseButton: false, onConfirm: () => row.leave(move), onCancel: slideBack },
      });
    } else {
      row.leave(move);
    }
  };
  return (
    <SwipeableClosetRow
      {...row}
      productId={productId}
      left={{ label: t('confirmOrderSummary.addToCart'), onWillOpen: tryToMove }}
      right={{ label: t('confirmOrderSummary.remove'), onWillOpen: () => row.leave(removal) }}
    >
      <ClosetItemCard
        productId={productId}
        info={<ClosetItemInfo productId={productId} />}
        onRemovePress={pressRemove}
      >
        <Chip of="size" value={size} isFlagged={!hasStock} />
        <Chip of="quantity" value={quantity} isFlagged={isOverLimit} />
      </ClosetItemCard>
    </SwipeableClosetRow>
  );
});
