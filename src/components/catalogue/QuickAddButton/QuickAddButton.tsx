import { memo, useCallback, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { QuickAddCheck } from './QuickAddCheck';

const SIZE = 16;
const LARGE_SIZE = 24;

type ViewProps = {
  onPress: () => void;
  /** Counts the adds. Each new count plays the check mark. */
  animationKey: number;
  large: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Takes no product, so that a card that a list reuses for another one doesn't draw it again. */
const QuickAddButtonView = memo(({ onPress, animationKey, large, style }: ViewProps) => {
  const size = large ? LARGE_SIZE : SIZE;
  const hitSlop = getHitSlop(large ? 4 : 12);
  return (
    <Pressable
      role="button"
      accessibilityLabel={t('product.addToCart')}
      testID={ACCESSIBILITY.PostTagRequestSimilar}
      hitSlop={hitSlop}
      onPress={onPress}
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      <Icon name="plus" size={large ? 14 : 10} color={COLORS.white} />
      {animationKey > 0 && <QuickAddCheck animationKey={animationKey} size={size} />}
      <TouchArea slop={hitSlop} />
    </Pressable>
  );
});

type Props = {
  productId?: string;
  /** The post whose product is meant when no `productId` is given. */
  postId?: string;
  context?: string;
  style?: StyleProp<ViewStyle>;
};

/** Offers the sizes of a product, to put one into the cart without opening the product's page. */
export function QuickAddButton({
  productId: given,
  postId,
  context = TRACKING_CONTEXT.ITEM_TAG,
  style,
}: Props) {
  const { navigate } = useNavigation();
  const tagged = useSelectorFor(post.selectors.selectProduct, postId);
  const productId = given ?? tagged;
  const sizelessSku = useSelectorFor(productSize.selectors.selectSizelessSku, productId);
  const source = useCartSource(postId, productId);
  const trackClicks = useRouteParams()?.trackClicks as boolean | undefined;
  const [animationKey, setAnimationKey] = useState(0);
  const onAddToCart = useCallback(() => setAnimationKey(count => count + 1), []);
  const onPress = useEvent(() =>
    navigate('ProductSizeSelect', {
      context,
      postId,
      sizelessSku,
      source,
      trackClicks,
      onAddToCart,
    }),
  );
  return (
    <QuickAddButtonView
      large={!postId}
      animationKey={animationKey}
      onPress={onPress}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.lightGreenTransparent4,
  },
});
