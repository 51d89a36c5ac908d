import { memo, useEffect } from 'react';
import { getApiErrorCode } from '@/api/responses';
import { IS_TESTING } from '@/config/build';
import { usePrevious } from '@/hooks/core/render';
import { useAppSelector } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { PRODUCT_OUT_OF_STOCK_ERROR, PRODUCT_QUANTITY_ERROR } from '@/state/closet/constants';
import { removeFromCart, updateProduct } from '@/state/closet/requests';
import { ClosetItemCard } from '../ClosetRow/ClosetItemCard';
import { ClosetItemInfo } from '../ClosetRow/ClosetItemInfo';
import { QuantityDropdown, SizeDropdown } from '../ClosetRow/chips';
import { SwipeableClosetRow, useCartSwiperDemo } from '../ClosetRow/SwipeableClosetRow';
import { useClosetRow, useMoveToWish, useRemove, useRemovePress } from '../ClosetRow/useClosetRow';

const REFUSALS = new Map([
  [PRODUCT_QUANTITY_ERROR, t('product.maxQuantityExceeded')],
  [PRODUCT_OUT_OF_STOCK_ERROR, t('product.itemIsOutOfStock')],
]);

/** Tells once why the line's changes are refused, and again only after one has succeeded. */
const useUpdateNotices = (productId: string) => {
  const { show } = useNotification();
  const code = useAppSelector(state =>
    getApiErrorCode({ data: updateProduct.selectors.selectItemError(state, productId) }),
  );
  const title = !usePrevious(code) && code && REFUSALS.get(code);
  useEffect(() => {
    if (title) {
      show({ title });
    }
  }, [title, show]);
};

type Props = { productId: string; isFirst: boolean };

/** A line of the customer's cart. */
export const CartRow = memo(function CartRow({ productId, isFirst }: Props) {
  const row = useClosetRow();
  const isDemoMode = useCartSwiperDemo(row.swipeable, isFirst);
  const move = useMoveToWish(productId);
  const removal = useRemove(removeFromCart, productId, row.interaction);
  const pressRemove = useRemovePress(row, removal[0]);
  useUpdateNotices(productId);

  const card = <CartItemCard productId={productId} onRemovePress={pressRemove} />;
  return IS_TESTING ? (
    card
  ) : (
    <SwipeableClosetRow
      {...row}
      productId={productId}
      isDemoMode={isDemoMode}
      left={{ label: t('confirmOrderSummary.moveToWishlist'), onWillOpen: () => row.leave(move) }}
      right={{ label: t('confirmOrderSummary.remove'), onWillOpen: () => row.leave(removal) }}
    >
      {card}
    </SwipeableClosetRow>
  );
});

type CardProps = { productId: string; onRemovePress: () => void };

const CartItemCard = memo(function CartItemCard({ productId, onRemovePress }: CardProps) {
  return (
    <ClosetItemCard
      productId={productId}
      info={<ClosetItemInfo productId={productId} />}
      onRemovePress={onRemovePress}
    >
      <SizeDropdown productId={productId} />
      <QuantityDropdown productId={productId} />
    </ClosetItemCard>
  );
});
