import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { IncomingReactions } from '@/components/live/Hearts/IncomingReactions';
import { LiveShades } from '@/components/live/LiveShades';
import { middleLayerStyle } from '@/components/live/layout';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useDisableBackHandler } from '@/hooks/core/useBackHandler';
import { useEvent } from '@/hooks/core/useEvent';
import { useLiveSocketStreamerRoom } from '@/hooks/live/socketRoom';
import { broadcastStarted, willBroadcast } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { useLiveId } from './hostedShow';
import { useAudioPermissions } from './microphone';
import { RecorderBottomPanel } from './RecorderBottomPanel';
import { RecorderControls } from './RecorderControls';
import { RecorderHeaderLeft, RecorderTitle } from './RecorderHeader';
import { RecorderOverlays } from './RecorderOverlays';
import { RecorderStreamer } from './RecorderStreamer';
import { StartButtons } from './StartButtons';

/** Runs once the publisher says that it sends. */
const useOnStreamStart = (run: () => void) => {
  const hasStarted = useAppSelector(streamRecorder.selectors.selectIsStatusStarted);
  const onStart = useEvent(run);
  useEffect(() => {
    if (hasStarted) {
      onStart();
    }
  }, [hasStarted]);
};

const useSetBroadcastOnStreamStart = () => {
  const liveId = useLiveId();
  const getState = useGetState();
  const report = useAction(broadcastStarted.creators.fetch);
  useOnStreamStart(() => {
    const announcedAt = broadcastStarted.selectors.selectWillBroadcastResponseTimestamp(getState());
    // Without `announcedAt`, as after a restart of the app, JSON turns the NaN into null.
    const connectionDeltaInMs = Date.now() - (announcedAt ?? Number.NaN);
    report({ data: { liveId, connectionDeltaInMs }, showErrorNotification: true });
  });
};

const useEnableMivoCameraOnStreamStart = () => {
  const setEnabled = useAction(streamRecorder.creators.setMivoCameraEnabled);
  useOnStreamStart(() => setEnabled(true));
};

const StreamRecorderView = memo(({ liveId }: { liveId: string }) => (
  <DarkThemeProvider>
    <View style={styles.screen}>
      <ScreenHeader
        headerTransparent
        title={<RecorderTitle />}
        headerLeft={RecorderHeaderLeft}
        headerStyle={middleLayerStyle}
      >
        <RecorderStreamer />
        <LiveShades />
        <IncomingReactions liveId={liveId} />
        <StartButtons />
        <RecorderBottomPanel />
      </ScreenHeader>
      <RecorderControls />
      <RecorderOverlays />
    </View>
  </DarkThemeProvider>
));

/** Where a host broadcasts a show from the camera. */
export default function StreamRecorder() {
  useDisableBackHandler();
  const liveId = useLiveId();
  const fetch = useAction(live.creators.fetch);
  const reset = useAction(streamRecorder.creators.reset);
  const dropAnnouncement = useAction(willBroadcast.creators.reset);
  useEffect(() => {
    if (liveId) {
      fetch({ data: liveId });
    }
  }, [liveId]);
  useLiveSocketStreamerRoom(liveId);
  useSetBroadcastOnStreamStart();
  useEnableMivoCameraOnStreamStart();
  useAudioPermissions();
  useUnmountEffect(() => {
    // A late answer to `willBroadcast` would put the next recorder on air as soon as that opens.
    dropAnnouncement();
    reset();
  });
  return <StreamRecorderView liveId={liveId} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.black },
});
