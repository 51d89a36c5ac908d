import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { FeedTooltip } from '@/components/feed/FeedTooltip/FeedTooltip';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useOnPressTrackingContext } from '@/hooks/catalogue/trackingContext';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import { tooltips } from '@/state/onboarding/tooltips';
import { post } from '@/state/posts/post';
import { referral } from '@/state/shell/referral';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { preload } from '@/ui/RemoteImage/prefetch';
import { getImage } from '@/utils/pictures';
import { ProductThumbnail } from './ProductThumbnail';

const PRODUCT_SIZE = 60;

type Props = { postId: string; productId: string; sizelessSku?: string; context: string };

const { selectors } = productSize;

/** Somebody who followed a link to an item sees its product page at once, over the post. */
const useProductLinkAutoOpen = (postId: string, open: () => void) => {
  const { setParams } = useNavigation();
  const hash = useRouteParams()?.hash;
  const isLinked = useAppSelector(
    state =>
      !!hash &&
      hash === referral.selectors.selectPostHash(state) &&
      hash === post.selectors.selectUniqueHash(state, postId) &&
      !referral.selectors.selectAuthHash(state),
  );
  const openLinked = useEvent(() => {
    open();
    setParams({ hash: null });
  });
  useEffect(() => {
    if (isLinked) {
      openLinked();
    }
  }, [isLinked]);
};

/** The product's picture. It opens the product's page. */
export function PostProductThumbnail({ postId, productId, sizelessSku, context }: Props) {
  const { navigate } = useNavigation();
  const url = useSelectorFor(selectors.selectImage, productId);
  const blurHash = useSelectorFor(selectors.selectBlurHash, productId);
  const description = useSelectorFor(selectors.selectDescription, productId);
  const source = useCartSource(postId, productId);
  const { origin } = useOnPressTrackingContext();
  const showTooltip = useSelectorFor(tooltips.selectors.selectShowProductTooltipOnFeed, postId);
  const dismiss = useAction(tooltips.creators.dismissTooltip);

  const open = useDebounceCallback(() => {
    navigate('Product', { postId, origin, context, productId, sizelessSku, source });
    if (showTooltip) {
      dismiss();
    }
  }, [productId]);
  useProductLinkAutoOpen(postId, open);
  const preloadPicture = useDebounceCallback(
    () => preload([{ uri: getImage(url), priority: 'high' }]),
    [url],
  );

  return url ? (
    <>
      <ProductThumbnail
        {...testProps(ACCESSIBILITY.ProductItemImage)}
        accessibilityLabel={description}
        url={url}
        blurHash={blurHash}
        size={PRODUCT_SIZE}
        progressKey={postId}
        onPressIn={preloadPicture}
        onPress={open}
        style={styles.thumbnail}
      />
      {showTooltip && (
        <FeedTooltip
          label={t('feed.checkProduct')}
          position={{ top: -32, left: 16 }}
          width={150}
          arrowLeft
          onPress={open}
        />
      )}
    </>
  ) : null;
}

const styles = StyleSheet.create({ thumbnail: { marginRight: 8 } });
