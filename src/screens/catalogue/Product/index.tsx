import { useMemo } from 'react';
import { ITEM_SOURCE } from '@/hooks/catalogue/cartSource';
import { usePreload } from '@/hooks/core/preload';
import { SCREEN_NAMES } from '@/routes/names';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { useFetchData, useRelatedItemsPreload } from './hooks/loading';
import { useDownArrowAnimation, useLazyContent } from './hooks/scrolling';
import { useProductId, useShownFamily } from './hooks/shown';
import { useTrackItemImageZoomed, useTrackItemLoaded } from './hooks/tracking';
import { useBottomHeight } from './hooks/useBottomHeight';
import { ProductContent } from './ProductContent';

const { selectHasColors, selectHasRelatedItems, selectHasInfo } = productSizeless.selectors;

/** One size of a product. It shows what the store holds at once, and loads the rest. */
export default function Product() {
  usePreload([SCREEN_NAMES.RELATED_POST_PREVIEW]);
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
