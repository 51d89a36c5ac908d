import { useEffect, useMemo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useOnPressTrackingContext } from '@/hooks/catalogue/trackingContext';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';

const DOT = 34.5;
const PULSE = 86;
/** From the tag's point to the marker's corner, up and to the left. */
const SHIFT = 43;

/** Percent of the page's height between which a tag stays clear of the header and the buttons. */
const HIGHEST = 15;
const LOWEST = 80;

type Tag = { x: number; y: number };

const calculateTagPosition = (tag: Tag | undefined) =>
  tag
    ? { x: tag.x, y: Math.min(LOWEST, Math.max(HIGHEST, tag.y)), fetched: true }
    : { x: 0, y: 0, fetched: false };

const Pulse = () => {
  const beat = useAnimatedValue(0);
  useEffect(() => {
    const beats = Animated.loop(
      timing(beat, { toValue: 1, duration: 1800, easing: Easing.out(Easing.quad) }),
    );
    beats.start();
    return () => beats.stop();
  }, [beat]);
  const scale = beat.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] });
  const opacity = beat.interpolate({ inputRange: [0, 0.2, 1], outputRange: [0, 0.8, 0] });
  return <Animated.View style={[styles.pulse, { opacity, transform: [{ scale }] }]} />;
};

const TagDotIcon = () => (
  <View style={[styles.disc, styles.outer]}>
    <View style={[styles.disc, styles.inner]}>
      <View style={[styles.disc, styles.point]} />
    </View>
  </View>
);

type MarkerProps = {
  tagPosition: Tag;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
};

const ProductTagMarker = ({
  tagPosition: { x, y },
  onPress,
  accessibilityLabel,
  testID,
}: MarkerProps) => (
  <Pressable
    role="button"
    accessibilityLabel={accessibilityLabel}
    testID={testID}
    onPress={onPress}
    style={[styles.marker, { left: `${x}%`, top: `${y}%` }]}
  >
    <Pulse />
    <TagDotIcon />
  </Pressable>
);

/** Marks the product on a photo, and opens it. */
export function ProductTag({ postId }: { postId: string }) {
  const { navigate } = useNavigation();
  const tag = useSelectorFor(post.selectors.selectProductTag, postId);
  const productId = useSelectorFor(post.selectors.selectProduct, postId);
  const sizelessSku = useSelectorFor(productSize.selectors.selectSizelessSku, productId);
  const description = useSelectorFor(productSize.selectors.selectDescription, productId);
  const from = useOnPressTrackingContext();
  const source = useCartSource();
  const position = useMemo(() => calculateTagPosition(tag), [tag]);
  const open = useDebounceCallback(
    () => navigate('Product', { postId, ...from, productId, sizelessSku, source }),
    [postId],
  );
  return position.fetched && productId ? (
    <ProductTagMarker
      {...testProps(ACCESSIBILITY.ProductWhiteTag)}
      accessibilityLabel={description}
      tagPosition={position}
      onPress={open}
    />
  ) : null;
}

const getDisc = (radius: number) => {
  const size = (2 * radius * DOT) / 30;
  return { width: size, height: size, borderRadius: size / 2 };
};

const styles = StyleSheet.create({
  marker: {
    position: 'absolute',
    width: DOT,
    height: DOT,
    marginLeft: -SHIFT,
    marginTop: -SHIFT,
  },
  pulse: {
    position: 'absolute',
    top: (DOT - PULSE) / 2,
    left: (DOT - PULSE) / 2,
    width: PULSE,
    height: PULSE,
    borderRadius: PULSE / 2,
    backgroundColor: COLORS.dimmedWhite,
  },
  disc: { alignItems: 'center', justifyContent: 'center' },
  outer: { ...getDisc(15), backgroundColor: 'rgba(0, 0, 0, 0.07)' },
  inner: { ...getDisc(10), backgroundColor: 'rgba(255, 255, 255, 0.07)' },
  point: { ...getDisc(4), backgroundColor: COLORS.light },
});
