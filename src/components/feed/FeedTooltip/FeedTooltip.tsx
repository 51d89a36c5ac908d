import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Triangle } from '@/components/feed/VoteButton/Triangle';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { SemiBoldText } from '@/ui/Text/Text';

const FADE = 500;
const STAY = 3000;

/** How far it rises into its place. */
const RISE = 5;

const useAppearance = () => {
  const shown = useAnimatedValue(0);
  const scale = useAnimatedValue(1);
  useEffect(() => {
    const animation = Animated.sequence([
      timing(shown, { toValue: 1, duration: FADE }),
      Animated.delay(STAY),
      timing(shown, { toValue: 0, duration: FADE }),
      // Merely transparent, it would still take presses.
      timing(scale, { toValue: 0, duration: 0 }),
    ]);
    animation.start();
    return () => animation.stop();
  }, [shown, scale]);
  return { shown, scale };
};

const useTooltipAnimation = () => {
  const { shown, scale } = useAppearance();
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return { tooltipStyle: { opacity: shown, transform: [{ translateY }, { scale }] } };
};

type Props = {
  label: string;
  /** In points, from the edges of the view that holds it. */
  position: { top: number; left?: number; right?: number };
  width: number;
  /** The arrow points up from the top edge instead of down from the bottom one. */
  arrowTop?: boolean;
  /** Near that side instead of in the middle. */
  arrowLeft?: boolean;
  arrowRight?: boolean;
  /** The same as a press on what it points at. */
  onPress: () => void;
};

/** A hint that points at a part of the page, and goes by itself. */
export function FeedTooltip({
  label,
  position,
  width,
  arrowTop = false,
  arrowLeft = false,
  arrowRight = false,
  onPress,
}: Props) {
  const { tooltipStyle } = useTooltipAnimation();
  const side = arrowLeft ? styles.atLeft : arrowRight ? styles.atRight : styles.inMiddle;
  return (
    <Animated.View style={[styles.tooltip, position, { width }, tooltipStyle]}>
      <Pressable role="button" accessibilityLabel={label} onPress={onPress} style={styles.area}>
        <SemiBoldText fontSize={8} color={COLORS.dark} numberOfLines={1}>
          {label}
        </SemiBoldText>
      </Pressable>
      <View pointerEvents="none" style={[styles.arrow, arrowTop ? styles.up : styles.down, side]}>
        <Triangle
          color={COLORS.white}
          size={ARROW.width / 2}
          baseToBranch={ARROW.width / 2 / ARROW.height}
          direction={arrowTop ? 'top' : 'bottom'}
        />
      </View>
    </Animated.View>
  );
}

/** Lights up behind a brand's name while the tooltip above it shows. */
export function BrandHighlight() {
  const { shown } = useAppearance();
  return <Animated.View pointerEvents="none" style={[styles.highlight, { opacity: shown }]} />;
}

const ARROW = { width: 12, height: 6 };

const styles = StyleSheet.create({
  tooltip: {
    position: 'absolute',
    height: 20,
    borderRadius: 4,
    backgroundColor: COLORS.white,
    zIndex: 1,
  },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  arrow: { position: 'absolute' },
  up: { top: -5 },
  down: { bottom: -5 },
  atLeft: { left: 15 },
  atRight: { right: 15 },
  inMiddle: { left: '50%', marginLeft: -ARROW.width / 2 },
  highlight: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: -4,
    right: -4,
    borderRadius: 4,
    backgroundColor: COLORS.primary,
  },
});
