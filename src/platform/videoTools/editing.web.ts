import {
  BlobSource,
  BufferTarget,
  CanvasSink,
  Conversion,
  Input,
  MATROSKA,
  MP4,
  Mp4OutputFormat,
  Output,
  QTFF,
  WEBM,
} from 'mediabunny';
import { getFrameTimes } from './frames';
import type { Cut } from './types';

const read = async <Result>(file: Blob, use: (input: Input) => Promise<Result>) => {
  const input = new Input({ source: new BlobSource(file), formats: [MP4, QTFF, WEBM, MATROSKA] });
  try {
    return await use(input);
  } finally {
    input.dispose();
  }
};

/** Seconds. A recorder's file doesn't state them, so they are taken from its last frame. */
export const measure = (file: Blob) => read(file, input => input.computeDuration());

export const trim = (file: Blob, { start, end, audio }: Cut) =>
  read(file, async input => {
    const target = new BufferTarget();
    const conversion = await Conversion.init({
      input,
      output: new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target }),
      tracks: 'primary',
      trim: { start, end },
      audio: { discard: !audio },
      // A copy of the stream would only hide what was cut off, and upload it all the same.
      copy: false,
      // Drops the metadata, which may hold the place where the clip was filmed.
      tags: {},
      showWarnings: false,
    });
    const lost = conversion.discardedTracks.find(({ reason }) => reason !== 'discarded_by_user');
    if (lost) {
      const message = `This browser can't cut the clip's ${lost.track.type}`;
      throw Object.assign(new Error(message), { code: lost.reason });
    }
    await conversion.execute();
    if (!target.buffer) {
      throw new Error('The cut is empty');
    }
    return new Blob([target.buffer], { type: 'video/mp4' });
  });

/** Fills the canvas with frames of the clip, from left to right. */
export const drawFrames = (file: Blob, canvas: HTMLCanvasElement) =>
  read(file, async input => {
    const track = await input.getPrimaryVideoTrack();
    if (!track) {
      throw new Error('There is no video in the file');
    }
    const { height } = canvas;
    const times = getFrameTimes(await track.computeDuration(), canvas.width, height);
    const width = Math.ceil(canvas.width / times.length);
    const frames = new CanvasSink(track, { width, height, fit: 'cover', poolSize: 1 });
    let left = 0;
    for await (const frame of frames.canvasesAtTimestamps(times)) {
      if (frame) {
        canvas.getContext('2d')?.drawImage(frame.canvas, left, 0);
      }
      left += width;
    }
  });
