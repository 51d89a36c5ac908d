import { StyleSheet } from 'react-native';
import { useShareBrand } from '@/hooks/catalogue/useShareBrand';
import { useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { ACTION_CHOICES } from '@/platform/analytics/eventValues';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const ShareIcon = () => <Icon name="shareArrow" size={16} color={COLORS.light} />;

/** Shares the brand of the route. It stands on the brand's picture. */
export function BrandShareButton() {
  const brandId = useNavigationParam('Brand', 'brandId');
  const context = useNavigationParam('Brand', 'context');
  const share = useShareBrand(brandId, context, ACTION_CHOICES.INTERACTION.TAP);
  return (
    <IconButton
      Icon={ShareIcon}
      testID={ACCESSIBILITY.BrandShareButton}
      accessibilityLabel={t('brand.share')}
      disabled={!share}
      onPress={share}
      style={[styles.disc, !share && styles.disabled]}
    />
  );
}

const styles = StyleSheet.create({
  disc: { padding: 8, borderRadius: 16, backgroundColor: COLORS.grayTransparent },
  disabled: { opacity: 0.4 },
});
