import {
  BufferTarget,
  CanvasSource,
  CmafOutputFormat,
  HlsOutputFormat,
  MediaStreamAudioTrackSource,
  Output,
  PathedTarget,
  type Target,
} from 'mediabunny';
import type { StreamConfig } from '@/config/publisher';
import { createCanvas } from '../imageEditor/canvas.web';
import type { Segment } from './ingest';

const SEGMENT_SECONDS = 1;
const AUDIO_BITRATE = 96_000;

export type EncoderOptions = {
  /** Shows the camera. Which camera that is may change at any time. */
  video: HTMLVideoElement;
  microphone: MediaStreamAudioTrack | undefined;
  config: StreamConfig;
  signal: AbortSignal;
  onInit(bytes: ArrayBuffer): void;
  onSegment(segment: Segment): void;
  onFrame(): void;
  onError(error: unknown): void;
};

const getBytes = (target: Target) => (target instanceof BufferTarget ? target.buffer : null);

/** Fills the canvas with the middle of the picture. Between two cameras the last one stays. */
const draw = (context: CanvasRenderingContext2D, video: HTMLVideoElement) => {
  const { width, height } = context.canvas;
  if (video.videoWidth > 0) {
    const scale = Math.max(width / video.videoWidth, height / video.videoHeight);
    const [wide, high] = [scale * video.videoWidth, scale * video.videoHeight];
    context.drawImage(video, (width - wide) / 2, (height - high) / 2, wide, high);
  }
};

const createOutput = ({ onInit, onSegment }: EncoderOptions) => {
  let finished: ArrayBuffer | null = null;
  return new Output({
    target: new PathedTarget('index.m3u8', () => new BufferTarget()),
    format: new HlsOutputFormat({
      segmentFormat: new CmafOutputFormat(),
      targetDuration: SEGMENT_SECONDS,
      live: true,
      maxLiveSegmentCount: 3,
      onInit(target) {
        const bytes = getBytes(target);
        if (bytes) {
          onInit(bytes);
        }
      },
      onSegment(target) {
        finished = getBytes(target);
      },
      // Only the playlist that follows a segment says how long it is.
      onPlaylist(playlist) {
        if (finished) {
          const seconds = Number.parseFloat(playlist.split('#EXTINF:').at(-1) ?? '');
          onSegment({ bytes: finished, seconds });
          finished = null;
        }
      },
    }),
  });
};

/** Encodes camera and microphone into fragmented MP4 until the signal ends it. */
export const encode = async (options: EncoderOptions) => {
  const { video, microphone, config, signal, onFrame, onError } = options;
  const { fps, bitrate } = config;
  const output = createOutput(options);
  const context = createCanvas(config.width, config.height);
  const picture = new CanvasSource(context.canvas, {
    codec: 'avc',
    bitrate,
    keyFrameInterval: SEGMENT_SECONDS,
    latencyMode: 'realtime',
    onEncodedPacket: onFrame,
  });
  output.addVideoTrack(picture, { frameRate: fps });
  if (microphone) {
    // Chromium encodes no AAC.
    const sound = new MediaStreamAudioTrackSource(
      microphone,
      { codec: 'opus', bitrate: AUDIO_BITRATE },
      { timestampBase: 'zero' },
    );
    sound.errorPromise.catch(onError);
    output.addAudioTrack(sound);
  }
  await output.start();

  const startedAt = performance.now();
  let last = -1;
  let isBusy = false;
  const addFrame = async () => {
    const frame = last < 0 ? 0 : Math.round(((performance.now() - startedAt) * fps) / 1000);
    // A frame is left out rather than queued: the picture must keep up with the sound.
    if (!isBusy && frame > last) {
      isBusy = true;
      last = frame;
      draw(context, video);
      await picture.add(frame / fps, 1 / fps);
      isBusy = false;
    }
  };
  // Unlike animation frames, a timer goes on in a hidden tab.
  const timer = setInterval(() => addFrame().catch(onError), 1000 / fps);
  const end = () => {
    clearInterval(timer);
    output.cancel().catch(onError);
  };
  if (signal.aborted) {
    end();
  } else {
    signal.addEventListener('abort', end);
  }
};
