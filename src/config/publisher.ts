// What the publisher of a live show reports, and how the recorder judges it.

/** The stream really runs. */
export const STREAM_STATUS_STARTED = 'didStart';
export const STREAM_STATUS_CONNECTED = 'connectionSuccess';
export const STREAM_STATUS_CONNECTION_CLOSED = 'connectionClosed';
export const STREAM_STATUS_CONNECTION_FAILED = 'connectionFailed';
/** Every status that is reported while publishing begins with this. */
export const NET_STREAM_STATUS_PREFIX = 'NetStream';
export const STREAM_STATUS_PUBLISHING = `${NET_STREAM_STATUS_PREFIX}.Publish`;

/** Frames per second below which a stream counts as weak. */
export const STREAM_MIN_QOS_FPS = 15;
/** Milliseconds for which it must stay weak before the host is told. */
export const NO_FPS_OVERLAY_TIMEOUT = 2000;

/** The encoder's settings: pixels, frames per second and bits per second. */
export type StreamConfig = {
  width: number;
  height: number;
  fps: number;
  bitrate: number;
  maxBitrate: number;
  minBitrate: number;
};

export const DEFAULT_STREAM_CONFIG: StreamConfig = {
  width: 608,
  height: 1080,
  fps: 30,
  bitrate: 2_500_000,
  maxBitrate: 3_000_000,
  minBitrate: 800_000,
};
