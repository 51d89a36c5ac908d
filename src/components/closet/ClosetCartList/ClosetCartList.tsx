import { type ComponentProps, useMemo, useState } from 'react';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { closetCart, earlyCart } from '@/state/closet/closetCart';
import { cartPaymentMethods } from '@/state/payments/paymentMethods';
import type { ListEntry } from '@/ui/List/List';
import { CartTopSection } from '../CartTopSection/CartTopSection';
import { SourcedClosetItemList } from '../ClosetItemList/ClosetItemList';
import { ActiveOrdersLink } from './ActiveOrdersLink';
import { CartRow } from './CartRow';
import { CheckoutBlock } from './CheckoutBlock';
import { useFocusEffects } from './useFocusEffects';
import { useItemsAnimation } from './useItemsAnimation';

type Props = Omit<ComponentProps<typeof SourcedClosetItemList>, 'data' | 'renderItem'>;

const renderRow = ({ item, index }: ListEntry<string>) => (
  <CartRow productId={item} isFirst={index === 0} />
);

/** True until the cart has been answered once. Later requests leave the page as it is. */
const useIsFirstLoad = () => {
  const isLoading = useAppSelector(
    state =>
      closetCart.selectors.selectPositiveLoading(state) && !earlyCart.selectors.selectData(state),
  );
  const [isFirstLoad, setIsFirstLoad] = useState(isLoading);
  if (isFirstLoad && !isLoading) {
    setIsFirstLoad(false);
  }
  return isFirstLoad;
};

/** The customer's cart. The checkout's summary shows the same rows under a header of its own. */
export function ClosetCartList(props: Props) {
  const ids = useAppSelector(closetCart.selectors.selectItems);
  const isFirstLoad = useIsFirstLoad();
  const fetchPaymentMethods = useAction(cartPaymentMethods.creators.fetch);
  useFocusEffects();
  useMountEffect(() => fetchPaymentMethods());
  useItemsAnimation(ids.length);

  const header = useMemo(
    () => (
      <>
        <ActiveOrdersLink />
        {!isFirstLoad && <CartListHeaderBlock />}
      </>
    ),
    [isFirstLoad],
  );
  return (
    <SourcedClosetItemList
      arePostsLoading={isFirstLoad}
      ListHeaderComponent={header}
      {...props}
      data={ids}
      renderItem={renderRow}
    />
  );
}

function CartListHeaderBlock() {
  const count = useAppSelector(closetCart.selectors.selectItemsLength);
  return <CartTopSection count={count} ButtonContent={CheckoutBlock} />;
}
