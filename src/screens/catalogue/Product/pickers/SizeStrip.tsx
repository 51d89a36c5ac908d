import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { useProductId, useShownFamily, useSizelessSku } from '../hooks/shown';
import { CHIP, CHIP_MARGIN, ITEM_WIDTH, SizeChip } from './SizeChip';
import { Strip } from './Strip';

const SizeStripPlaceholder = () => (
  <ShimmerLoader isLoading style={styles.placeholders}>
    {[1, 2, 3, 4].map(key => (
      <LoaderPlaceholder key={key} {...CHIP} marginTop={CHIP_MARGIN} marginBottom={CHIP_MARGIN} />
    ))}
  </ShimmerLoader>
);

/** The sizes of the shown family. Each family starts at its selected size. */
export function SizeStrip() {
  const sizelessSku = useSizelessSku();
  const shown = useProductId() ?? '';
  const sizes = useShownFamily(productSizeless.selectors.selectSizes);
  return (
    <View style={styles.section}>
      {sizes.length === 0 ? (
        <SizeStripPlaceholder />
      ) : (
        <Strip
          key={sizelessSku}
          label={t('product.sizes')}
          startOffset={sizes.indexOf(shown) * ITEM_WIDTH}
        >
          {sizes.map(id => (
            <SizeChip key={id} productId={id} />
          ))}
        </Strip>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 6 },
  placeholders: { flexDirection: 'row', gap: 2 * CHIP_MARGIN },
});
