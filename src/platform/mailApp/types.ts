/** Opens the inbox of the phone's mail app, or of the one that the customer picks. */
export type OpenInbox = () => Promise<{ kind: 'opened' | 'noMailApp' | 'failed' }>;
