import { keepClip, readFile } from '../mediaFiles/clips.web';
import type { VideoToolsModule } from './types';

/** Mediabunny is large, and only who records or picks a video needs it. */
const loadEditing = () => import('./editing.web');

export const VideoTools: VideoToolsModule = {
  async getVideoMetadata(uri) {
    const { file, duration } = await readFile(uri);
    // A queued clip is not measured again: code that failed to load would count as a lost file.
    return { duration: duration ?? (await (await loadEditing()).measure(file)), bytes: file.size };
  },

  async trimVideo(uri, cut) {
    const [{ file }, { measure, trim }] = await Promise.all([readFile(uri), loadEditing()]);
    const trimmed = await trim(file, cut);
    return keepClip(trimmed, await measure(trimmed));
  },
};
