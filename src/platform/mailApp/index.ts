/*
 * Opens the inbox through react-native-email-link and turns a failure to open it into a result
 * instead of a rejection.
 */
import type { OpenInbox } from './types';

export const openInbox: OpenInbox = async () => {
  const emailLink = require('react-native-email-link') as typeof import('react-native-email-link');
  try {
    await emailLink.openInbox();
    return { kind: 'opened' };
  } catch (error) {
    return { kind: error instanceof emailLink.EmailException ? 'noMailApp' : 'failed' };
  }
};
