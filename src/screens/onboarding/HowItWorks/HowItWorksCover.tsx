/*
 * Draws the header picture with the stylist's name over it. The image fills the cover, a gradient
 * darkens its lower part, and the texts come last so that they lie on top.
 */
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { BoldText, RegularText } from '@/ui/Text/Text';

const COVER_HEIGHT = 240;
const GRADIENT_COLORS = ['rgba(0, 0, 0, 0)', COLORS.black];

type Props = { image: string | undefined; displayName: string };

export function HowItWorksCover({ image, displayName }: Props) {
  // The cover grows by the top inset, so 240 points remain below it. With an inset of 50 it is 290
  // high, and the gradient takes 0.8 of that, 232.
  const height = COVER_HEIGHT + useLayout().topInset;
  return (
    <View style={[styles.cover, { height }]}>
      <ThumbImage url={image} style={StyleSheet.absoluteFill} />
      <GradientOverlay colors={GRADIENT_COLORS} style={{ height: 0.8 * height }} />
      <View style={styles.texts}>
        <RegularText>{t('howItWorks.styledBy')}</RegularText>
        <BoldText fontSize={18} numberOfLines={2}>
          {displayName}
        </BoldText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { justifyContent: 'flex-end' },
  texts: { position: 'absolute', left: 24, right: 24, bottom: 30, rowGap: 4 },
});
