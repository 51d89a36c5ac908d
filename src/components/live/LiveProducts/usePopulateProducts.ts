import { useEffect } from 'react';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { productSize } from '@/state/closet/productSize';
import { live } from '@/state/live/live';
import { network } from '@/state/shell/network';

/** Loads a show's products while it is in front. True until all of them are there. */
export const usePopulateProducts = (liveId: string) => {
  const { isSelected } = useSwiperItem();
  // What a lost connection has failed is asked for again when it is back.
  const isOnline = useAppSelector(network.selectors.selectIsConnected);
  const fetch = useAction(populateProducts.creators.fetch);
  const ids = useSelectorFor(live.selectors.selectProductsIds, liveId);
  const isPopulated = useSelectorFor(live.selectors.selectAreProductsPopulated, liveId);
  // A size that is known only from an order has no price or stock yet.
  const hasPrices = useAppSelector(state =>
    ids.every(id => productSize.selectors.selectInitialPrice(state, id)),
  );
  const populate = useEvent(() => fetch({ data: ids }));
  // A new mark makes a new list of the same ids.
  const wanted = isSelected && isOnline && !hasPrices ? ids.join() : null;
  useEffect(() => {
    if (wanted) {
      populate();
    }
  }, [wanted]);
  return !isPopulated;
};
