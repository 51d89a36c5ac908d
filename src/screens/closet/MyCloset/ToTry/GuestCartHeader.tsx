/*
 * Builds the top of the guest's cart: the item count, an estimated price summary and a button. The
 * count goes from the store to the shared top section, which renders the checkout block with it,
 * and the block adds the summary only if there are items. The estimate is worked out here from the
 * credits and the total in the store.
 */
import { CartButton, CartTopSection } from '@/components/closet/CartTopSection/CartTopSection';
import { PriceRows, SubtotalRow } from '@/components/closet/PriceSummary/rows';
import { SummaryRow } from '@/components/closet/PriceSummary/SummaryRow';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

/** The share of the items' value that credits can pay at most. */
const MAX_DISCOUNT = 0.3;

export function GuestCartHeader() {
  const count = useAppSelector(guestProducts.selectors.selectItemsLength);
  return <CartTopSection count={count} ButtonContent={GuestCheckoutBlock} />;
}

function GuestCheckoutBlock({ count }: { count: number }) {
  const { navigate } = useNavigation();
  // An empty cart leads to product discovery; one with items leads to sign-in, as a guest has no
  // account to order with.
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
  const areLoaded = useAppSelector(guestProducts.selectors.selectAreProductsPopulated);
  // Credits of 20 on a total of 100 give 0.2, while 50 would give 0.5 and are capped at 0.3. A
  // total of 0 skips the division and takes the cap.
  const rate = total > 0 ? Math.min(credits / total, MAX_DISCOUNT) : MAX_DISCOUNT;
  // For a total of 100 at rate 0.3 the rows get "30.00" and -30, and the subtotal is 70.
  return (
    <>
      <ShimmerLoader isLoading={!areLoaded}>
        <PriceRows
          total={total}
          grandTotal={total}
          discountPercent={(rate * 100).toFixed(2)}
          discountAmount={-rate * total}
        />
      </ShimmerLoader>
      <SubtotalRow amount={total - rate * total} />
      <SummaryRow label={t('orders.shipsTomorrow')} highlighted />
    </>
  );
}
