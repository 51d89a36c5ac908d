import { useEffect } from 'react';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { broadcastStarted } from '@/state/live/hostRequests';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useLiveId } from './useLiveId';

const useOnStreamStart = (run: () => void) => {
  const hasStarted = useAppSelector(streamRecorder.selectors.selectIsStatusStarted);
  const onStart = useEvent(run);
  useEffect(() => {
    if (hasStarted) {
      onStart();
    }
  }, [hasStarted]);
};

export const useSetBroadcastOnStreamStart = () => {
  const liveId = useLiveId();
  const getState = useGetState();
  const report = useAction(broadcastStarted.creators.fetch);
  useOnStreamStart(() => {
    const announcedAt = broadcastStarted.selectors.selectWillBroadcastResponseTimestamp(getState());
    // A show that is resumed after a restart of the app has no such time: the server gets null.
    const connectionDeltaInMs = Date.now() - (announcedAt ?? Number.NaN);
    report({ data: { liveId, connectionDeltaInMs }, showErrorNotification: true });
  });
};

export const useEnableMivoCameraOnStreamStart = () => {
  const setEnabled = useAction(streamRecorder.creators.setMivoCameraEnabled);
  useOnStreamStart(() => setEnabled(true));
};
