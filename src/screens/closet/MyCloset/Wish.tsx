/*
 * Shows the wish list of a signed-in customer, or an empty box to a guest. Rows are swiped one way
 * to move an item to the cart and the other way to remove it, with stock and quantity checked
 * before a move starts. A move that the server rejects as out of stock is explained afterwards
 * through an error stored per product. The list refetches on focus, after a failure and when a
 * move overlaps a running load, and it pages by the parameters of the last answer.
 */
import { memo, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getApiErrorCode } from '@/api/responses';
import { SourcedClosetItemList } from '@/components/closet/ClosetItemList/ClosetItemList';
import { ClosetItemCard } from '@/components/closet/ClosetRow/ClosetItemCard';
import { ClosetItemInfo } from '@/components/closet/ClosetRow/ClosetItemInfo';
import { Chip } from '@/components/closet/ClosetRow/chips';
import { SwipeableClosetRow } from '@/components/closet/ClosetRow/SwipeableClosetRow';
import {
  useClosetRow,
  useMoveToCart,
  useRemove,
  useRemovePress,
} from '@/components/closet/ClosetRow/useClosetRow';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { closetWish } from '@/state/closet/closetWish';
import { PRODUCT_OUT_OF_STOCK_ERROR } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';
import { moveToCart, removeFromWish } from '@/state/closet/requests';
import { modal } from '@/state/shell/modal';
import type { ListEntry } from '@/ui/List/List';
import { EmptyBox } from './EmptyBox';

const sizes = productSize.selectors;

/** Says that a size has sold out since the list was loaded, and fetches its product again. */
const useOutOfStockAnswer = (productId: string) => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  const dispatch = useDispatch();
  const error = useSelectorFor(moveToCart.selectors.selectItemError, productId);
  const explain = useEvent(() => {
    // The error lives in the store, not in the row. Unless it is cleared on dismissal, a row that
    // mounts later for the same product would explain it again.
    const onDismiss = () =>
      dispatch(moveToCart.creators.setError({ groupKey: productId, data: null }));
    navigate('QuantityError', { onDismiss });
    const sizelessSku = sizes.selectSizelessSku(getState(), productId);
    // Without a sizeless SKU there is nothing to fetch by, so the message is shown alone.
    if (sizelessSku) {
      dispatch(productSizeless.creators.fetch({ data: sizelessSku }));
    }
  });
  // Runs on mount and whenever the stored error changes; errors with any other code are passed
  // over here.
  useEffect(() => {
    if (getApiErrorCode({ data: error }) === PRODUCT_OUT_OF_STOCK_ERROR) {
      explain();
    }
  }, [error]);
};

const WishRow = memo(function WishRow({ productId }: { productId: string }) {
  const { navigate } = useNavigation();
  const openOverlay = useAction(modal.creators.open);
  const row = useClosetRow();
  const move = useMoveToCart(productId);
  // The swipe hands the whole result to the row, while the card's button needs only its first
  // element.
  const removal = useRemove(removeFromWish, productId, row.interaction);
  const pressRemove = useRemovePress(row, removal[0]);
  // A stock of 0 and a stock that is not known both count as none, so such a row cannot be moved.
  const hasStock = !!useSelectorFor(sizes.selectStock, productId);
  const isOverLimit = useSelectorFor(sizes.selectIsOverLimit, productId);
  const size = useSelectorFor(sizes.selectSize, productId);
  const quantity = useSelectorFor(sizes.selectQuantity, productId);
  useOutOfStockAnswer(productId);

  // The ref is read when the dialog closes, and it is empty if the row has unmounted by then.
  const slideBack = () => row.swipeable.current?.close();
  // Stock is checked before the limit: with a stock of 0 and a quantity of 2, the customer gets
  // the sold-out message and is not asked to confirm a quantity. Only the last branch moves the
  // item at once.
  const tryToMove = () => {
    if (!hasStock) {
      navigate('QuantityError', { onDismiss: slideBack });
    } else if (isOverLimit) {
      // The row waits for an answer here: confirming sends it off with the move, cancelling slides
      // it back in place.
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

const wishes = closetWish.selectors;

/**
 * A guest never mounts the list, so none of its fetching hooks run without an account.
 */
export function ClosetWishPage() {
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return isSignedIn ? <ClosetWishList /> : <ClosetWishEmpty marginTop={12} />;
}

/**
 * The margin applies only on the guest's page; as the list's empty component it is rendered with
 * the default of 0.
 */
const ClosetWishEmpty = ({ marginTop = 0 }) => (
  <EmptyBox
    title={t('virtualCloset.wishlist.emptyTitle')}
    text={t('virtualCloset.wishlist.emptyText')}
    marginTop={marginTop}
  />
);

const renderRow = ({ item }: ListEntry<string>) => <WishRow productId={item} />;

/**
 * Focus effects are kept in their own hook, and each store value is selected separately for the
 * list.
 */
function ClosetWishList() {
  useFocusEffects();
  return (
    <SourcedClosetItemList
      data={useAppSelector(wishes.selectItems)}
      renderItem={renderRow}
      arePostsLoading={useAppSelector(wishes.selectIsUnfetched)}
      isMoreLoading={useAppSelector(wishes.selectIsMoreLoading)}
      onEndReached={useOnEndReached()}
      ListEmptyComponent={ClosetWishEmpty}
    />
  );
}

const useFocusEffects = () => {
  const fetchWishes = useAction(closetWish.creators.fetch);
  // Refetches each time the page gains focus, so changes made on other screens show up on return.
  useOnFocus(() => fetchWishes());
  useTryAgain(useAppSelector(wishes.selectHasFailedToLoad), () => fetchWishes());
  // A wish list that is on its way would still hold what is being moved to the cart.
  const isOutdated = useAppSelector(
    state => !!wishes.selectLoading(state) && moveToCart.selectors.selectAnyLoading(state),
  );
  // Fetches when load and move begin to overlap; the change back to false does nothing.
  useOnChange(isOutdated, () => isOutdated && fetchWishes());
};

const useOnEndReached = () => {
  const fetchMore = useAction(closetWish.creators.fetchMore);
  const nextPageParams = useAppSelector(wishes.selectNextPageParams);
  const isLoading = useAppSelector(wishes.selectLoading);
  // After the last page there are no next parameters, so reaching the end requests nothing. The
  // debounce merges repeated end events into one request.
  return useDebounceCallback(() => {
    if (nextPageParams && !isLoading) {
      fetchMore({ data: { nextPageParams } });
    }
  }, [nextPageParams]);
};
