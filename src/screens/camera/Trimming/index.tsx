import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordingNextButton } from '@/components/camera/RecordingNextButton';
import { SpeakerIcon, SpeakerMutedIcon } from '@/components/posts/SpeakerIcon/SpeakerIcon';
import { useControlsLift } from '@/hooks/camera/useControlsLift';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { IconButton } from '@/ui/IconButton/IconButton';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { type Selection, TRIMMER_WIDTH } from './Trimmer/geometry';
import { TrimmingEditor } from './TrimmingEditor';
import { useTrimmAndStartUpload } from './useTrimmAndStartUpload';

/** Distances from the bottom of the screen. */
const TRIMMER_POSITION = 108;
const BUTTONS_POSITION = 42;

const TrimmingBackButton = () => {
  const itemId = useNavigationParam('Trimming', 'itemId');
  const duration = useNavigationParam('Trimming', 'duration');
  const trackBack = () => track(ACTION_NAMES.RECORD_TRIMM_BACK_PRESSED, { itemId, duration });
  return <BackButton fill={COLORS.white} onPress={trackBack} backOnPress />;
};

type MuteProps = { audioChannel: boolean; setAudioChannel: (keepsSound: boolean) => void };

function MuteToggle({ audioChannel, setAudioChannel }: MuteProps) {
  return (
    <IconButton
      Icon={audioChannel ? SpeakerIcon : SpeakerMutedIcon}
      iconSize={20}
      accessibilityLabel={t(audioChannel ? 'cameraLabels.dropSound' : 'cameraLabels.keepSound')}
      onPress={() => setAudioChannel(!audioChannel)}
      style={[styles.sound, !audioChannel && styles.muted]}
    />
  );
}

/** Between the camera and the upload: the customer chooses the part of the clip to keep. */
export default function Trimming() {
  const itemId = useNavigationParam('Trimming', 'itemId');
  const uri = useNavigationParam('Trimming', 'uri', '');
  const duration = useNavigationParam('Trimming', 'duration', 0);
  const mayDropSound = useAppSelector(app.selectors.selectManageVideoAudioChannel);
  const [audioChannel, setAudioChannel] = useState(true);
  const selection = useRef<Selection>({ start: 0, end: 1 });
  const startCut = useTrimmAndStartUpload(uri, itemId);
  const lift = useControlsLift();

  const onNext = () => {
    const start = selection.current.start * duration;
    const end = selection.current.end * duration;
    if (startCut({ start, end, audio: audioChannel })) {
      const durations = { originalDuration: duration, trimmedDuration: end - start };
      track(ACTION_NAMES.RECORD_TRIMMED, { itemId, ...durations });
    }
  };

  return (
    <View style={styles.screen}>
      <ScreenHeader headerTransparent headerLeft={TrimmingBackButton}>
        <TrimmingEditor
          uri={uri}
          duration={duration}
          audioChannel={audioChannel}
          bottom={TRIMMER_POSITION + lift}
          onChange={selected => {
            selection.current = selected;
          }}
        />
        <View style={[styles.buttons, { bottom: BUTTONS_POSITION + lift }]}>
          {mayDropSound && (
            <MuteToggle audioChannel={audioChannel} setAudioChannel={setAudioChannel} />
          )}
          <RecordingNextButton visible onPress={onNext} style={styles.next} />
        </View>
        <ScreenGradient top />
      </ScreenHeader>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.dark },
  buttons: {
    position: 'absolute',
    alignSelf: 'center',
    width: TRIMMER_WIDTH,
    flexDirection: 'row',
  },
  sound: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentBlack,
  },
  muted: { opacity: 0.3 },
  next: { height: 40, marginLeft: 'auto', marginRight: 0, paddingHorizontal: 8 },
});
