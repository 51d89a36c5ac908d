import { LivePost } from '@/components/live/LivePost/LivePost';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useLoadedTracking } from '@/hooks/live/tracking';
import { useLiveViewedTracking } from '@/hooks/live/useLiveViewedTracking';

/** One show on its own, as a link or a notification opens it. */
export default function StreamViewer() {
  const liveId = useNavigationParam('StreamViewer', 'liveId') ?? '';
  useLoadedTracking(liveId);
  useLiveViewedTracking(liveId);
  return <LivePost key={liveId} liveId={liveId} />;
}
