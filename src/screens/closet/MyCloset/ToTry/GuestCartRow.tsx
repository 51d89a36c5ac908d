/*
 * Draws one line of the guest's cart as a card with size and quantity dropdowns, wrapped in a row
 * that can be swiped to remove it. The remove button and the swipe share the same removal callback
 * and the same row state.
 */
import { memo } from 'react';
import { ClosetItemCard } from '@/components/closet/ClosetRow/ClosetItemCard';
import { ClosetItemInfo } from '@/components/closet/ClosetRow/ClosetItemInfo';
import { Chip, SizeDropdown } from '@/components/closet/ClosetRow/chips';
import { SwipeableClosetRow } from '@/components/closet/ClosetRow/SwipeableClosetRow';
import { useCartSwiperDemo } from '@/components/closet/ClosetRow/useCartSwiperDemo';
import { useClosetRow, useRemovePress } from '@/components/closet/ClosetRow/useClosetRow';
import { IS_TESTING } from '@/config/build';
import { useRemoveGuestItem } from '@/hooks/closet/guestLine';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { guestProducts } from '@/state/closet/guestProducts';

/**
 * Both props are primitives, so memo skips a row whose id and index are unchanged. Removing the
 * first row shifts the others, and they render again with their new index.
 */
type Props = { productId: string; index: number };

/** With no server to ask, a guest's line goes only once its row has slid aside and faded. */
export const GuestCartRow = memo(function GuestCartRow({ productId, index }: Props) {
  const row = useClosetRow();
  // Only the row at index 0 is a candidate for the swipe demonstration.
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
  // Test builds get the bare card, where the card's own button is the way to remove a line.
  return IS_TESTING ? (
    card
  ) : (
    <SwipeableClosetRow
      {...row}
      productId={productId}
      isDemoMode={isDemoMode}
      right={{
        label: t('confirmOrderSummary.remove'),
        // The row takes a pair of steps. The first is empty because there is no request to send,
        // and the second deletes the local line.
        onOpen: () => row.leave([() => {}, remove]),
      }}
    >
      {card}
    </SwipeableClosetRow>
  );
});

/**
 * The chip only displays the quantity; pressing it opens a separate screen that receives the
 * product id.
 */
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
