import { useEffect } from 'react';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useShow } from '@/hooks/live/useShow';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { live } from '@/state/live/live';

/** Loads a show's products while it is in front. True until all of them are there. */
export const usePopulateProducts = (liveId: string) => {
  const { isSelected } = useSwiperItem();
  const fetch = useAction(populateProducts.creators.fetch);
  const ids = useShow(live.selectors.selectProductsIds, liveId);
  const isPopulated = useShow(live.selectors.selectAreProductsPopulated, liveId);
  const populate = useEvent(() => fetch({ data: ids }));
  // A new mark makes a new list of the same ids.
  const wanted = isSelected && !isPopulated ? ids.join() : null;
  useEffect(() => {
    if (wanted) {
      populate();
    }
  }, [wanted]);
  return !isPopulated;
};
