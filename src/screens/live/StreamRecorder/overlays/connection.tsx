import { ReconnectOverlay } from '@/components/live/overlay/ReconnectOverlay';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useReconnectTracking } from '@/hooks/live/tracking';
import { useSocket } from '@/hooks/shell/socket';
import { t } from '@/i18n/t';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { streamRecorder } from '@/state/live/streamRecorder';

const { creators, selectors } = streamRecorder;

export function SocketDownOverlay({ liveId }: { liveId: string }) {
  const { isConnectingManually, connectManually } = useSocket();
  const getState = useGetState();
  const setIsStreaming = useAction(creators.setIsStreaming);
  const refresh = () => {
    connectManually?.(true);
    const state = getState();
    // This overlay also covers a show that has ended, whose camera must stay off the air.
    const isIdle = !selectors.selectIsStreaming(state) && !selectors.selectIsStreamFinished(state);
    if (isIdle && selectors.selectIsConnected(state)) {
      setIsStreaming(true);
    }
  };
  return (
    <ReconnectOverlay streamer liveId={liveId} loading={isConnectingManually} refresh={refresh} />
  );
}

export function WeakConnectionOverlay({ liveId }: { liveId: string }) {
  const hasNoFrames = useAppSelector(selectors.selectHasZeroFps);
  const streamStatus = useAppSelector(selectors.selectStreamStatus);
  const setIsStreaming = useAction(creators.setIsStreaming);
  // It sees the stream stop because the delayed flag takes this overlay away one update later.
  useReconnectTracking(useAppSelector(selectors.selectIsStreaming), true);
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
