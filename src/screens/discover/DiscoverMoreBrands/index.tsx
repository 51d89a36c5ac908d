import { BrandBannerTile } from '@/components/catalogue/BrandBannerTile/BrandBannerTile';
import { BRAND_SIZE } from '@/components/catalogue/BrandBannerTile/sizes';
import { SeeAllScreen } from '@/components/discover/SeeAll/SeeAllScreen';
import { TileGrid } from '@/components/discover/SeeAll/TileGrid';
import { useNewDiscoverMoreScreen } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { _brandsType } from '@/state/discover/constants';

const renderBrand = ({ item }: { item: string }) => <BrandBannerTile brandId={item} inGrid />;

export default function NewDiscoverMoreBrands() {
  const list = useNewDiscoverMoreScreen(_brandsType, true);
  return (
    <SeeAllScreen title={list.title}>
      <TileGrid
        data={list.data}
        renderItem={renderBrand}
        tileHeight={BRAND_SIZE.height}
        sideInset={12}
        isLoading={list.isAwaited}
        isLoadingMore={list.isMoreLoading}
        onEndReached={list.onEndReached}
      />
    </SeeAllScreen>
  );
}
