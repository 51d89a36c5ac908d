import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { maskSecrets } from '@/platform/errorReporting/maskSecrets';
import type { LinkEvent, LinkParams } from '@/platform/links/types';

// Links that reset a password, confirm an e-mail or redeem a gift card end in a secret code.

/** `link`: its address as `url`, and what the link service tells of it. */
export const trackDeeplinkHandled = (link: LinkParams) =>
  track(ACTION_NAMES.DEEPLINK_HANDLED, {
    ...maskSecrets(
      Object.fromEntries(Object.entries(link).filter(([name]) => !/^[+$]/.test(name))),
    ),
    deferred: BOOL_MAPPING[`${link['+is_first_session'] === true}`],
  });

export const trackDeeplinkError = ({ uri, params, error }: LinkEvent) =>
  track(ACTION_NAMES.DEEPLINK_ERROR, maskSecrets({ uri, params, error }));
