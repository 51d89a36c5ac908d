import { type ComponentProps, type RefObject, useEffect } from 'react';
import { Pressable, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { getHitSlop } from '@/config/constants';
import { TOP_OFFSET_MODAL } from '@/config/layout';
import { screenHeight } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { centred } from '@/theme/fragments';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { TouchArea } from '@/ui/TouchArea/TouchArea';

const SIZE = 32;
const HIT_SLOP = getHitSlop(6);

// Milliseconds. The arrow waits, grows in, and from then on nods once a second.
const WAIT = 500;
const ENTRANCE = 1500;
const NOD = 1000;

export type ArrowStyle = ComponentProps<typeof Animated.View>['style'];

const NoddingArrow = () => {
  const entrance = useSharedValue(0);
  const nod = useSharedValue(0);
  useEffect(() => {
    entrance.set(
      withDelay(WAIT, withTiming(1, { duration: ENTRANCE, easing: Easing.out(Easing.exp) })),
    );
    nod.set(withDelay(WAIT + ENTRANCE, withRepeat(withTiming(1, { duration: NOD / 2 }), -1, true)));
  }, []);
  const haloStyle = useAnimatedStyle(() => ({
    transform: [{ scale: entrance.get() * interpolate(nod.get(), [0, 1], [0.85, 1]) }],
  }));
  const discStyle = useAnimatedStyle(() => ({ transform: [{ scale: entrance.get() }] }));
  const arrowStyle = useAnimatedStyle(() => ({ transform: [{ translateY: 3 * nod.get() - 1 }] }));
  const [backgroundColor, ink] = useTheme(
    [COLORS.primary, COLORS.white],
    [COLORS.white, COLORS.primary],
  );
  return (
    <View style={styles.centred}>
      <Animated.View style={[styles.halo, { backgroundColor }, haloStyle]} />
      <Animated.View style={[styles.disc, { backgroundColor }, discStyle]}>
        <Animated.View style={arrowStyle}>
          <Icon name="chevronDown" size={14} color={ink} />
        </Animated.View>
      </Animated.View>
    </View>
  );
};

type Props = { scrollRef: RefObject<ScrollViewInstance | null>; style: ArrowStyle };

/** Says that there is more below, and leads there. */
export function ProductDownArrow({ scrollRef, style }: Props) {
  const bottom = useLayout().bottomInset || 15;
  return (
    <Animated.View style={[styles.place, { bottom }, style]}>
      <Pressable
        role="button"
        accessibilityLabel={t('product.showRelated')}
        hitSlop={HIT_SLOP}
        onPress={() =>
          scrollRef.current?.scrollTo({ y: screenHeight - TOP_OFFSET_MODAL, animated: true })
        }
      >
        <NoddingArrow />
        <TouchArea slop={HIT_SLOP} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center' },
  centred: { ...centred, width: SIZE, height: SIZE },
  halo: { ...StyleSheet.absoluteFill, borderRadius: SIZE / 2, opacity: 0.3 },
  disc: { ...centred, width: 24, height: 24, borderRadius: 12 },
});
