import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedButton } from '@/components/closet/AnimatedButton/useAnimatedButton';
import { FeedTooltip } from '@/components/feed/FeedTooltip/FeedTooltip';
import { getHitSlop } from '@/config/constants';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Animated } from '@/platform/animated';
import { productSize } from '@/state/closet/productSize';
import { tooltips } from '@/state/onboarding/tooltips';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { Button } from '@/ui/Button/Button';
import { BoldText } from '@/ui/Text/Text';

const TOOLTIP_POSITION = { top: -30, left: -53 };
const TOOLTIP_WIDTH = 154;

const SIZE = 48;

type SoldOutProps = { postId: string; sizelessSku?: string; context: string };
type GetProps = { postId: string; productId: string; context: string };

type Options = {
  postId: string;
  productId: string;
  context?: string;
  /** The cart has changed, or is about to. */
  onAddToCart: () => void;
};

/** What the cart button of a post's page does. */
const useOnPress = ({ postId, productId, context, onAddToCart }: Options) => {
  const isOnWishList = useSelectorFor(productSize.selectors.selectIsOnWishList, productId);
  const source = useCartSource(postId, productId);
  const add = useAddToCart({ productId, postId, context, source, onSuccess: onAddToCart });
  const move = useMoveToCart(productId, onAddToCart);
  return isOnWishList ? move : add;
};

const useCartTooltip = (postId: string) => {
  const isShown = useSelectorFor(tooltips.selectors.selectShowCartTooltipOnFeed, postId);
  const dismiss = useAction(tooltips.creators.dismissTooltip);
  return {
    isShown,
    dismiss: () => {
      if (isShown) {
        dismiss();
      }
    },
  };
};

const CartTooltip = ({ onPress }: { onPress: () => void }) => (
  <FeedTooltip
    label={t('feed.checkAddToCart')}
    position={TOOLTIP_POSITION}
    width={TOOLTIP_WIDTH}
    onPress={onPress}
  />
);

const Label = ({ children }: { children: string }) => (
  <BoldText fontSize={8} color={COLORS.white} style={styles.label}>
    {children}
  </BoldText>
);

/** Screen readers read a label of two lines as one. */
const toName = (label: string) => label.replace('\n', ' ');

/** Puts the customer on the product's wait list. */
const SoldOutButton = ({ postId, sizelessSku = '', context }: SoldOutProps) => {
  const { navigate } = useNavigation();
  const tooltip = useCartTooltip(postId);
  const press = () => {
    navigate('WaitList', { sizelessSku, context });
    tooltip.dismiss();
  };
  const label = t('product.soldOut2');
  return (
    <View>
      <Button
        {...testProps(ACCESSIBILITY.RequestSimilar)}
        accessible
        accessibilityLabel={toName(label)}
        disableGradient
        hitSlop={getHitSlop(8)}
        onPress={press}
        style={[styles.round, styles.grey]}
        contentContainerStyle={styles.content}
      >
        <Label>{label}</Label>
      </Button>
      {tooltip.isShown && <CartTooltip onPress={press} />}
    </View>
  );
};

/** Puts the product into the cart, or moves it there from the wish list. */
const GetButton = ({ postId, productId, context }: GetProps) => {
  const [addCount, setAddCount] = useState(0);
  const { startAnimation, addStyle, addedStyle, backgroundStyle } = useAnimatedButton();
  const isOnWishList = useSelectorFor(productSize.selectors.selectIsOnWishList, productId);
  const tooltip = useCartTooltip(postId);
  const press = useOnPress({
    postId,
    productId,
    context,
    onAddToCart: () => {
      setAddCount(count => count + 1);
      tooltip.dismiss();
    },
  });
  useEffect(() => {
    if (addCount > 0) {
      startAnimation();
    }
  }, [addCount, startAnimation]);

  const label = t(isOnWishList ? 'product.moveGet' : 'product.get');
  return (
    <View>
      <Animated.View style={backgroundStyle}>
        <Button
          {...testProps(ACCESSIBILITY.RequestSimilar)}
          accessible
          accessibilityLabel={toName(label)}
          hitSlop={getHitSlop(8)}
          onPress={press}
          style={styles.round}
          contentContainerStyle={styles.content}
        >
          {addCount === 0 ? (
            <Label>{label}</Label>
          ) : (
            <>
              <Animated.View style={addStyle}>
                <Label>{label}</Label>
              </Animated.View>
              <Animated.View style={[styles.added, addedStyle]}>
                <BoldText fontSize={9} color={COLORS.white}>
                  {t('product.added')}
                </BoldText>
              </Animated.View>
            </>
          )}
        </Button>
      </Animated.View>
      {tooltip.isShown && <CartTooltip onPress={press} />}
    </View>
  );
};

type Props = SoldOutProps & GetProps;

export function ProductActionButton({ sizelessSku, productId, ...props }: Props) {
  return useSelectorFor(post.selectors.selectPostProductSoldOut, props.postId) ? (
    <SoldOutButton {...props} sizelessSku={sizelessSku} />
  ) : (
    <GetButton {...props} productId={productId} />
  );
}

const styles = StyleSheet.create({
  round: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  grey: { backgroundColor: COLORS.transparentGreyLight },
  content: { paddingLeft: 0, paddingRight: 0 },
  label: { lineHeight: 10, textAlign: 'center', textTransform: 'uppercase' },
  added: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
