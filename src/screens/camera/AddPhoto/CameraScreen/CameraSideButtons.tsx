import { StyleSheet, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { camera } from '@/state/camera/camera';
import { orderReview } from '@/state/camera/orderReview';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { DarkThemeProvider } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { selectShowsClip } from '../activeClip';
import { useSideControlsMiddle } from './layout';
import { trackCameraSwitched, trackFlashSwitched } from './tracking';

const { selectIsFlashMode, selectIsFrontCamera } = camera.selectors;
const { selectIsRecording, selectShouldBeRecording } = orderReview.selectors;

const SWITCH_WAIT = 500;

type Props = { icon: IconName; label: string; disabled: boolean; onPress: () => void };

const CameraSideButton = ({ icon, label, disabled, onPress }: Props) => (
  <DarkThemeProvider>
    <Button
      disableGradient
      accessibilityLabel={label}
      fullyDisabled={disabled}
      onPress={onPress}
      style={styles.button}
      contentContainerStyle={styles.content}
    >
      <Icon name={icon} size={24} color={COLORS.white} />
    </Button>
  </DarkThemeProvider>
);

const FlashButton = () => {
  const isOn = useAppSelector(selectIsFlashMode);
  const isFront = useAppSelector(selectIsFrontCamera);
  const isRecording = useAppSelector(selectIsRecording);
  const toggle = useAction(camera.creators.mivoFlashMode);
  return (
    <CameraSideButton
      icon="lightOn"
      label={t(isOn ? 'cameraLabels.lightOff' : 'cameraLabels.lightOn')}
      disabled={isFront}
      onPress={() => {
        toggle();
        trackFlashSwitched(isOn, isRecording);
      }}
    />
  );
};

const CameraSwitchButton = () => {
  const isFront = useAppSelector(selectIsFrontCamera);
  const isRecording = useAppSelector(selectIsRecording);
  const isLocked = useAppSelector(IS_IOS ? selectShouldBeRecording : selectIsRecording);
  const turn = useAction(camera.creators.mivoCamera);
  const onPress = useDebounceCallback(
    () => {
      trackCameraSwitched(isFront, isRecording);
      turn();
    },
    [],
    SWITCH_WAIT,
  );
  return (
    <CameraSideButton
      icon="mivoCam"
      label={t('cameraLabels.switchCamera')}
      disabled={isLocked}
      onPress={onPress}
    />
  );
};

export function CameraSideButtons() {
  const height = 2 * useSideControlsMiddle();
  return (
    !useAppSelector(selectShowsClip) && (
      <View style={[styles.column, { height }]}>
        <FlashButton />
        <CameraSwitchButton />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    top: 0,
    right: 16,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: { width: 40, marginVertical: 4, backgroundColor: COLORS.cameraTransparent },
  content: { paddingLeft: 0, paddingRight: 0 },
});
