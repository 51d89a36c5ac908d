import { useAmbassadorCheckPress } from '@/hooks/closet/ambassador';
import { useOnCheckout } from '@/hooks/closet/useOnCheckout';
import { CartButton } from '../CartTopSection/CartTopSection';
import { CartPriceSummary } from '../PriceSummary/CartPriceSummary';

/** What the cart costs, and the way to its checkout. */
export function CheckoutBlock({ count }: { count: number }) {
  const [press, isBusy] = useAmbassadorCheckPress(useOnCheckout());
  return (
    <>
      {count > 0 && <CartPriceSummary />}
      <CartButton count={count} isLoading={isBusy} onPress={press} />
    </>
  );
}
