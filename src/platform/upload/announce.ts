import type { AnnounceUpload } from './types';

export const announceUpload: AnnounceUpload = () => () => {};
