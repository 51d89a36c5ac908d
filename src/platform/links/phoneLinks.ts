import { Linking } from 'react-native';
import { toEvent } from './ownLinks';
import type { Links } from './types';

let isStartTold = false;

/** The links that the phone itself hands to the app. */
export const phoneLinks: Links = {
  subscribe(onLink) {
    let isOver = false;
    const listener = Linking.addEventListener('url', ({ url }) => onLink(toEvent(url)));
    if (!isStartTold) {
      const tell = (url: string | null) => {
        if (!isOver && !isStartTold) {
          isStartTold = true;
          onLink(url ? toEvent(url) : {});
        }
      };
      Linking.getInitialURL().then(tell, () => tell(null));
    }
    return () => {
      isOver = true;
      listener.remove();
    };
  },
  forgetOwnLink: () => {},
  openInApp: () => false,
};
