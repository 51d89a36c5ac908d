import { memo, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { useScrollPhases } from '@/ui/List/useScrollPhases';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { BrandBannerTile } from '../BrandBannerTile/BrandBannerTile';
import { ITEM_HEIGHT } from '../BrandBannerTile/sizes';
import { useSlideSimilarBrandTracking } from './tracking';

const MARGIN_TOP = 4;

const { selectPreviewSimilarBrands, selectSimilarBrandsLength, selectItemLoading } =
  brand.selectors;

type Props = { data: readonly string[]; onScrollBeginDrag: () => void };

const BrandTilesList = ({ data, onScrollBeginDrag }: Props) => (
  <ScrollView
    {...useScrollPhases({ onScrollBeginDrag })}
    horizontal
    scrollEventThrottle={64}
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.content}
  >
    {data.map(id => (
      <BrandBannerTile key={id} brandId={id} />
    ))}
  </ScrollView>
);

const SimilarBrandsSectionView = memo(function SimilarBrandsSectionView(props: Props) {
  return (
    <>
      <SectionHeader title={t('discover.similarBrands')} marginTop={MARGIN_TOP} />
      <BrandTilesList {...props} />
    </>
  );
});

export function SimilarBrandsSection() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { brandId } = useRouteProduct();
  useEffect(() => {
    const state = getState();
    if (
      brandId &&
      !selectSimilarBrandsLength(state, brandId) &&
      !selectItemLoading(state, brandId)
    ) {
      dispatch(brand.creators.fetch({ data: brandId }));
    }
  }, [brandId]);

  const brands = useSelectorFor(selectPreviewSimilarBrands, brandId);
  const trackSlide = useDebounceCallback(useSlideSimilarBrandTracking());
  return (
    brands.length > 0 && <SimilarBrandsSectionView data={brands} onScrollBeginDrag={trackSlide} />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  content: { height: ITEM_HEIGHT, paddingHorizontal: 2 },
});
