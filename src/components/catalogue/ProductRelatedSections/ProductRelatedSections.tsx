import { View } from 'react-native';
import { PlaceholderItems } from '@/components/posts/PostsGrid/PlaceholderItems';
import { t } from '@/i18n/t';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import type { CartButtonProps } from './HowOthersWearItEmpty';
import { HowOthersWearItSection } from './HowOthersWearItSection';
import { ProductBrandSection } from './ProductBrandSection';
import { ProductsSliderSection } from './ProductsSliderSection';
import { SimilarBrandsSection } from './SimilarBrandsSection';
import { SimilarProductsSection } from './SimilarProductsSection';

/** What relates to the product that the route names. Each section loads its own list. */
export function ProductRelatedSections(cartButton: CartButtonProps) {
  return (
    <View>
      <SimilarProductsSection />
      <HowOthersWearItSection {...cartButton} />
      <ProductBrandSection />
      <SimilarBrandsSection />
    </View>
  );
}

export function ProductRelatedSectionsPlaceholder() {
  return (
    <View>
      <ProductsSliderSection isLoading title={t('discover.similarProducts')} />
      <SectionHeader title={t('discover.howOthersWearIt')} />
      <ShimmerLoader isLoading>
        <PlaceholderItems rows={2} />
      </ShimmerLoader>
    </View>
  );
}
