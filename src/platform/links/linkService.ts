import { isOwn, NON_BRANCH_LINK } from './ownLinks';
import { phoneLinks } from './phoneLinks';
import type { LinkParams, Links } from './types';

type Branch = {
  default: {
    subscribe(listeners: {
      onOpenComplete(event: { params?: LinkParams; error?: string | null; uri?: string }): void;
    }): () => void;
    openURL(url: string): unknown;
  };
  BranchSubscriber: new (options: {
    checkCachedEvents: boolean;
    onOpenStart(): void;
  }) => { subscribe(): void; unsubscribe(): void };
};

/** Required lazily: react-native-branch calls its native module as soon as it is loaded. */
const load = () => require('react-native-branch') as Branch;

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
    const { default: client, BranchSubscriber } = load();
    // The client listens only once it knows of an earlier answer, and iPhones drop what nobody
    // listens for. With a listener from the start, what comes meanwhile waits for the client.
    const early = new BranchSubscriber({ checkCachedEvents: false, onOpenStart() {} });
    early.subscribe();
    const stopBranch = client.subscribe({
      onOpenComplete({ params, error, uri }) {
        if (!isOwn(params?.[NON_BRANCH_LINK])) {
          onLink({ params, uri, error: error ?? undefined });
        }
      },
    });
    return () => {
      stopOwn();
      stopBranch();
      early.unsubscribe();
    };
  },
  open(url) {
    if (isOwn(url)) {
      phoneLinks.open(url);
    } else {
      load().default.openURL(url);
    }
  },
};
