import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { BoldText } from '@/ui/Text/Text';
import { middleLayerStyle } from '../../layers';
import { LiveBlurredBackground } from '../../overlay/LiveBlurredBackground';

export type OverlayProps = { liveId: string };

type Props = OverlayProps & { children: ReactNode };

const { selectImageUrl, selectBlurHash, selectTitle } = live.selectors;

/** Covers the page with the show's blurred cover, and centres its content on it. */
export function CoverOverlay({ liveId, children }: Props) {
  return (
    <View style={styles.overlay}>
      <LiveBlurredBackground liveId={liveId} />
      {children}
    </View>
  );
}

/** The sharp cover. It fills its parent. */
export function ShowCover({ liveId, ...frame }: OverlayProps & { raw?: boolean }) {
  return (
    <RemoteImage
      {...frame}
      url={useSelectorFor(selectImageUrl, liveId)}
      blurHash={useSelectorFor(selectBlurHash, liveId)}
      style={StyleSheet.absoluteFill}
    />
  );
}

export function BottomPanel({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.panel, { paddingBottom: useLayout().bottomInset + 16 }]}>{children}</View>
  );
}

export function ShowName({ liveId }: OverlayProps) {
  return (
    <BoldText numberOfLines={2} style={styles.name}>
      {useSelectorFor(selectTitle, liveId)}
    </BoldText>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    ...middleLayerStyle,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.black,
  },
  panel: {
    alignItems: 'center',
    alignSelf: 'stretch',
    marginTop: 'auto',
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: COLORS.containerBackground,
  },
  name: {
    width: 281,
    marginBottom: 20,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.white,
  },
});
