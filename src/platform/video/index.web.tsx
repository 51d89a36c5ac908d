import type Hls from 'hls.js/light';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { useCurrentRef } from '@/platform/useCurrentRef';
import { attachPlaylist, getIsPlaylist } from './playlist.web';
import type { VideoSurfaceProps } from './types';

export type { VideoHandle, VideoSurfaceProps } from './types';

/**
 * A browser plays nothing with sound before the first touch or key. Until then the video plays
 * silently.
 */
const play = async (video: HTMLVideoElement, getIsMuted: () => boolean) => {
  try {
    await video.play();
  } catch (error) {
    if ((error as DOMException).name !== 'NotAllowedError' || video.muted) {
      // Paused or taken away before it could start.
      return;
    }
    video.muted = true;
    const unmute = () => {
      video.muted = getIsMuted();
    };
    window.addEventListener('pointerdown', unmute, { once: true, capture: true });
    await video.play().catch(() => {});
  }
};

export function VideoSurface({
  ref,
  uri,
  paused,
  muted,
  repeat = false,
  resizeMode = 'cover',
  isLive = false,
  progressUpdateInterval = 1000,
  ...events
}: VideoSurfaceProps) {
  const element = useRef<HTMLVideoElement>(null);
  const hls = useRef<Hls>(undefined);
  const latest = useCurrentRef({ ...events, muted, paused });

  useEffect(() => {
    const video = element.current as HTMLVideoElement;
    const controller = new AbortController();
    const { signal } = controller;
    const on = (name: string, run: () => void) => video.addEventListener(name, run, { signal });
    const getSize = () => ({ rx: video.videoWidth, ry: video.videoHeight });
    const buffer = (isBuffering: boolean) =>
      latest.current.onBuffer?.({ isBuffering, currentTime: video.currentTime });
    const change = (playing: boolean) =>
      latest.current.onPlaybackChanged?.({
        playing,
        ...getSize(),
        currentTime: video.currentTime,
      });

    on('loadstart', () => latest.current.onLoadStart?.());
    on('waiting', () => buffer(true));
    on('playing', () => {
      buffer(false);
      change(true);
    });
    on('pause', () => change(false));
    on('resize', () =>
      latest.current.onResolution?.({ ...getSize(), currentTime: video.currentTime }),
    );
    on('error', () =>
      latest.current.onError?.({
        errorException: String(video.error?.code ?? ''),
        errorString: video.error?.message ?? '',
      }),
    );
    // A looping video never says that it ended: its time jumps back.
    let lastTime = 0;
    on('timeupdate', () => {
      if (video.loop && lastTime - video.currentTime > video.duration / 2) {
        latest.current.onEnd?.();
      }
      lastTime = video.currentTime;
    });
    on('ended', () => latest.current.onEnd?.());

    // The first frame shows only once it was handed to the screen.
    if ('requestVideoFrameCallback' in video) {
      video.requestVideoFrameCallback(() => latest.current.onLoad?.());
    } else {
      on('loadeddata', () => latest.current.onLoad?.());
    }

    if (getIsPlaylist(uri)) {
      const onError: VideoSurfaceProps['onError'] = error => latest.current.onError?.(error);
      void attachPlaylist(video, uri, { signal, onError }).then(player => {
        if (signal.aborted) {
          return;
        }
        hls.current = player;
        // Getting its source has paused the video.
        if (!latest.current.paused) {
          void play(video, () => latest.current.muted);
        }
      });
    } else {
      video.src = uri;
    }
    return () => {
      controller.abort();
      hls.current = undefined;
      // Gives the decoder back at once instead of at the next garbage collection.
      video.removeAttribute('src');
      video.load();
    };
  }, [uri]);

  useEffect(() => {
    const video = element.current as HTMLVideoElement;
    video.muted = muted;
  }, [muted]);

  useEffect(() => {
    const video = element.current as HTMLVideoElement;
    if (paused) {
      video.pause();
      return;
    }
    void play(video, () => latest.current.muted);
    const report = setInterval(() => {
      if (!video.paused && video.readyState > 2) {
        const { currentTime, duration } = video;
        latest.current.onProgress?.({
          currentTime,
          seekableDuration: Number.isFinite(duration) ? duration : 0,
        });
      }
    }, progressUpdateInterval);
    return () => clearInterval(report);
  }, [paused, uri, progressUpdateInterval]);

  // A show that waits in the deck would go on downloading for as long as it is on air.
  useEffect(() => {
    if (paused && isLive) {
      hls.current?.pauseBuffering();
      return () => hls.current?.resumeBuffering();
    }
  }, [paused, isLive]);

  useImperativeHandle(ref, () => {
    const seek = (time: number) => {
      const video = element.current as HTMLVideoElement;
      const { currentTime } = video;
      video.currentTime = time;
      latest.current.onSeek?.({ time, currentTime });
    };
    const goLive = () => {
      const video = element.current;
      if (video?.seekable.length) {
        video.currentTime =
          hls.current?.liveSyncPosition ?? video.seekable.end(video.seekable.length - 1);
      }
    };
    return {
      seek,
      seekBy: distance => seek((element.current?.currentTime ?? 0) + distance),
      goLive,
    };
  }, []);

  return (
    // biome-ignore lint/a11y/useMediaCaption: the looks come without words
    <video
      ref={element}
      playsInline
      // A clip that only waits loads little more than the frame that it shows.
      preload={paused ? 'metadata' : 'auto'}
      loop={repeat}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: resizeMode }}
    />
  );
}
