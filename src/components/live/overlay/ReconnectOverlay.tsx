import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { topLayerStyle } from '../layout';
import { LiveBlurredBackground, OverlayText } from './parts';

type Props = {
  /** Only the host gets a button. */
  streamer?: boolean;
  refresh?: () => void;
  loading?: boolean;
  title?: string;
  buttonTitle?: string;
  /** Without it, the page shows through. */
  liveId?: string;
};

const WideButton = ({ style, ...props }: ButtonProps) => (
  <Button {...props} style={[styles.button, style]} />
);

export function ReconnectOverlay({
  streamer,
  refresh,
  loading,
  title,
  buttonTitle,
  liveId,
}: Props) {
  return (
    <View style={styles.overlay}>
      <LiveBlurredBackground liveId={liveId} />
      <OverlayText style={styles.title}>
        {title || t(streamer ? 'stream.connectionLost' : 'stream.reconnecting')}
      </OverlayText>
      <Icon name="cloud" size={100} color={COLORS.light} />
      {streamer && (
        <WideButton onPress={refresh} isLoading={loading}>
          {buttonTitle ?? t('stream.refresh')}
        </WideButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    ...topLayerStyle,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.greyOverlay,
  },
  title: { marginBottom: 40, paddingHorizontal: 32 },
  button: { width: 200, marginTop: 60 },
});
