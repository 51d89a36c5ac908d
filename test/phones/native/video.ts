import type { Device } from './device';
import type { ExpoClasses } from './expo';

type Source = { uri?: string; useCaching?: boolean } | null;

/** The player of expo-video: it plays nothing, but refuses what the real one refuses. */
export const createVideoModule = ({ os, faults }: Device, { SharedObject }: ExpoClasses) => {
  let lastId = 0;

  class VideoPlayer extends SharedObject {
    __expo_shared_object_id__ = ++lastId;
    playing = false;
    currentTime = 0;
    duration = 10;
    #source: Source = null;
    constructor(source: Source) {
      super();
      this.#load(source);
    }
    replace(source: Source) {
      this.#load(source);
    }
    #load(source: Source) {
      this.#source = source;
      if (os === 'ios' && source?.useCaching && source.uri?.includes('.m3u8')) {
        faults.push(`iOS cannot play HLS through the cache: ${source.uri}`);
      }
    }
    /** As on iOS, the player takes the source only after it has answered. */
    async replaceAsync(source: Source) {
      setTimeout(() => {
        this.#load(source);
        this.emit('sourceChange', { source });
      });
    }
    async generateThumbnailsAsync(times: number[]) {
      if (!this.#source) {
        faults.push('A player without a source has no thumbnails');
      }
      return times.map(requestedTime => Object.assign(new SharedObject(), { requestedTime }));
    }
    play() {
      this.#setPlaying(true);
    }
    pause() {
      this.#setPlaying(false);
    }
    seekBy(seconds: number) {
      this.currentTime += seconds;
    }
    replay() {
      this.#setPlaying(this.playing);
    }
    #setPlaying(playing: boolean) {
      if (this.isReleased) {
        throw new Error('The player was already released');
      }
      this.playing = playing;
    }
  }

  return { VideoPlayer, VideoThumbnail: class {} };
};
