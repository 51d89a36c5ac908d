import { useEffect, useMemo, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { ITEM_SOURCE } from '@/hooks/catalogue/cartSource';
import { useIsFamilyAwaited } from '@/hooks/catalogue/useIsFamilyAwaited';
import { usePreload } from '@/hooks/core/preload';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { useDownArrowAnimation, useLazyContent } from './hooks/scrolling';
import { useProductId, useShownFamily, useSizelessSku } from './hooks/shown';
import { useTrackItemImageZoomed, useTrackItemLoaded } from './hooks/tracking';
import { ProductContent } from './ProductContent';

/** Milliseconds before another colour is loaded. Taps through the colours load only the last. */
const SWITCH_DELAY = 240;

/** Loads the shown family. Gives the reference for the page's scroll view, which a switch rewinds. */
const useFetchData = () => {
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
  useIsFamilyAwaited(sizelessSku);
  return scrollRef;
};

/** Loads the other colours ahead, so that a tap on a swatch shows its product at once. */
const useRelatedItemsPreload = () => {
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

const BASE_BOTTOM_CONTENT_HEIGHT = 284;
const INFO_BOTTOM_CONTENT_HEIGHT = 50;
const COLORS_BOTTOM_CONTENT_HEIGHT = 32;

/** The room for the details below the gallery. The two together fill the sheet. */
const useBottomHeight = ({ hasInfo, hasColors }: { hasInfo: boolean; hasColors: boolean }) =>
  BASE_BOTTOM_CONTENT_HEIGHT +
  (hasInfo ? INFO_BOTTOM_CONTENT_HEIGHT : 0) +
  (hasColors ? COLORS_BOTTOM_CONTENT_HEIGHT : 0);

const { selectHasColors, selectHasRelatedItems, selectHasInfo } = productSizeless.selectors;

/** One size of a product. It shows what the store holds at once, and loads the rest. */
export default function Product() {
  usePreload(['RelatedPostPreview']);
  useTrackItemLoaded();
  useRelatedItemsPreload();
  const scrollRef = useFetchData();
  const { zoomCount, trackZoomed } = useTrackItemImageZoomed();
  const { scrollHandler, scrollOffset, downArrowStyle } = useDownArrowAnimation();
  const { contentEnabled, onScrollEndDrag } = useLazyContent(scrollOffset);

  const hasInfo = !!useShownFamily(selectHasInfo);
  const hasSiblings = useShownFamily(selectHasColors);
  const expectsSiblings = !!useShownFamily(selectHasRelatedItems);
  const bottomContentHeight = useBottomHeight({
    hasInfo,
    hasColors: hasSiblings || expectsSiblings,
  });

  const sourceId = useProductId();
  const source = useMemo(() => [{ sourceType: ITEM_SOURCE.PRODUCT, sourceId }], [sourceId]);
  return (
    <ProductContent
      hasInfo={hasInfo}
      bottomContentHeight={bottomContentHeight}
      scrollRef={scrollRef}
      contentEnabled={contentEnabled}
      onScrollEndDrag={onScrollEndDrag}
      onScroll={scrollHandler}
      downArrowStyle={downArrowStyle}
      zoomCount={zoomCount}
      trackZoomed={trackZoomed}
      source={source}
    />
  );
}
