/** The app's own recordings, cuts and copies. */
export type MediaFiles = {
  deleteFile(uri: string): Promise<void>;
  /** The address under which a player or a download finds a queued clip; none until it is known. */
  useClipSource(uri: string | undefined): string | undefined;
};
