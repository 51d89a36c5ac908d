import type { LinkEvent } from './types';

export const OWN_SCHEME = 'ostivan://';

/** Where an event holds a link that Branch did not make. */
export const NON_BRANCH_LINK = '+non_branch_link';

export const toEvent = (url: string): LinkEvent => ({
  params: { [NON_BRANCH_LINK]: url },
  uri: url,
});
