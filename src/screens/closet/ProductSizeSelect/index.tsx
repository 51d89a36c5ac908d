import { StyleSheet, View } from 'react-native';
import { SizeChipsPlaceholder } from '@/components/closet/SizeChips/SizeChipsPlaceholder';
import { screenHeight } from '@/config/screen';
import { useMountEffect, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { _productId, _sizelessSku } from '@/state/closet/constants';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { Title } from '@/ui/Text/Text';
import { SizeChip } from './SizeChip';

/** The sizes of a product: one to add, one to give a cart line, or just one for the caller. */
export default function ProductSizeSelect() {
  const sizelessSku = useNavigationParam('ProductSizeSelect', _sizelessSku);
  const rootProductId = useNavigationParam('ProductSizeSelect', _productId);
  const onDismiss = useNavigationParam('ProductSizeSelect', 'onDismiss');
  const sizes = useSelectorFor(productSizeless.selectors.selectSizes, sizelessSku);
  const isLoading = useSelectorFor(
    productSizeless.selectors.selectPositiveItemLoading,
    sizelessSku,
  );
  const fetchProduct = useAction(productSizeless.creators.fetch);
  useMountEffect(() => {
    if (sizelessSku) {
      fetchProduct({ data: sizelessSku });
    }
  });
  useUnmountEffect(() => onDismiss?.());

  return (
    <BottomSheetModal style={styles.sheet}>
      <Title role="heading" style={styles.title}>
        {t('product.selectYourSize')}
      </Title>
      {sizes.length === 0 && sizelessSku && isLoading ? (
        <SizeChipsPlaceholder />
      ) : (
        <ScrollView bounces={false} style={styles.scroller}>
          <View style={styles.grid}>
            {sizes.map(id => (
              <SizeChip key={id} productId={id} rootProductId={rootProductId} />
            ))}
          </View>
        </ScrollView>
      )}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: 0.7 * screenHeight, paddingTop: 20, paddingHorizontal: 16 },
  title: { marginTop: 4, marginBottom: 16 },
  scroller: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap' },
});
