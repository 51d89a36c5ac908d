import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { middleLayerStyle } from '@/components/live/layout';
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
import { COLORS } from '@/theme/colors';
import { roundLine } from '@/theme/fragments';
import { useLiveId } from './hostedShow';
import { useNoAudioNotice } from './microphone';
import { trackCameraSwitched, trackFlashSwitched, trackMicroSwitched } from './tracking';

const { creators, selectors } = streamRecorder;

const TorchIcon = createOverlayIcon('lightOn', 24);
const CameraIcon = createOverlayIcon('mivoCam', 24);
const MicrophoneIcon = createOverlayIcon('microphone', 24);
const ShareIcon = createOverlayIcon('shareArrow', 24);

function StopIcon() {
  return (
    <Svg width={14} height={14}>
      <Rect width={14} height={14} rx={3} fill={COLORS.white} />
    </Svg>
  );
}

const MICROPHONE =
  'M3.9 2.6a1.6 1.6 0 0 1 3.2 0v2.7M3.9 5.6a1.6 1.6 0 0 0 1.7 1.5M2.2 5.6a3.3 3.3 0 0 0 4.7 3M8.8 5.6q0 .7-.25 1.25M5.5 9v2';

function MicrophoneOffIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 11 12">
      <Path {...roundLine} d={MICROPHONE} stroke={COLORS.white} strokeWidth={0.9} />
      <Path {...roundLine} d="M1 1.2l9 9.6" stroke={COLORS.primary} strokeWidth={1.1} />
    </Svg>
  );
}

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
