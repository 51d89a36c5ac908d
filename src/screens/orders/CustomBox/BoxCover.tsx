import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { ACCESSIBILITY } from '@/theme/ids';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { SemiBoldText } from '@/ui/Text/Text';
import { BoxOrderedBy } from './BoxOrderedBy';
import { COVER_HEIGHT, useBox } from './box';
import { GetThisBoxButton } from './GetThisBoxButton';

/** Into the page's own colour, so that the cover has no lower edge. */
const FADE = [COLORS.transparentDark, COLORS.background];

export function BoxCover({ creatorId }: { creatorId: string }) {
  const height = COVER_HEIGHT + useLayout().topInset;
  const creator = useSelectorFor(user.selectors.selectFullName, creatorId);
  return (
    <View style={[styles.cover, { height }]}>
      <ThumbImage
        url={useBox(customBox.selectors.selectImage)}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <GradientOverlay colors={FADE} style={[styles.fade, { height: height / 2 }]} />
      <SemiBoldText
        numberOfLines={1}
        fontSize={12}
        testID={ACCESSIBILITY.BoxAuthor}
        style={[styles.text, styles.creator]}
      >
        {creator}
      </SemiBoldText>
      <SemiBoldText
        role="heading"
        numberOfLines={2}
        fontSize={22}
        testID={ACCESSIBILITY.BoxName}
        style={[styles.text, styles.name]}
      >
        {useBox(customBox.selectors.selectBoxName)}
      </SemiBoldText>
      <GetThisBoxButton />
      <BoxOrderedBy />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'flex-end' },
  shade: { backgroundColor: COLORS.mediumOpacityBlack },
  fade: { position: 'absolute', bottom: 0 },
  text: { ...textShadow, paddingHorizontal: 24, textAlign: 'center' },
  creator: { letterSpacing: 1.5, textTransform: 'uppercase' },
  name: { marginTop: 4, marginBottom: 16, lineHeight: 28 },
});
