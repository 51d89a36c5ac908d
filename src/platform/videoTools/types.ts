/** Seconds from the start of the clip, and whether the cut keeps the sound. */
export type Cut = { start: number; end: number; audio: boolean };

export type VideoToolsModule = {
  /** Seconds and bytes. Fails when the file is missing or holds no video. */
  getVideoMetadata(uri: string): Promise<{ duration: number; bytes: number }>;
  /** Gives a new file, which outlives a restart. The source stays. */
  trimVideo(uri: string, cut: Cut): Promise<string>;
};

/** Frames of a clip side by side, in their order. `onLoad` comes once they are drawn. */
export type VideoThumbnailsProps = {
  src: string;
  width: number;
  height: number;
  onLoad?: () => void;
};
