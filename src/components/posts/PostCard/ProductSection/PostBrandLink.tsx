import { Pressable, StyleSheet, View } from 'react-native';
import { BrandHighlight, FeedTooltip } from '@/components/feed/FeedTooltip/FeedTooltip';
import { getHitSlop } from '@/config/constants';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { tooltips } from '@/state/onboarding/tooltips';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = { postId: string; productId: string; context: string };

/** The name of the product's brand. It opens the brand's page. */
export function PostBrandLink({ postId, productId, context }: Props) {
  const { navigate } = useNavigation();
  const sku = useSelectorFor(productSize.selectors.selectSizelessSku, productId);
  const brandId = useSelectorFor(productSizeless.selectors.selectBrandId, sku);
  const name = useSelectorFor(productSizeless.selectors.selectBrandName, sku);
  const showTooltip = useSelectorFor(tooltips.selectors.selectShowBrandTooltipOnFeed, postId);
  const fetchBrand = useAction(brand.creators.fetch);
  const dismiss = useAction(tooltips.creators.dismissTooltip);
  if (!name) {
    return null;
  }
  const open = () => {
    navigate('Brand', { brandId, productId, context });
    if (showTooltip) {
      dismiss();
    }
  };
  return (
    <Pressable
      {...testProps(ACCESSIBILITY.ProductTagBrandName)}
      role="link"
      accessibilityLabel={name}
      hitSlop={getHitSlop(8)}
      onPressIn={() => brandId && fetchBrand({ data: brandId })}
      onPress={open}
    >
      <View style={styles.box}>
        {showTooltip && <BrandHighlight />}
        <SemiBoldText fontSize={12} color={COLORS.white} numberOfLines={1} style={styles.name}>
          {`#${name}`}
        </SemiBoldText>
        {showTooltip && (
          <FeedTooltip
            label={t('feed.checkBrand')}
            position={{ top: -45, left: -64 }}
            width={214}
            onPress={open}
          />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { lineHeight: 18 },
});
