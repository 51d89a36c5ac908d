type DownloadedFile = {
  uri: string;
  name: string;
  remove(): Promise<void>;
};

type Request = {
  url: string;
  name: string;
  /** Whole percent. It stays silent when the server doesn't say how long the file is. */
  onProgress: (percent: number) => void;
};

/** Gets a file into the app's cache. Rejects on any answer but the file. */
export type Download = (request: Request) => Promise<DownloadedFile>;
