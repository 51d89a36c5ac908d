import { StyleSheet } from 'react-native';
import { screenWidth } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { Animated, useAnimatedValue } from '@/platform/animated';
import { closetBadge, getEntryProductId } from '@/state/closet/closetBadge';
import { COLORS } from '@/theme/colors';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { useProductAnimation } from './flyToCart';

const SIZE = 40;

/**
 * The picture of what was just added, on its way into the Cart tab. The tab bar draws it over all
 * sheets, on iOS too: only a native modal needs one of its own.
 */
export function FlyToCartImage({ noNavigationBar = false }: { noNavigationBar?: boolean }) {
  const { bottomInset } = useLayout();
  const entries = useAppSelector(closetBadge.selectors.selectItems);
  const translateYAnim = useAnimatedValue(0);
  const scaleAnim = useAnimatedValue(1);
  const opacityAnim = useAnimatedValue(0);
  const picture = useProductAnimation({
    badgeCount: entries.length,
    productId: getEntryProductId(entries.at(-1) ?? ''),
    translateYAnim,
    scaleAnim,
    opacityAnim,
  });
  if (!picture) {
    return null;
  }
  const motion = {
    bottom: 8 + (noNavigationBar ? 0 : bottomInset),
    opacity: opacityAnim,
    transform: [{ translateY: translateYAnim }, { scale: scaleAnim }],
  };
  return (
    <Animated.View aria-hidden testID="FlyToCartImage" style={[styles.lane, motion]}>
      <RemoteImage {...picture} tiny priority="high" style={[styles.disc, styles.backing]}>
        <RemoteImage url={picture.url} priority="high" style={styles.disc} />
      </RemoteImage>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Its middle lies over the fourth of the five tabs.
  lane: {
    position: 'absolute',
    left: screenWidth / 2 - SIZE,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  disc: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  backing: { backgroundColor: COLORS.grey4 },
});
