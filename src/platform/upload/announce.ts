import type { AnnounceUpload } from './types';

/** Only Android shows an upload among its notifications. */
export const announceUpload: AnnounceUpload = () => () => {};
