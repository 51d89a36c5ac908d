import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS } from '@/theme/colors';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { topLayerStyle } from '../layout';
import { LiveBlurredBackground, OverlayText } from './parts';

type Props = {
  liveId: string | undefined;
  title: string;
  /** Shows where the show has no cover. */
  backdrop?: ReactNode;
  /** Stands under the title. */
  detail?: ReactNode;
  children?: ReactNode;
};

/** What a host is told or asked, in the middle of the show's blurred cover. */
export function HostOverlay({ liveId, title, backdrop, detail, children }: Props) {
  return (
    <View style={styles.overlay}>
      {backdrop}
      <LiveBlurredBackground liveId={liveId} />
      <View style={styles.middle}>
        <OverlayText>{title}</OverlayText>
        {detail}
      </View>
      {children}
    </View>
  );
}

export function ButtonsWrapper({ style, ...view }: ViewProps) {
  return <View {...view} style={[styles.buttons, style]} />;
}

export function WideButton({ style, ...button }: ButtonProps) {
  return <Button borderColor={COLORS.grey21} {...button} style={[styles.button, style]} />;
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    ...topLayerStyle,
    justifyContent: 'flex-end',
    backgroundColor: COLORS.background,
  },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingHorizontal: 48,
  },
  buttons: { marginBottom: 60, paddingHorizontal: 16 },
  button: { marginVertical: 4 },
});
