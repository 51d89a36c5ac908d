import { useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { CachedImage } from '@/platform/image';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { SemiBoldText, type TextProps } from '@/ui/Text/Text';
import { getThumbImage } from '@/utils/pictures';

const BLUR = 24;

type Props = { liveId?: string; style?: StyleProp<ViewStyle> };

/** A show's cover, blurred and shaded for the white text on it. Nothing without a cover. */
export function LiveBlurredBackground({ liveId, style }: Props) {
  const uri = getThumbImage(useSelectorFor(live.selectors.selectImageUrl, liveId));
  const source = useMemo(() => ({ uri }), [uri]);
  return uri ? (
    <View aria-hidden style={[styles.cover, style]}>
      <CachedImage source={source} blurRadius={BLUR} style={styles.picture} />
      <View style={styles.shade} />
    </View>
  ) : null;
}

/** The message of an overlay, which screen readers read out. */
export function OverlayText({ style, ...props }: TextProps) {
  return <SemiBoldText accessibilityLiveRegion="polite" {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: COLORS.black },
  // A browser's blur fades out at the picture's edges, so these lie out of sight.
  picture: { position: 'absolute', inset: -2 * BLUR },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.transparentBlack },
  text: { fontSize: 16, lineHeight: 20, textAlign: 'center', color: COLORS.white },
});
