import { copyText } from '../clipboard/index';
import type { ShareText } from './types';

export const shareText: ShareText = async text => {
  if ('share' in navigator) {
    try {
      await navigator.share({ text });
      return { kind: 'shared' };
    } catch (error) {
      if (error instanceof Error && error.name === 'AbortError') {
        return { kind: 'cancelled' };
      }
      // Some browsers have the sheet and still refuse to open it.
    }
  }
  await copyText(text);
  return { kind: 'copied' };
};
