import { memo, type RefObject } from 'react';
import { type ScrollViewInstance, type ScrollViewProps, StyleSheet, View } from 'react-native';
import type { ScrollHandlerProcessed } from 'react-native-reanimated';
import {
  ProductRelatedSections,
  ProductRelatedSectionsPlaceholder,
} from '@/components/catalogue/ProductRelatedSections/ProductRelatedSections';
import { type CartSource, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useLayout } from '@/hooks/core/layout';
import { ACCESSIBILITY } from '@/theme/ids';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Deferred } from '@/ui/Deferred/Deferred';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { ProductActionButton } from './buttons/ProductActionButton';
import { ProductDiscoverButton } from './buttons/ProductDiscoverButton';
import { ProductHeadline } from './details/ProductHeadline';
import { ProductSocialProof } from './details/ProductSocialProof';
import { ProductCloseButton, ProductShareButton } from './gallery/cornerButtons';
import { ProductGallery } from './gallery/ProductGallery';
import { ProductInfo } from './info/ProductInfo';
import { type ArrowStyle, ProductDownArrow } from './ProductDownArrow';
import { ColorStrip } from './pickers/ColorStrip';
import { SizeStrip } from './pickers/SizeStrip';
import { PAGE_MARGIN } from './pickers/Strip';

type Props = {
  hasInfo: boolean;
  bottomContentHeight: number;
  scrollRef: RefObject<ScrollViewInstance | null>;
  /** The related sections are drawn, instead of their placeholder. */
  contentEnabled: boolean;
  onScrollEndDrag: ScrollViewProps['onScrollEndDrag'];
  onScroll: ScrollHandlerProcessed;
  downArrowStyle: ArrowStyle;
  zoomCount: RefObject<number>;
  trackZoomed: () => void;
  source: CartSource;
};

/** The page's layout. Each section reads its own data. */
export const ProductContent = memo(function ProductContent(props: Props) {
  const { bottomContentHeight, scrollRef, zoomCount } = props;
  const { bottomInset } = useLayout();
  return (
    <SourceContextProvider value={props.source}>
      <BottomSheetModal style={styles.sheet}>
        <ScrollView
          testID={ACCESSIBILITY.Product}
          scrollRef={scrollRef}
          scrollEventThrottle={64}
          showsVerticalScrollIndicator={false}
          onScroll={props.onScroll}
          onScrollEndDrag={props.onScrollEndDrag}
          contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
        >
          <ProductGallery
            trackZoomed={props.trackZoomed}
            bottomContentHeight={bottomContentHeight}
          />
          <ProductCloseButton />
          <ProductShareButton />
          <View style={[styles.details, { minHeight: bottomContentHeight }]}>
            <ProductHeadline />
            <ProductSocialProof />
            <ColorStrip />
            <SizeStrip />
            <View style={styles.buttons}>
              <ProductActionButton zoomCount={zoomCount} />
              <ProductDiscoverButton forceTracking zoomCount={zoomCount} />
            </View>
            {props.hasInfo && <ProductInfo scrollRef={scrollRef} />}
          </View>
          <Deferred>
            {props.contentEnabled ? (
              <ProductRelatedSections
                showCartButton={() => scrollRef.current?.scrollTo({ y: 0, animated: true })}
              />
            ) : (
              <ProductRelatedSectionsPlaceholder />
            )}
          </Deferred>
        </ScrollView>
        <Deferred>
          <ProductDownArrow scrollRef={scrollRef} style={props.downArrowStyle} />
        </Deferred>
      </BottomSheetModal>
    </SourceContextProvider>
  );
});

const styles = StyleSheet.create({
  sheet: {
    height: '100%',
    alignItems: 'stretch',
    paddingTop: 0,
    paddingBottom: 0,
    paddingHorizontal: 0,
    overflow: 'hidden',
  },
  details: { paddingHorizontal: PAGE_MARGIN, paddingTop: 18 },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 18, marginBottom: 8 },
});
