import { AppState, Linking } from 'react-native';
import { toEvent } from './ownLinks';
import type { LinkEvent, Links } from './types';

const listeners = new Set<(event: LinkEvent) => void>();
let isStartTold = false;

/** The links that the phone itself hands to the app. */
export const phoneLinks: Links = {
  subscribe(onLink) {
    listeners.add(onLink);
    const listener = Linking.addEventListener('url', ({ url }) => onLink(toEvent(url)));
    if (!isStartTold) {
      const tell = (url?: string | null) => {
        if (listeners.has(onLink) && !isStartTold) {
          isStartTold = true;
          onLink(url ? toEvent(url) : {});
        }
      };
      Linking.getInitialURL().then(tell, () => tell());
    }
    return () => {
      listeners.delete(onLink);
      listener.remove();
      // Android can close the app's window and keep its JavaScript: the next link starts it anew.
      if (AppState.currentState === 'background') {
        isStartTold = false;
      }
    };
  },
  open(url) {
    for (const tell of listeners) {
      tell(toEvent(url));
    }
  },
};
