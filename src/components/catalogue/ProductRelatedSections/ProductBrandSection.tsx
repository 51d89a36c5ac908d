import { useEffect } from 'react';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { categoryPosts } from '@/state/catalogue/categoryPosts';
import { FETCH_ITEMS_LIMIT } from '@/state/catalogue/constants';
import { BrandSectionCard } from '../BrandSectionCard/BrandSectionCard';

export function ProductBrandSection() {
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
