import { memo } from 'react';
import { LazyHorizontalList } from '@/ui/LazyHorizontalList/LazyHorizontalList';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import type { TextProps } from '@/ui/Text/Text';
import { ITEM_SIZE, SliderProductCard } from '../CompactProductCard/CompactProductCard';

type Props = {
  /** The ids of sizes. */
  data?: readonly string[];
  title: string;
  isLoading: boolean;
  titleProps?: TextProps;
  showMorePress?: () => void;
  onScrollBeginDrag?: () => void;
};

const renderCard = ({ item }: { item: string }) => (
  <SliderProductCard productId={item} hideDiscover />
);

/** A titled row of product cards. */
export const ProductsSliderSection = memo(function ProductsSliderSection(props: Props) {
  return (
    <ShimmerLoader isLoading={props.isLoading}>
      <SectionHeader
        title={props.title}
        titleProps={props.titleProps}
        isLoading={props.isLoading}
        onPress={props.showMorePress}
      />
      <LazyHorizontalList
        data={props.data}
        itemSize={ITEM_SIZE}
        renderItem={renderCard}
        onScrollBeginDrag={props.onScrollBeginDrag}
      />
    </ShimmerLoader>
  );
});
