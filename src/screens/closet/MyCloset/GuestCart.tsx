import { memo } from 'react';
import { useDispatch } from 'react-redux';
import { CartButton, CartTopSection } from '@/components/closet/CartTopSection/CartTopSection';
import { ClosetItemList } from '@/components/closet/ClosetItemList/ClosetItemList';
import { ClosetItemCard } from '@/components/closet/ClosetRow/ClosetItemCard';
import { ClosetItemInfo } from '@/components/closet/ClosetRow/ClosetItemInfo';
import { Chip, SizeDropdown } from '@/components/closet/ClosetRow/chips';
import {
  SwipeableClosetRow,
  useCartSwiperDemo,
} from '@/components/closet/ClosetRow/SwipeableClosetRow';
import { useClosetRow, useRemovePress } from '@/components/closet/ClosetRow/useClosetRow';
import { PriceRows, SubtotalRow, SummaryRow } from '@/components/closet/PriceSummary/rows';
import { IS_TESTING } from '@/config/build';
import { useRemoveGuestItem } from '@/hooks/closet/guestLine';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { guestProducts } from '@/state/closet/guestProducts';
import { guestVirtualCloset } from '@/state/closet/guestVirtualCloset';
import type { AppState } from '@/state/kit';
import { app } from '@/state/shell/app';
import { modal } from '@/state/shell/modal';
import type { ListEntry } from '@/ui/List/List';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

const { selectListItems, selectLocalData, selectAreProductsPopulated } = guestProducts.selectors;

/**
 * The answer about the guest's lines brings all their products. One that comes without a stock must
 * not keep the others from being shown.
 */
const selectAreProductsLoaded = (state: AppState) =>
  selectAreProductsPopulated(state) || guestVirtualCloset.selectors.selectIsFetched(state);

/** What the shop has no product for stays in the cart, out of sight: it may have one again. */
const selectShownItems = (state: AppState) =>
  selectAreProductsLoaded(state)
    ? guestProducts.selectors.selectKnownItems(state)
    : selectListItems(state);

/** The share of the items' value that credits can pay at most. */
const MAX_DISCOUNT = 0.3;

function GuestCartHeader() {
  const count = useAppSelector(selectShownItems).length;
  return <CartTopSection count={count} ButtonContent={GuestCheckoutBlock} />;
}

function GuestCheckoutBlock({ count }: { count: number }) {
  const { navigate } = useNavigation();
  const press = () =>
    count === 0
      ? navigate('NewDiscover')
      : navigate('SignIn', { context: TRACKING_CONTEXT.MY_CLOSET_TOP_SECTION });
  return (
    <>
      {count > 0 && <GuestPriceSummary />}
      <CartButton count={count} onPress={press} />
    </>
  );
}

/** The server prices no guest's cart: this is an estimate from the credits that votes have earned. */
function GuestPriceSummary() {
  const credits = Number(useAppSelector(auth.selectors.selectTotalCredits));
  const total = useAppSelector(guestProducts.selectors.selectTotalAmount);
  const areLoaded = useAppSelector(selectAreProductsLoaded);
  const rate = total > 0 ? Math.min(credits / total, MAX_DISCOUNT) : MAX_DISCOUNT;
  return (
    <>
      <ShimmerLoader isLoading={!areLoaded}>
        <PriceRows
          total={total}
          grandTotal={total}
          discountPercent={(rate * 100).toFixed(2)}
          discountAmount={-rate * total}
        />
        <SubtotalRow amount={total - rate * total} />
      </ShimmerLoader>
      <SummaryRow label={t('orders.shipsTomorrow')} highlighted />
    </>
  );
}

type Props = { productId: string; index: number };

/** With no server to ask, a guest's line goes only once its row has slid aside and faded. */
const GuestCartRow = memo(function GuestCartRow({ productId, index }: Props) {
  const row = useClosetRow();
  const isDemoMode = useCartSwiperDemo(row.swipeable, index === 0);
  const remove = useRemoveGuestItem({ productId, interaction: row.interaction });
  const pressRemove = useRemovePress(row, remove);

  const card = (
    <ClosetItemCard
      productId={productId}
      info={<ClosetItemInfo productId={productId} />}
      onRemovePress={pressRemove}
    >
      <SizeDropdown productId={productId} />
      <GuestQuantityDropdown productId={productId} />
    </ClosetItemCard>
  );
  return IS_TESTING ? (
    card
  ) : (
    <SwipeableClosetRow
      {...row}
      productId={productId}
      isDemoMode={isDemoMode}
      right={{
        label: t('confirmOrderSummary.remove'),
        onOpen: () => row.leave([() => {}, remove]),
      }}
    >
      {card}
    </SwipeableClosetRow>
  );
});

function GuestQuantityDropdown({ productId }: { productId: string }) {
  const { navigate } = useNavigation();
  return (
    <Chip
      of="quantity"
      value={useSelectorFor(guestProducts.selectors.selectQuantity, productId)}
      onPress={() =>
        navigate('GuestQuantitySelect', { productId, context: TRACKING_CONTEXT.MY_CLOSET })
      }
    />
  );
}

const renderRow = ({ item, index }: ListEntry<string>) => (
  <GuestCartRow productId={item} index={index} />
);

/** A product that was shown as a card over the app gives no focus back when it closes. */
const useOnFocusAndroid = (run: () => void) => {
  const name = useAppSelector(modal.selectors.selectModalName);
  useOnChange(name, previous => !name && previous === 'Product' && run());
};

/** The cart that a guest keeps on the phone. */
export function GuestCart() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const ids = useAppSelector(selectListItems);
  const shownIds = useAppSelector(selectShownItems);
  const areLoaded = useAppSelector(selectAreProductsLoaded);
  const isUnfetched = useAppSelector(guestVirtualCloset.selectors.selectIsUnfetched);

  const refresh = useDebounceCallback(() => {
    if (ids.length === 0) {
      return;
    }
    if (!areLoaded) {
      dispatch(populateProducts.creators.fetch({ data: ids }));
    }
    const feedPreference = app.selectors.selectAnonymousUserFeedPreference(getState());
    const data = { feedPreference, data: selectLocalData(getState()) };
    dispatch(guestVirtualCloset.creators.fetch({ data }));
  }, [ids, areLoaded]);
  // The first line can come while the page has the focus, from a sheet that is still closing.
  useOnFocus(refresh, [ids.length > 0]);
  useOnFocusAndroid(refresh);
  const hasFailed = useAppSelector(
    state =>
      !!guestVirtualCloset.selectors.selectError(state) &&
      !guestVirtualCloset.selectors.selectLoading(state),
  );
  useTryAgain(hasFailed && !areLoaded, refresh);

  const isReady = areLoaded && !isUnfetched;
  return (
    <ClosetItemList
      data={isReady ? shownIds : undefined}
      renderItem={renderRow}
      arePostsLoading={!isReady && ids.length > 0}
      ListHeaderComponent={GuestCartHeader}
    />
  );
}
