import { memo } from 'react';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { CARD_CONTEXT_MAPPING } from '@/hooks/catalogue/trackingContext';
import { useProductCard } from '@/hooks/catalogue/useProductCard';
import { useNavigation, useRouteName } from '@/hooks/core/navigation';
import { type CompactCardProps, CompactProductCardView } from './CompactProductCardView';
import { ITEM_SIZE } from './sizes';

/** The small card of a product. A tap opens its page. */
export const CompactProductCard = memo(function CompactProductCard(props: CompactCardProps) {
  const { productId } = props;
  const { navigate } = useNavigation();
  const card = useProductCard(productId);
  const context = CARD_CONTEXT_MAPPING[useRouteName()];
  const source = useCartSource();
  return (
    <CompactProductCardView
      {...props}
      card={card}
      onPress={() =>
        navigate('Product', { context, productId, sizelessSku: card.sizelessSku, source })
      }
    />
  );
});

const inSlider = { ...ITEM_SIZE, marginHorizontal: 2 };

export function SliderProductCard(props: CompactCardProps) {
  return <CompactProductCard style={inSlider} {...props} />;
}
