import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { LinkEvent, LinkParams } from '@/platform/links/types';

/** The links that reset a password or confirm an e-mail end in a code that only the customer may know. */
const SECRET_LINKS = /((?:new-password|confirm-email)(?:\/|%(?:25)*2F))[^?#&\s"']+/gi;

/** Blanks such codes, wherever in a link's facts they stand. */
const maskCodes = (value: unknown): unknown => {
  if (typeof value === 'string') {
    return value.replace(SECRET_LINKS, '$1[removed]');
  }
  if (Array.isArray(value)) {
    return value.map(maskCodes);
  }
  return typeof value === 'object' && value !== null
    ? Object.fromEntries(Object.entries(value).map(([name, field]) => [name, maskCodes(field)]))
    : value;
};
const mask = (facts: LinkParams) => maskCodes(facts) as LinkParams;

/** `link`: its address as `url`, and what the link service tells of it. */
export const trackDeeplinkHandled = (link: LinkParams) =>
  track(ACTION_NAMES.DEEPLINK_HANDLED, {
    ...mask(Object.fromEntries(Object.entries(link).filter(([name]) => !/^[+$]/.test(name)))),
    deferred: BOOL_MAPPING[`${link['+is_first_session'] === true}`],
  });

export const trackDeeplinkError = ({ uri, params, error }: LinkEvent) =>
  track(ACTION_NAMES.DEEPLINK_ERROR, mask({ uri, params, error }));
