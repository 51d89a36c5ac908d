import { Config } from '@/config/build';
import { NON_BRANCH_LINK } from '@/platform/links/ownLinks';
import type { LinkParams } from '@/platform/links/types';
import { getFeedReferral, getItemReferral } from '@/routes/referralHashes';
import type { RouteRequest } from '@/routes/service';
import { matchPath, type Texts } from './paths';

/** Where the link itself may stand among what is known of it, the best form first. */
const URL_KEYS = [
  '$canonical_url',
  NON_BRANCH_LINK,
  '$original_url',
  '~referring_link',
  '+referrer',
] as const;

export const getUrl = (params: LinkParams | undefined) =>
  URL_KEYS.map(key => params?.[key]).find(
    (value): value is string => typeof value === 'string' && value !== '',
  );

/** What follows the prefix, without the query. */
const getPath = (link: string) => {
  const [url = ''] = link.split(/[?#]/, 1);
  return Config.URI_PREFIX ? url.replace(new RegExp(Config.URI_PREFIX), '') : url;
};

/** Finds whole segments at a path's start: neither "shop/people" nor "people-tree" has "people". */
const startWith = (segments: string) => new RegExp(`^/?${segments}(?=/|$)`);

const USER_FOLLOW = startWith('user/follow');
const ITEM = startWith('item');
const FEED = startWith('feed');

/** A link by which a customer invites others to follow them. */
export const getIsFollowLink = (link: string) => USER_FOLLOW.test(getPath(link));
export const getIsItemLink = (link: string) => ITEM.test(getPath(link));

/** Who shared a link of the feed or of an item; nothing for other links. */
export const getReferralData = (link: string) => {
  const path = getPath(link);
  const hash = path.slice(path.lastIndexOf('/') + 1);
  if (FEED.test(path)) {
    return getFeedReferral(hash);
  }
  return ITEM.test(path) ? getItemReferral(hash) : undefined;
};

/** Older forms of links, which are still about, and how they are written now. */
const REWRITES = [
  [ITEM, 'feed'],
  [USER_FOLLOW, 'user'],
  [startWith('search'), 'trending/search'],
  [startWith('brands'), 'trending/brands'],
  [startWith('people'), 'trending/people'],
] as const;

export type ParsedLink = {
  /** What follows the prefix, without the query. */
  url: string;
  /** What follows the prefix, with the query. */
  path: string;
  /** The query, and whether someone asks to be followed. */
  params: Readonly<Record<string, string | boolean>>;
};

const decode = (text: string) => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return text;
  }
};

const parseQuery = (query: string): Texts =>
  Object.fromEntries(
    query
      .replace(/^\?/, '')
      .split('&')
      .filter(Boolean)
      .map(pair => {
        const [name = '', ...value] = pair.split('=');
        return [decode(name), decode(value.join('='))];
      }),
  );

export const getParsedUrl = (link: string): ParsedLink => {
  let url = getPath(link);
  for (const [old, current] of REWRITES) {
    url = url.replace(old, current);
  }
  const query = link.match(/^[^?#]*(\?[^#]*)/)?.[1] ?? '';
  return {
    url,
    path: url + query,
    params: { ...parseQuery(query), follow: getIsFollowLink(link) },
  };
};

/** The screen that a link's path opens, with what the path and the query say. */
export const getNavigationAction = ({ url, path }: ParsedLink): RouteRequest | undefined => {
  const match = matchPath(url);
  return (
    match && {
      routeName: match.name,
      params: { ...parseQuery(path.slice(url.length)), ...match.params } as never,
    }
  );
};
