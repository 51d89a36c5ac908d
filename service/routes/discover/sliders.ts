import type { BrandSlider, ShopSlider } from '@/api/records/discover';
import { type Call, type Route, route } from '../../http/route';
import { numberedPage } from '../paging';
import { findBrands, findPosts, findProducts } from '../search/find';

export const listSliders = (call: Call): { data: ShopSlider[] } => ({
  data: [
    { type: 'product', label: 'New in', name: 'newIn', ...numberedPage(call, findProducts(call)) },
    { type: 'post', label: 'Latest looks', name: 'looks', ...numberedPage(call, findPosts(call)) },
  ],
});

const listBrandSliders = (call: Call): { data: BrandSlider[] } => ({
  data: [
    { type: 'brand', label: 'Brands', name: 'brands', ...numberedPage(call, findBrands(call)) },
  ],
});

export const sliderRoutes: readonly Route[] = [
  route('POST /api/discover/departments/:id/sliders/v1', listSliders),
  route('POST /api/discover/brands/trends/v2', listSliders),
  route('POST /api/discover/brand-catalog-sliders/search/v1', listBrandSliders),
  route('POST /api/discover/brand-trending-sliders/search/v1', listBrandSliders),
];
