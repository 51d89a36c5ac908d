/*
 * Picks at most one overlay to lie over the camera, in a fixed order: lost socket, missing
 * channel, ended show, question about ending, poor stream. The first and the last condition pass
 * through delays, so a short fault does not flash an overlay. The overlays act by dispatching to
 * `streamRecorder` or `live`; the changed state then makes `RecorderOverlays` choose again, and
 * the publisher follows the same state elsewhere.
 */
import { StyleSheet } from 'react-native';
import { topLayerStyle } from '@/components/live/layout';
import { HostOverlay } from '@/components/live/overlay/HostOverlay';
import { ReconnectOverlay } from '@/components/live/overlay/ReconnectOverlay';
import { NO_FPS_OVERLAY_TIMEOUT } from '@/config/publisher';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useReconnectTracking } from '@/hooks/live/tracking';
import { useSocket } from '@/hooks/shell/socket';
import { t } from '@/i18n/t';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Loader } from '@/ui/Loader/Loader';
import { createUseDelayedValue, useHasWaited } from './delays';
import { StreamEndedOverlay, WantEndOverlay } from './EndOverlays';
import { useLiveId } from './hostedShow';
import { useEndTracking, usePrepareTracking } from './tracking';

const { creators, selectors } = streamRecorder;

/** Milliseconds after which a host who has to wait may leave. */
const CLOSE_AFTER = 5000;

function LeaveButton() {
  const { topInset } = useLayout();
  return (
    <IconButton
      Icon={CloseIcon}
      iconSize={18}
      fill={COLORS.white}
      accessibilityLabel={t('liveControls.close')}
      onPress={useNavigation().goBack}
      style={[styles.close, { top: topInset + 20 }]}
    />
  );
}

/**
 * `refresh` does two jobs: it asks the socket to connect, and it puts an idle camera back on air
 * if its own connection stands.
 */
function SocketDownOverlay({ liveId }: { liveId: string }) {
  const { isConnectingManually, connectManually } = useSocket();
  const getState = useGetState();
  const setIsStreaming = useAction(creators.setIsStreaming);
  // The wait begins when this overlay appears, which is itself `SOCKET_PATIENCE` after the loss,
  // so the button comes about 2 + 5 = 7 seconds after the connection went.
  const canClose = useHasWaited(CLOSE_AFTER);
  const refresh = () => {
    connectManually?.(true);
    // The state is read at the tap and not at the last render, so the checks below see the current
    // values.
    const state = getState();
    // This overlay also covers a show that has ended, whose camera must stay off the air.
    const isIdle = !selectors.selectIsStreaming(state) && !selectors.selectIsStreamFinished(state);
    // `selectIsStreaming` may be undefined as well as false, and both count as idle. A stream that
    // is already on is left alone.
    if (isIdle && selectors.selectIsConnected(state)) {
      setIsStreaming(true);
    }
  };
  return (
    <>
      <ReconnectOverlay streamer liveId={liveId} loading={isConnectingManually} refresh={refresh} />
      {canClose && <LeaveButton />}
    </>
  );
}

function WeakConnectionOverlay({ liveId }: { liveId: string }) {
  // Only the title depends on this: at 0 frames the connection is called lost, at a low rate such
  // as 14 it is called weak.
  const hasNoFrames = useAppSelector(selectors.selectHasZeroFps);
  const streamStatus = useAppSelector(selectors.selectStreamStatus);
  const setIsStreaming = useAction(creators.setIsStreaming);
  // This overlay still sees the stream stop: `useDelayedWeakness` takes it away one update later.
  useReconnectTracking(useAppSelector(selectors.selectIsStreaming), true);
  // Despite its label, the button does not reconnect by itself. Setting the flag to false stops
  // the publisher, and the start button is then offered again. The reported `streamStatus` comes
  // from the last render, so it is the status from before the stop.
  const stop = () => {
    setIsStreaming(false);
    captureException(new AppError('onRefresh', 'VideoStreamerError'), {
      extra: { liveId, streamStatus },
    });
  };
  return (
    <ReconnectOverlay
      streamer
      liveId={liveId}
      title={t(hasNoFrames ? 'stream.connectionLost' : 'stream.weakConnection')}
      buttonTitle={t('stream.reconnect')}
      refresh={stop}
    />
  );
}

const RECONNECT_AFTER = 15_000;

/** While the show has no channel. After a while the host can leave, and later also ask for it anew. */
function PreparingStreamOverlay({ liveId }: { liveId: string }) {
  const { bottomInset } = useLayout();
  const fetch = useAction(live.creators.fetch);
  const isLoading = !!useSelectorFor(live.selectors.selectItemLoading, liveId);
  const canClose = useHasWaited(CLOSE_AFTER);
  const canReconnect = useHasWaited(RECONNECT_AFTER);
  const fetchShow = () => fetch({ data: liveId });
  // When the wait of 5 seconds ends, the show is fetched once without a tap. If the answer has a
  // channel, `selectPreparingStream` turns false and this overlay goes; if not, the button follows
  // at 15 seconds.
  useOnChange(canClose, fetchShow);
  return (
    <HostOverlay
      liveId={liveId}
      title={t('stream.preparingStream')}
      detail={<Loader color={COLORS.white} />}
    >
      {canClose && <LeaveButton />}
      {canReconnect && (
        <Button
          size="large"
          isLoading={isLoading}
          onPress={fetchShow}
          style={[styles.reconnect, { marginBottom: bottomInset + 20 }]}
        >
          {t('stream.reconnect')}
        </Button>
      )}
    </HostOverlay>
  );
}

const SOCKET_PATIENCE = 2000;

/**
 * The first argument is the value that has to last before it is passed on. Here that is `false`,
 * so being offline counts after 2 seconds while a return counts at once; in the next line it is
 * `true`, so trouble is delayed and recovery is not.
 */
const useDelayedLoss = createUseDelayedValue<boolean>(false, SOCKET_PATIENCE);
const useDelayedWeakness = createUseDelayedValue<boolean>(true, NO_FPS_OVERLAY_TIMEOUT);

/**
 * A connection state that is still undefined becomes `false`, and so counts as offline once the
 * delay has passed.
 */
const useIsSocketOnlineDelayed = () => useDelayedLoss(!!useSocket().isConnected);

/** The most urgent of the overlays that apply, or none. */
export function RecorderOverlays() {
  const liveId = useLiveId();
  const isOnline = useIsSocketOnlineDelayed();
  const isPreparing = useSelectorFor(live.selectors.selectPreparingStream, liveId);
  const isFinished = useAppSelector(selectors.selectIsStreamFinished);
  const wantsEnd = useAppSelector(selectors.selectIsWantEndOverlay);
  const isWeak = useDelayedWeakness(
    useAppSelector(selectors.selectIsPublishingButNotStreamingAnyFrame),
  );
  // Both hooks stand above the returns, since React needs the same hooks on each render. Tracking
  // therefore goes on whichever overlay is shown.
  useEndTracking();
  usePrepareTracking(isPreparing);

  // Being offline hides even an ended show. When the socket returns, the next render falls through
  // to the overlay that was covered.
  if (!isOnline) {
    return <SocketDownOverlay liveId={liveId} />;
  }
  if (isPreparing) {
    return <PreparingStreamOverlay liveId={liveId} />;
  }
  // Tested before `wantsEnd`, so a question that is still open cannot cover the view of an ended
  // show.
  if (isFinished) {
    return <StreamEndedOverlay liveId={liveId} />;
  }
  if (wantsEnd) {
    return <WantEndOverlay liveId={liveId} />;
  }
  return isWeak && <WeakConnectionOverlay liveId={liveId} />;
}

const styles = StyleSheet.create({
  close: { ...topLayerStyle, position: 'absolute', right: 20 },
  reconnect: { alignSelf: 'center', width: 200 },
});
