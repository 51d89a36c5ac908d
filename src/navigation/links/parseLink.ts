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

const cutQuery = (url: string) => url.split('?', 1)[0] ?? '';

/** Whether a link's path holds these segments, whole: "brand/people-tree" does not hold "people". */
const findSegments = (segments: string) => new RegExp(`/${segments}(?=/|$)`);

const USER_FOLLOW = findSegments('user/follow');

/** Someone asks to be followed. */
export const getIsFollowLink = (url: string) => USER_FOLLOW.test(cutQuery(url));

const ITEM = findSegments('item');
const FEED = findSegments('feed');

export const getIsItemLink = (url: string) => ITEM.test(cutQuery(url));
const getIsFeedLink = (url: string) => FEED.test(cutQuery(url));

/** Who shared a link of the feed or of an item; nothing for other links. */
export const getReferralData = (link: string) => {
  const [url = ''] = link.split(/[?#]/, 1);
  const hash = url.slice(url.lastIndexOf('/') + 1);
  if (getIsFeedLink(url)) {
    return getFeedReferral(hash);
  }
  return getIsItemLink(url) ? getItemReferral(hash) : undefined;
};

/** Older forms of links, which are still about, and how they are written now. */
const REWRITES = [
  [ITEM, '/feed'],
  [USER_FOLLOW, '/user'],
  [findSegments('search'), '/trending/search'],
  [findSegments('brands'), '/trending/brands'],
  [findSegments('people'), '/trending/people'],
] as const;

export type ParsedLink = {
  /** What follows the prefix, without the query. */
  url: string;
  /** The same with it. */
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
  const [whole = ''] = link.split('#', 1);
  let url = cutQuery(whole);
  const query = whole.slice(url.length);
  for (const [old, current] of REWRITES) {
    url = url.replace(old, current);
  }
  if (Config.URI_PREFIX) {
    url = url.replace(new RegExp(Config.URI_PREFIX), '');
  }
  return {
    url,
    path: url + query,
    params: { ...parseQuery(query), follow: getIsFollowLink(whole) },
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
