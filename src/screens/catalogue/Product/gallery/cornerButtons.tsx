import { StyleSheet } from 'react-native';
import { useRouteProduct } from '@/hooks/catalogue/useRouteProduct';
import { useNavigation } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { trackShared } from '@/hooks/posts/trackShared';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { brand } from '@/state/catalogue/brand';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { CloseIcon, Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { useProductId, useShownFamily, useShownPrice } from '../hooks/shown';

const useTrackProductShared = () => {
  const { productId, brandName } = useRouteProduct();
  const { price } = useShownPrice();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return (channel?: string) =>
    trackShared([ACTION_NAMES.PRODUCT_SHARED, ACTION_NAMES.PRODUCT_SHARED_TAPPED], channel, {
      price,
      productId,
      brandName,
      interaction: 'tap',
      authenticated: BOOL_MAPPING[`${isSignedIn}`],
    });
};

const ShareIcon = () => <Icon name="shareShare" size={16} color={COLORS.black} />;

/** A product's link begins with its brand's, so the button waits for the brand. */
export function ProductShareButton() {
  const productId = useProductId();
  const brandId = useShownFamily(productSizeless.selectors.selectBrandId);
  const shareLink = useSelectorFor(brand.selectors.selectShareLink, brandId);
  const trackShare = useTrackProductShared();
  const shareWithDialog = useShareWithDialog();
  const share = useDebounceCallback(() => {
    trackShare();
    void shareWithDialog({ message: `${shareLink}/${productId}`, onSuccess: trackShare });
  });
  return (
    !!shareLink &&
    !!productId && (
      <IconButton
        Icon={ShareIcon}
        accessibilityLabel={t('product.share')}
        testID={ACCESSIBILITY.ShareButton}
        onPress={share}
        style={[styles.disc, styles.right]}
      />
    )
  );
}

/** The way out for those who don't pull the sheet down. */
export function ProductCloseButton() {
  // The sheet can still be pressed on its way out.
  const close = useCallbackOnce(useNavigation().goBack);
  return (
    <IconButton
      Icon={CloseIcon}
      iconSize={12}
      accessibilityLabel={t('product.close')}
      testID={ACCESSIBILITY.PromptCloseButton}
      onPress={close}
      style={[styles.disc, styles.left]}
    />
  );
}

const styles = StyleSheet.create({
  // The disc keeps a black glyph visible over a dark post.
  disc: {
    position: 'absolute',
    top: 16,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.white05,
  },
  left: { left: 16 },
  right: { right: 16 },
});
