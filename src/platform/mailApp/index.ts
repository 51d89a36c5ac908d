import type { OpenInbox } from './types';

export const openInbox: OpenInbox = async () => {
  const kit = require('react-native-email-link') as typeof import('react-native-email-link');
  try {
    await kit.openInbox();
    return { kind: 'opened' };
  } catch (error) {
    return { kind: error instanceof kit.EmailException ? 'noMailApp' : 'failed' };
  }
};
