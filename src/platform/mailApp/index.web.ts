import type { OpenInbox } from './types';

/** A page can start a new letter, but knows no way to the inbox. */
export const openInbox: OpenInbox = async () => ({ kind: 'noMailApp' });
