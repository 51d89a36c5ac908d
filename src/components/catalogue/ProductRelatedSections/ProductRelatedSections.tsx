import { useEffect } from 'react';
import { View } from 'react-native';
import { PlaceholderItems } from '@/components/posts/PostsGrid/PlaceholderItems';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { categoryPosts } from '@/state/catalogue/categoryPosts';
import { FETCH_ITEMS_LIMIT } from '@/state/catalogue/constants';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BrandSectionCard } from '../BrandSectionCard/BrandSectionCard';

import { type CartButtonProps, HowOthersWearItSection } from './HowOthersWearItSection';
import { ProductsSliderSection } from './ProductsSliderSection';
import { SimilarBrandsSection } from './SimilarBrandsSection';
import { SimilarProductsSection } from './SimilarProductsSection';

function ProductBrandSection() {
  const { brandId } = useRouteProduct();
  const posts = useSelectorFor(categoryPosts.selectors.selectItems, brandId);
  const hasPosts = posts.length > 0;
  const fetchPosts = useAction(categoryPosts.creators.fetch);
  useEffect(() => {
    if (brandId && !hasPosts) {
      fetchPosts({ data: { brandId, limit: FETCH_ITEMS_LIMIT } });
    }
  }, [brandId, hasPosts]);
  return <BrandSectionCard brandId={brandId} posts={posts} />;
}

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
