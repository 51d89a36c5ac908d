import { useEffect } from 'react';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { useDisableBackHandler } from '@/hooks/core/useBackHandler';
import { useLiveSocketStreamerRoom } from '@/hooks/live/socketRoom';
import { willBroadcast } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useAudioPermissions } from './microphone';
import { useEnableMivoCameraOnStreamStart, useSetBroadcastOnStreamStart } from './onStreamStart';
import { StreamRecorderView } from './StreamRecorderView';
import { useLiveId } from './useLiveId';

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
    // Its late answer would put the next recorder on air as soon as that opens.
    dropAnnouncement();
    reset();
  });
  return <StreamRecorderView liveId={liveId} />;
}
