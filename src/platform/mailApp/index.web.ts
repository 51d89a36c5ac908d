import type { OpenInbox } from './types';

/** A page can compose an e-mail ("mailto:"), but cannot open the inbox. */
export const openInbox: OpenInbox = async () => ({ kind: 'noMailApp' });
