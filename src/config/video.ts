/** Milliseconds between two reports of the playing position; progress bars animate over the same. */
export const PROGRESS_INTERVAL = 1000;
/** Milliseconds that the upload of one video may take. */
export const UPLOAD_TIMEOUT = 600_000;
/** Playback waits until its buffer is filled rather than stall later. */
export const WAIT_TO_MINIMIZE_STALLING = true;
