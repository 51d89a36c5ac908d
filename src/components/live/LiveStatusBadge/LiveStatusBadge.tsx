import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { BoldText, SemiBoldText } from '@/ui/Text/Text';

type Props = { online: boolean; title?: string | null };

export const gradientColors = [COLORS.liveGradientStart, COLORS.liveGradientEnd] as const;

const BadgeGradient = ({ online }: Pick<Props, 'online'>) => (
  <Gradient
    colors={gradientColors}
    angle={90}
    style={[StyleSheet.absoluteFill, !online && styles.faded]}
  />
);

/** The pill in a tile's corner. Without a title and offline, nothing of it shows. */
export const LiveStatusBadge = memo(({ online, title }: Props) => (
  <View style={[styles.pill, styles.large]}>
    <BadgeGradient online={online} />
    {!!title && (
      <BoldText numberOfLines={1} style={styles.title}>
        {title}
      </BoldText>
    )}
    {online && <BlinkingDot style={styles.dot} />}
  </View>
));

export const SmallLiveStatusBadge = memo(({ online, title }: Props) => (
  <View style={[styles.pill, styles.small]}>
    <BadgeGradient online={online} />
    {!!title && (
      <SemiBoldText numberOfLines={1} style={styles.smallTitle}>
        {title}
      </SemiBoldText>
    )}
    {online && <BlinkingDot style={styles.smallDot} />}
  </View>
));

const styles = StyleSheet.create({
  pill: { position: 'absolute', flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  large: { top: 16, left: 16, height: 26, borderRadius: 48 },
  small: { top: 10, left: 10, height: 20, borderRadius: 40 },
  faded: { opacity: 0.65 },
  title: { paddingHorizontal: 16, fontSize: 12, lineHeight: 22, color: COLORS.white },
  smallTitle: { paddingHorizontal: 8, fontSize: 10, color: COLORS.white },
  dot: { marginLeft: -7, marginRight: 14 },
  smallDot: { marginLeft: -5, marginRight: 8 },
});
