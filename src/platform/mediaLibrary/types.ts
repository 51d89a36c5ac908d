/** The phone's gallery. Each call needs its permission first. */
export type MediaLibrary = {
  /** Adds a photo or a video. */
  save(file: { uri: string; name: string }): Promise<void>;
  /** Addresses that an image view can show, also for videos. */
  listNewest(kind: 'photo' | 'video', count: number): Promise<string[]>;
};
