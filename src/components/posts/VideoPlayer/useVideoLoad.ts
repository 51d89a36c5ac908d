import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { LiveViewActivity } from '@/api/records/live';
import { useAction, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { trackVideoLoadTime } from '@/platform/analytics/track';
import type { VideoSurfaceProps } from '@/platform/video';
import { video } from '@/state/feed/video';
import { liveViewActivities } from '@/state/live/liveViewActivities';
import { app } from '@/state/shell/app';
import { useViewSessionId } from './viewSession';

type Activity = Extract<keyof typeof liveViewActivities.creators, `set${string}`>;

type Event<Name extends keyof VideoSurfaceProps> =
  NonNullable<VideoSurfaceProps[Name]> extends (event: infer Received) => void ? Received : never;

type Options = {
  progressKey?: string;
  paused: boolean;
  type?: 'live' | 'vod';
  onPause?: () => void;
  onEnd?: () => void;
};

/** Records how a video loads and what is watched of it. */
export const useVideoLoad = ({ progressKey, paused, type, onPause, onEnd }: Options) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const setProgress = useAction(video.creators.setProgress);
  const viewSessionId = useViewSessionId();
  const [loading, setLoading] = useState(true);
  const loadStart = useRef(Date.now());
  const viewTimestamp = useRef(Date.now());
  const lastProgress = useRef<{ currentTime: number; seekableDuration: number }>(undefined);

  const record = useCallback(
    ({ currentTime = 0, seekableDuration = 0 }: Partial<Event<'onProgress'>>) => {
      if (!progressKey) {
        return;
      }
      lastProgress.current = { currentTime, seekableDuration };
      const progressInterval = app.selectors.selectProgressInterval(getState());
      setProgress({
        progressKey,
        currentTime,
        seekableDuration,
        viewTimestamp: viewTimestamp.current,
        ...(type && { type }),
        ...(viewSessionId && {
          viewSessionId,
          ...(progressInterval !== undefined && { progressInterval }),
        }),
      });
    },
    [progressKey, type, viewSessionId, setProgress, getState],
  );

  // A stretch of watching ends with the pause: the next one has a time stamp of its own.
  const onPausedChange = useEvent(() => {
    if (paused) {
      viewTimestamp.current = Date.now();
      onPause?.();
    } else if (!lastProgress.current) {
      record({});
    }
  });
  useEffect(onPausedChange, [paused]);

  /** Logs a player event for a live show's viewing statistics. */
  const noteActivity = useCallback(
    (action: Activity, currentTime: number, data?: LiveViewActivity['data']) => {
      if (progressKey) {
        const report = { progressKey, viewSessionId, type, currentTime, data };
        dispatch(liveViewActivities.creators[action](report));
      }
    },
    [dispatch, progressKey, viewSessionId, type],
  );

  const onLoadStart = useCallback(() => {
    setLoading(true);
    loadStart.current = Date.now();
  }, []);
  const onLoad = useCallback(() => {
    trackVideoLoadTime(Math.trunc((Date.now() - loadStart.current) / 1000));
    setLoading(false);
  }, []);
  const onProgress = useEvent((event: Event<'onProgress'>) => {
    if (!paused) {
      record(event);
    }
  });
  const onBuffer = useCallback(
    ({ isBuffering, currentTime }: Event<'onBuffer'>) => {
      setLoading(isBuffering);
      noteActivity(isBuffering ? 'setLoadingStarted' : 'setLoadingEnded', currentTime);
    },
    [noteActivity],
  );
  const onVideoEnd = useEvent(() => {
    viewTimestamp.current = Date.now();
    onEnd?.();
  });
  const onPlayback = useCallback(
    ({ playing, rx, ry, currentTime }: Event<'onPlaybackChanged'>) =>
      noteActivity(playing ? 'setResumed' : 'setPaused', currentTime, { rx, ry }),
    [noteActivity],
  );
  const onResolution = useCallback(
    ({ rx, ry, currentTime }: Event<'onResolution'>) =>
      noteActivity('setResolution', currentTime, { rx, ry }),
    [noteActivity],
  );
  const onSeek = useCallback(
    ({ time, currentTime }: Event<'onSeek'>) =>
      noteActivity('setJumped', time ?? currentTime, {
        prevVideoTs: 1000 * (lastProgress.current?.currentTime ?? 0),
      }),
    [noteActivity],
  );

  return {
    loading,
    onLoadStart,
    onLoad,
    onProgress,
    onBuffer,
    onVideoEnd,
    onPlayback,
    onResolution,
    onSeek,
  };
};
