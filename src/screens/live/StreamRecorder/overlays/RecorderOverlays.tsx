import { NO_FPS_OVERLAY_TIMEOUT } from '@/config/publisher';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useSocket } from '@/hooks/shell/socket';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useEndTracking, usePrepareTracking } from '../tracking';
import { useLiveId } from '../useLiveId';
import { SocketDownOverlay, WeakConnectionOverlay } from './connection';
import { createUseDelayedValue } from './createUseDelayedValue';
import { PreparingStreamOverlay } from './PreparingStreamOverlay';
import { StreamEndedOverlay } from './StreamEndedOverlay';
import { WantEndOverlay } from './WantEndOverlay';

const { selectors } = streamRecorder;

const SOCKET_PATIENCE = 2000;

const useDelayedLoss = createUseDelayedValue<boolean>(false, SOCKET_PATIENCE);
const useDelayedWeakness = createUseDelayedValue<boolean>(true, NO_FPS_OVERLAY_TIMEOUT);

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
  useEndTracking();
  usePrepareTracking(isPreparing);

  if (!isOnline) {
    return <SocketDownOverlay liveId={liveId} />;
  }
  if (isPreparing) {
    return <PreparingStreamOverlay liveId={liveId} />;
  }
  if (isFinished) {
    return <StreamEndedOverlay liveId={liveId} />;
  }
  if (wantsEnd) {
    return <WantEndOverlay liveId={liveId} />;
  }
  return isWeak && <WeakConnectionOverlay liveId={liveId} />;
}
