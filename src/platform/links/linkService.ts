import { isOwn, NON_BRANCH_LINK } from './ownLinks';
import { phoneLinks } from './phoneLinks';
import type { LinkParams, Links } from './types';

type Branch = {
  subscribe(listeners: {
    onOpenComplete(event: { params?: LinkParams; error?: string | null; uri?: string }): void;
  }): () => void;
  openURL(url: string): unknown;
};

/** Required lazily: react-native-branch calls its native module as soon as it is loaded. */
const getClient = () => (require('react-native-branch') as { default: Branch }).default;

/**
 * Links that Branch made, and all others that reach the phone. The app's own come from the phone
 * alone: Branch would tell of the last one again whenever Android brings the app back to the front.
 */
export const linkService: Links = {
  subscribe(onLink) {
    const stopOwn = phoneLinks.subscribe(event => {
      if (isOwn(event.uri)) {
        onLink(event);
      }
    });
    const stopBranch = getClient().subscribe({
      onOpenComplete({ params, error, uri }) {
        if (!isOwn(params?.[NON_BRANCH_LINK])) {
          onLink({ params, uri, error: error ?? undefined });
        }
      },
    });
    return () => {
      stopOwn();
      stopBranch();
    };
  },
  open(url) {
    if (isOwn(url)) {
      phoneLinks.open(url);
    } else {
      getClient().openURL(url);
    }
  },
};
