import { StyleSheet } from 'react-native';
import { SpeakerIcon, SpeakerMutedIcon } from '@/components/posts/SpeakerIcon/SpeakerIcon';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { IconButton } from '@/ui/IconButton/IconButton';

type Props = { audioChannel: boolean; setAudioChannel: (keepsSound: boolean) => void };

export function MuteToggle({ audioChannel, setAudioChannel }: Props) {
  return (
    <IconButton
      Icon={audioChannel ? SpeakerIcon : SpeakerMutedIcon}
      iconSize={20}
      accessibilityLabel={t(audioChannel ? 'cameraLabels.dropSound' : 'cameraLabels.keepSound')}
      onPress={() => setAudioChannel(!audioChannel)}
      style={[styles.button, !audioChannel && styles.muted]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentBlack,
  },
  muted: { opacity: 0.3 },
});
