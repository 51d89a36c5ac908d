import { useEffect } from 'react';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useSocket } from '@/hooks/shell/socket';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';

/**
 * Keeps the app in a show's room. The show is fetched with every change of the connection, since
 * the events that were missed meanwhile do not come again.
 */
export const useLiveSocketRoom = (liveId: string | null | undefined) => {
  const socket = useSocket();
  const { isConnected } = socket;
  const fetch = useAction(live.creators.fetch);
  const join = useEvent((roomId: string) => socket.joinRoom?.(roomId));
  const leave = useEvent((roomId: string) => socket.leaveRoom?.(roomId));
  useEffect(() => {
    if (!liveId) {
      return;
    }
    fetch({ data: liveId });
    if (isConnected) {
      join(liveId);
      return () => leave(liveId);
    }
  }, [liveId, isConnected]);
};

/** The host is in the room while waiting for the channel, and while streaming. */
export const useLiveSocketStreamerRoom = (liveId: string | undefined) => {
  const isPreparing = useSelectorFor(live.selectors.selectPreparingStream, liveId);
  const isStreaming = useAppSelector(streamRecorder.selectors.selectIsStreaming);
  useLiveSocketRoom(isPreparing || isStreaming ? liveId : null);
};
