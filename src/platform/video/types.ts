import type { Ref } from 'react';

export type VideoHandle = {
  /** Seconds from the start. */
  seek(position: number): void;
  seekBy(distance: number): void;
  /** To the newest picture of a live stream. */
  goLive(): void;
};

type PlaybackEvent = { playing: boolean; rx: number; ry: number; currentTime: number };

export type VideoSurfaceProps = {
  ref?: Ref<VideoHandle>;
  uri: string;
  paused: boolean;
  muted: boolean;
  /** Starts over at the end. */
  repeat?: boolean;
  resizeMode?: 'cover' | 'contain';
  isLive?: boolean;
  /** Keeps the stream on the phone for the next time. */
  cache?: boolean;
  /** Milliseconds between two reports of the playing position. */
  progressUpdateInterval?: number;
  onLoadStart?: () => void;
  /** The first frame is on the screen. */
  onLoad?: () => void;
  onProgress?: (event: { currentTime: number; seekableDuration: number }) => void;
  onBuffer?: (event: { isBuffering: boolean; currentTime: number }) => void;
  onPlaybackChanged?: (event: PlaybackEvent) => void;
  onResolution?: (event: Omit<PlaybackEvent, 'playing'>) => void;
  onSeek?: (event: { time: number; currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: { errorException: string; errorString: string }) => void;
  /** Only on iOS. Without it the video plays on, as on Android. */
  onHeadphonesDisconnected?: () => void;
};
