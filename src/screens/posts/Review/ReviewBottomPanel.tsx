import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { ITEM_SIZE_WITH_MARGIN } from './sizes';

type Props = { isLowered: boolean; children?: ReactNode };

export function ReviewBottomPanel({ isLowered, children }: Props) {
  const { bottomInset } = useLayout();
  const offset = isLowered ? bottomInset : 0;
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: withSpring(offset, { overshootClamping: true }) }],
  }));
  return (
    <Animated.View style={[styles.panel, { bottom: bottomInset + 8 }, rising]}>
      {children}
    </Animated.View>
  );
}

/** Frames the thumbnail of the shown post. */
export function ReviewActiveRing() {
  return <View style={styles.ring} />;
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingTop: 7 },
  ring: {
    position: 'absolute',
    top: 0,
    width: ITEM_SIZE_WITH_MARGIN,
    height: ITEM_SIZE_WITH_MARGIN,
    borderRadius: ITEM_SIZE_WITH_MARGIN / 2,
    borderWidth: 3,
    borderColor: COLORS.white,
    backgroundColor: COLORS.recordWhiteBackground,
  },
});
