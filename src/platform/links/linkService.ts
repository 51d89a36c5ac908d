import { NON_BRANCH_LINK, OWN_SCHEME, toEvent } from './ownLinks';
import type { LinkParams, Links } from './types';

type Branch = {
  subscribe(listeners: {
    onOpenStart(event: { uri?: string | null }): void;
    onOpenComplete(event: { params?: LinkParams; error?: string | null; uri?: string }): void;
  }): () => void;
  openURL(url: string): unknown;
  getLatestReferringParams(): Promise<LinkParams | null>;
};

/** Required lazily: react-native-branch calls its native module as soon as it is loaded. */
const getClient = () => (require('react-native-branch') as { default: Branch }).default;

const isOwn = (url: unknown): url is string => typeof url === 'string' && url.includes(OWN_SCHEME);

/** Links that Branch made, and all others that reach the phone. */
export const linkService: Links = {
  subscribe(onLink) {
    let isTold = false;
    return getClient().subscribe({
      onOpenStart({ uri }) {
        isTold = isOwn(uri);
        if (isOwn(uri)) {
          onLink(toEvent(uri));
        }
      },
      onOpenComplete({ params, error, uri }) {
        // The app's own links come with the start of their opening, unless that was before the app
        // listened.
        if (!isTold || !isOwn(params?.[NON_BRANCH_LINK])) {
          onLink({ params, uri, error: error ?? undefined });
        }
        isTold = false;
      },
    });
  },
  open: url => void getClient().openURL(url),
  getLatestParams: async () => (await getClient().getLatestReferringParams()) ?? {},
  forgetOwnLink: () => void getClient().openURL(''),
  openInApp: () => false,
};
