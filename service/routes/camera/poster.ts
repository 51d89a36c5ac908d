import { execFile } from 'node:child_process';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';

const FIRST_FRAME = ['-frames:v', '1', '-vf', 'scale=-2:720', '-f', 'mjpeg', '-q:v', '4', '-'];

/** The first frame of a video. None where FFmpeg is not installed, or can't read the file. */
export const takePoster = async (video: Blob) => {
  const folder = await mkdtemp(join(tmpdir(), 'poster-'));
  try {
    // A phone's file has its index at the end, so it can't be piped.
    const file = join(folder, 'video.mp4');
    await writeFile(file, Buffer.from(await video.arrayBuffer()));
    // Read as MP4 and nothing else: a playlist could name other files of this machine.
    const input = ['-v', 'error', '-f', 'mp4', '-i', file];
    const { stdout } = await promisify(execFile)('ffmpeg', [...input, ...FIRST_FRAME], {
      encoding: 'buffer',
      timeout: 10_000,
    });
    return stdout.length > 0 ? new Blob([stdout], { type: 'image/jpeg' }) : undefined;
  } catch {
    return undefined;
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
};
