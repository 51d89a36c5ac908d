import { StyleSheet, View } from 'react-native';
import { middleLayerStyle } from '@/components/live/layers';
import {
  createOverlayIcon,
  RoundOverlayButton,
} from '@/components/live/overlay/RoundOverlayButton';
import { HEADER_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { camera } from '@/state/camera/camera';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { MicrophoneOffIcon, StopIcon } from './icons';
import { useNoAudioNotice } from './microphone';
import { trackCameraSwitched, trackFlashSwitched, trackMicroSwitched } from './tracking';
import { useLiveId } from './useLiveId';

const { creators, selectors } = streamRecorder;

const TorchIcon = createOverlayIcon('lightOn', 24);
const CameraIcon = createOverlayIcon('mivoCam', 24);
const MicrophoneIcon = createOverlayIcon('microphone', 24);
const ShareIcon = createOverlayIcon('shareArrow', 24);

const StopStreamButton = () => {
  const setIsStreaming = useAction(creators.setIsStreaming);
  return (
    <RoundOverlayButton
      Icon={StopIcon}
      accessibilityLabel={t('liveControls.stop')}
      onPress={() => setIsStreaming(false)}
    />
  );
};

const FlashButton = () => {
  const isOn = useAppSelector(selectors.selectIsFlashMode);
  const isStreaming = useAppSelector(selectors.selectIsStreaming);
  const toggle = useAction(creators.mivoFlashMode);
  const press = () => {
    toggle();
    trackFlashSwitched(isOn, isStreaming);
  };
  return (
    <RoundOverlayButton
      Icon={TorchIcon}
      accessibilityLabel={t('liveControls.torch')}
      onPress={press}
    />
  );
};

const CameraSwitchButton = () => {
  const isFront = useAppSelector(selectors.selectIsFrontCamera);
  const isStreaming = useAppSelector(selectors.selectIsStreaming);
  const isEnabled = useAppSelector(selectors.selectIsMivoCameraEnabled);
  const toggle = useAction(creators.mivoCamera);
  const press = useDebounceCallback(() => {
    toggle();
    trackCameraSwitched(isFront, isStreaming);
  });
  return (
    <RoundOverlayButton
      Icon={CameraIcon}
      accessibilityLabel={t('liveControls.switchCamera')}
      disabled={!isEnabled}
      onPress={press}
    />
  );
};

const MicrophoneButton = () => {
  const isBlocked = useAppSelector(camera.selectors.selectAudioPermissionBlocked);
  const isMuted = useAppSelector(selectors.selectIsMuted) || isBlocked;
  const isStreaming = useAppSelector(selectors.selectIsStreaming);
  const toggle = useAction(creators.mivoMuted);
  const showNotice = useNoAudioNotice();
  const press = () => {
    toggle();
    trackMicroSwitched(isMuted, isStreaming);
  };
  return (
    <RoundOverlayButton
      Icon={isMuted ? MicrophoneOffIcon : MicrophoneIcon}
      accessibilityLabel={t(isMuted ? 'liveControls.microphoneOn' : 'liveControls.microphoneOff')}
      onPress={isBlocked ? showNotice : press}
    />
  );
};

const ShareShowButton = () => (
  <RoundOverlayButton
    Icon={ShareIcon}
    accessibilityLabel={t('liveControls.share')}
    onPress={useShareShow(useLiveId(), {
      context: TRACKING_CONTEXT.LIVE_RECORDER,
      disableOverlay: true,
    })}
  />
);

/** Five buttons, each with its gap below. */
export const CONTROLS_HEIGHT = 5 * (40 + 12);

export const useControlsTop = () => useLayout().topInset + HEADER_HEIGHT / 2 - 12;

/** The column of round buttons that hangs from the right end of the header. */
export function RecorderControls() {
  const isHidden = useSelectorFor(live.selectors.selectShouldHideStreamerInterface, useLiveId());
  const top = useControlsTop();
  return (
    !isHidden && (
      <View style={[styles.column, { top }]}>
        <StopStreamButton />
        <FlashButton />
        <CameraSwitchButton />
        <MicrophoneButton />
        <ShareShowButton />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  column: { ...middleLayerStyle, position: 'absolute', right: 16 },
});
