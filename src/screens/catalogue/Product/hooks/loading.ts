import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { useShownFamily, useSizelessSku } from './shown';

/** Milliseconds. Whoever taps through the colours loads only the one at which they stop. */
const SWITCH_DELAY = 240;

/** Loads the shown family. Gives the reference for the page's scroll view, which a switch rewinds. */
export const useFetchData = () => {
  const scrollRef = useRef<ScrollViewInstance>(null);
  const sizelessSku = useSizelessSku();
  const fetchFamily = useAction(productSizeless.creators.fetch);
  const previous = useRef<string>(undefined);
  useEffect(() => {
    const isSwitch = previous.current !== undefined && previous.current !== sizelessSku;
    previous.current = sizelessSku;
    if (!sizelessSku) {
      return;
    }
    const load = () => fetchFamily({ data: sizelessSku });
    if (!isSwitch) {
      return load();
    }
    scrollRef.current?.scrollTo({ y: 0, animated: true });
    const timer = setTimeout(load, SWITCH_DELAY);
    return () => clearTimeout(timer);
  }, [sizelessSku]);
  return scrollRef;
};

/** Loads the other colours ahead, so that a tap on a swatch shows its product at once. */
export const useRelatedItemsPreload = () => {
  const ids = useShownFamily(productSizeless.selectors.selectRelatedProductsIdsToPrefetch);
  const isWanted = useShownFamily(productSizeless.selectors.selectShouldPrefetchRelatedProducts);
  const populate = useAction(populateProducts.creators.fetch);
  const preload = useEvent(() => populate({ data: ids }));
  useEffect(() => {
    if (isWanted) {
      preload();
    }
  }, [isWanted]);
};
