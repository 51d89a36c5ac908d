import type { LinkEvent } from './types';

export const OWN_SCHEME = 'ostivan://';

export const isOwn = (url: unknown): url is string =>
  typeof url === 'string' && url.startsWith(OWN_SCHEME);

/** Where an event holds a link that Branch did not make. */
export const NON_BRANCH_LINK = '+non_branch_link';

export const toEvent = (url: string): LinkEvent => ({
  params: { [NON_BRANCH_LINK]: url },
  uri: url,
});
