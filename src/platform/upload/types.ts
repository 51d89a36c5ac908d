/** What Android shows of an upload among its notifications. */
export type UploadNotification = {
  onProgressTitle: string;
  onErrorTitle: string;
  onErrorMessage: string;
  onCancelledTitle: string;
  onCancelledMessage: string;
};

/** One file with text fields, posted as a multipart form. */
export type Upload = {
  id: string;
  url: string;
  uri: string;
  /** The form field of the file, and the file's type. */
  field: string;
  mimeType: string;
  headers: Record<string, string>;
  parameters: Record<string, string>;
  notification: UploadNotification;
};

/** Who asked for an upload, and what it needs of them while it runs. */
export type Watcher = {
  onProgress: (percent: number) => void;
  /** Ends once the service can be reached, and says whether that had to be waited for. */
  waitForService: () => Promise<boolean>;
};

/** Holds nothing of the request: a failure goes into crash reports, and the headers have a token. */
export type UploadOutcome =
  | { kind: 'completed'; status: number; body: string }
  | { kind: 'failed'; error: string }
  | { kind: 'cancelled' };

/** One go at sending. Fails when no answer comes, and when the signal is given. */
export type Transfer = (
  upload: Upload,
  onProgress: (percent: number) => void,
  signal: AbortSignal,
) => Promise<{ status: number; body: string }>;

/** Shows that an upload runs. Gives the function that tells how it ended. */
export type AnnounceUpload = (
  upload: Pick<Upload, 'notification'>,
) => (outcome: UploadOutcome) => void;
