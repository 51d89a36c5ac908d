import { memo, useCallback, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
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
  /** How often something was added. */
  animationKey: number;
  large: boolean;
};

/** The same for every product: a card that a list hands to the next one keeps it as it is. */
const QuickAddButtonView = memo(({ onPress, animationKey, large }: ViewProps) => {
  const size = large ? LARGE_SIZE : SIZE;
  const hitSlop = getHitSlop(large ? 4 : 12);
  return (
    <Pressable
      role="button"
      aria-label={t('product.addToCart')}
      testID={ACCESSIBILITY.PostTagRequestSimilar}
      hitSlop={hitSlop}
      onPress={onPress}
      style={[styles.box, { width: size, height: size }]}
    >
      <View style={[StyleSheet.absoluteFill, styles.disc, { borderRadius: size / 2 }]} />
      <Icon name="plus" size={large ? 14 : 10} color={COLORS.white} />
      {animationKey > 0 && <QuickAddCheck animationKey={animationKey} size={size} />}
      <TouchArea slop={hitSlop} />
    </Pressable>
  );
});

type Props = {
  productId?: string;
  /** Whose product it is, where no `productId` says it. */
  postId?: string;
  context?: string;
};

/** Puts a product into the cart by way of its sizes, without opening its page. */
export function QuickAddButton({
  productId: given,
  postId,
  context = TRACKING_CONTEXT.ITEM_TAG,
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
  return <QuickAddButtonView large={!postId} animationKey={animationKey} onPress={onPress} />;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  disc: { backgroundColor: COLORS.lightGreen, opacity: 0.6 },
});
