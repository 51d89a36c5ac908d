import { locate } from '../mediaFiles/locate';
import type { VideoToolsModule } from './types';

const trimmer = (): typeof import('react-native-video-trim') => require('react-native-video-trim');

/** On Android the trimmer answers with a bare path. */
const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

export const VideoTools: VideoToolsModule = {
  async getVideoMetadata(address) {
    const uri = locate(address);
    const { File }: typeof import('expo-file-system') = require('expo-file-system');
    const { fileType, duration } = await trimmer().isValidFile(uri);
    if (fileType !== 'video') {
      throw Object.assign(new Error(`There is no video in ${uri}`), { code: 'E_NO_VIDEO' });
    }
    return { duration: duration / 1000, bytes: new File(uri).size };
  },

  async trimVideo(uri, { start, end, audio }) {
    const { outputPath } = await trimmer().trim(uri, {
      startTime: Math.round(start * 1000),
      endTime: Math.round(end * 1000),
      removeAudio: !audio,
      // A copy of the stream starts at the key frame before the cut, with what was to be left out.
      enablePreciseTrimming: start > 0,
    });
    return toUri(outputPath);
  },
};
