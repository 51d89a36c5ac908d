import { type RefObject, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnimatedButton } from '@/components/closet/AnimatedButton/AnimatedButton';
import { useAnimatedButton } from '@/components/closet/AnimatedButton/useAnimatedButton';
import { TOTAL_IN_TIMEOUT } from '@/hooks/closet/constants';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { TEST_IDS } from '@/theme/ids';
import { useProductId, useShownSize } from '../hooks/shown';
import { SoldOutButton } from './SoldOutButton';

type Zoomed = { zoomCount: RefObject<number> };
type Size = { productId: string };

const ProductAddToCartButton = ({ productId, zoomCount }: Size & Zoomed) => {
  const { startAnimation, ...motion } = useAnimatedButton();
  const add = useAddToCart({
    productId,
    zoomCount,
    context: TRACKING_CONTEXT.ITEM_LOADED,
    postId: useNavigationParam('Product', 'postId'),
    liveId: useNavigationParam('Product', 'liveId'),
    searchInsights: useNavigationParam('Product', 'searchInsights'),
    source: useNavigationParam('Product', 'source'),
    onSuccess: () => startAnimation(),
  });
  return (
    <AnimatedButton
      {...motion}
      testID={TEST_IDS.productModalGetButton}
      style={styles.button}
      label={t('product.addToCart')}
      doneLabel={t('product.added')}
      onPress={() => add()}
    />
  );
};

const MoveToCartButton = ({ productId }: Size) => {
  const { startAnimation, ...motion } = useAnimatedButton();
  const [isMoved, setMoved] = useState(false);
  const move = useMoveToCart(productId, () => setMoved(true));
  const isWaiting = useRef(false);
  const start = () => {
    if (isWaiting.current) {
      return;
    }
    isWaiting.current = true;
    startAnimation();
    // Never cancelled: the size of the tap moves, even if the page has closed or shows another.
    setTimeout(() => {
      isWaiting.current = false;
      move();
    }, TOTAL_IN_TIMEOUT);
  };
  return (
    <AnimatedButton
      {...motion}
      testID={TEST_IDS.productModalGetButton}
      style={styles.button}
      isGreen
      label={t(isMoved ? 'product.moved' : 'product.moveToCart')}
      doneLabel={t('product.moved')}
      onPress={start}
    />
  );
};

/** The page's way into the cart: whichever the shown size allows. */
export function ProductActionButton({ zoomCount }: Zoomed) {
  const productId = useProductId();
  const isSoldOut = useShownSize(productSize.selectors.selectIsSoldOut);
  const isWished = useShownSize(productSize.selectors.selectIsOnWishList);
  if (!productId) {
    return null;
  }
  if (isSoldOut) {
    return <SoldOutButton />;
  }
  return isWished ? (
    <MoveToCartButton key={productId} productId={productId} />
  ) : (
    <ProductAddToCartButton productId={productId} zoomCount={zoomCount} />
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
