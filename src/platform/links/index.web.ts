import { OWN_SCHEME, toEvent } from './ownLinks';
import type { LinkEvent, Links } from './types';

const listeners = new Set<(event: LinkEvent) => void>();
let isStartTold = false;

/**
 * Reads the address that the page was opened with, and takes it out of the address bar: it may hold
 * a secret. In a wide window the app stands in a frame, and the bar shows the page around it.
 */
const takeAddress = (): LinkEvent => {
  const { href, pathname, search } = window.location;
  if (pathname === '/') {
    return {};
  }
  for (const view of [window, window.parent]) {
    try {
      if (view === window || view.location.href === href) {
        view.history.replaceState(view.history.state, '', '/');
      }
    } catch {
      // The parent page is of another origin.
    }
  }
  return toEvent(`${OWN_SCHEME}${pathname.slice(1)}${search}`);
};

/** In a browser the page's own address is a link like any other. */
export const links: Links = {
  subscribe(onLink) {
    listeners.add(onLink);
    if (!isStartTold) {
      isStartTold = true;
      onLink(takeAddress());
    }
    return () => void listeners.delete(onLink);
  },
  open(url) {
    for (const tell of listeners) {
      tell(toEvent(url));
    }
  },
};
