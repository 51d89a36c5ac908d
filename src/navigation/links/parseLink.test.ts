/*
 * Sample links go through the parser and are compared with the request, share hash or referral
 * they should give. Rewriting turns older forms into current paths, and `completeRequest` then
 * reads the whole link again for what that dropped. Nothing is navigated or fetched.
 */
import type { LinkParams } from '@/platform/links/types';
import { getUserReferral } from '@/routes/referralHashes';
import { parseHashLink } from './hashLinks';
import { completeRequest } from './openLink';
import { getNavigationAction, getParsedUrl, getReferralData, getUrl } from './parseLink';

// The prefix is the source of a regular expression, so either form is cut from the front of a
// link.
jest.mock('@/config/buildValues', () => ({
  buildValues: { ENV: 'TEST', URI_PREFIX: '^(https://mivo\\.test/|ostivan://)' },
}));

const open = (path: string) => {
  // The whole link is needed twice: "user/follow/abcd1234" is matched as "user/abcd1234", and only
  // the link still tells that it asks for a follow.
  const link = `https://mivo.test/${path}`;
  const request = getNavigationAction(getParsedUrl(link));
  return request && completeRequest(request, link);
};

// "user/new-password/tok123" also fits the pattern of `UserProfile`, but the pattern with two
// fixed segments is tried first. "brand/acme" has no value to spare for an optional segment, while
// "brand/follow/acme" has one, which `follow` takes.
test.each<[path: string, routeName: string, params: object]>([
  ['feed', 'Feed', {}],
  ['feed/abcd1234?gender=female', 'Feed', { hash: 'abcd1234', gender: 'female' }],
  ['item/abcd1234', 'Feed', { hash: 'abcd1234' }],
  ['order/o1', 'Feedback', { orderId: 'o1' }],
  ['checkout', 'ConfirmOrderSummary', {}],
  ['user/new-password/tok123', 'ForgotPassword', { token: 'tok123' }],
  ['user/abcd1234', 'UserProfile', { hash: 'abcd1234' }],
  ['user/follow/abcd1234', 'UserProfile', { hash: 'abcd1234', preHash: '/user/follow' }],
  ['brand/acme', 'Brand', { brandname: 'acme' }],
  ['brand/follow/acme', 'Brand', { follow: 'follow', brandname: 'acme' }],
  // Older forms of links are rewritten by whole segments only, and at the start.
  ['brand/people-tree', 'Brand', { brandname: 'people-tree' }],
  ['shop/brands', 'NewDiscover', { type: 'brands' }],
  ['brand/item', 'Brand', { brandname: 'item' }],
  ['brand/a%20b?utm=1&empty=&odd', 'Brand', { brandname: 'a b', utm: '1', empty: '', odd: '' }],
  ['shop/women/shoes', 'NewDiscover', { type: 'women', initialValue: 'shoes' }],
  ['payout-refresh', 'MyCreditsEarnings', {}],
  ['payout', 'PayoutModal', {}],
])('"%s" opens %s', (path, routeName, params) => {
  expect(open(path)).toEqual({ routeName, params });
});

test('a path that nothing has, or that is malformed, opens nothing', () => {
  const paths = [
    '',
    'feed/abcd1234/more',
    'nowhere',
    'user',
    'order',
    'brand/%E0%A4%A',
    'brand/%',
    'a/'.repeat(1000),
    'user/'.repeat(1000),
    'constructor',
    '?__proto__=x',
  ];
  // `filter` keeps the paths that did open something, so a failure lists them.
  expect(paths.filter(open)).toEqual([]);
});

// The order of the keys in `URL_KEYS` decides, not their order in the object; empty strings and
// values that are not text are passed over.
test.each<[LinkParams | undefined, string | undefined]>([
  [undefined, undefined],
  [{}, undefined],
  [{ '+referrer': 'r', '+non_branch_link': 'n', $canonical_url: '' }, 'n'],
  [{ $original_url: 7, '~referring_link': 'l' }, 'l'],
])('the address of %j is %s', (params, url) => {
  expect(getUrl(params)).toBe(url);
});

const ID = 'abcd1234';
/**
 * With the kind, the hash and the slash this makes 2 + 8 + 1 + 24 = 35, the longer length that
 * "br" allows.
 */
const PRODUCT = 'p'.repeat(24);

test.each<[link: string, hash: object | undefined]>([
  [`fe${ID}${ID}`, { kind: 'fe', rest: ID + ID }],
  [`fe${ID}`, undefined],
  [`br${ID}`, { kind: 'br', hash: ID, productId: undefined }],
  [`br${ID}/${PRODUCT}`, { kind: 'br', hash: ID, productId: PRODUCT }],
  [`fr${ID}efgh5678`, { kind: 'fr', hash: ID }],
  [`us${ID}?u=other`, { kind: 'us', hash: 'other' }],
  ['go?u=other', { kind: 'go', hash: 'other' }],
  ['go?u=%', { kind: 'go', hash: '%' }],
  [`xx${ID}`, undefined],
  [`co${ID}9`, undefined],
  ['', undefined],
])('the share link "%s"', (link, hash) => {
  // The length is checked without the query, so "go?u=other" counts as 2 and takes its hash from
  // `u`. A lone "%" cannot be decoded and stays as it is.
  const parsed = parseHashLink(getParsedUrl(`ostivan://${link}`));
  if (hash) {
    // Only the fields that a row names are compared.
    expect(parsed).toMatchObject(hash);
  } else {
    expect(parsed).toBeUndefined();
  }
});

test('links say who shared them', () => {
  const site = 'https://mivo.test';
  expect(getReferralData(`${site}/feed/${ID}`)).toEqual({ userHash: ID });
  expect(getReferralData(`${site}/feed/${ID}efgh5678?a=b`)).toEqual({
    postHash: ID,
    authHash: 'efgh5678',
  });
  expect(getReferralData(`${site}/item/${ID}`)).toEqual({ authHash: null, postHash: ID });
  // Without a slash in the path, "feed" itself is passed on as the hash, and names nobody.
  expect(getReferralData(`${site}/feed`)).toEqual({});
  expect(getReferralData(`${site}/brand/feed-me`)).toBeUndefined();

  expect(getUserReferral(ID, 'us')).toEqual({ authHash: ID, userHash: ID });
  expect(getUserReferral(ID, '/user/follow')).toEqual({ authHash: null, userFollowHash: ID });
  expect(getUserReferral(`${ID}efgh5678`)).toEqual({ userHash: ID, authHash: 'efgh5678' });
  expect(getUserReferral(`${ID}efgh5678`, '/user/follow')).toEqual({});
  expect(getUserReferral('', 'us')).toEqual({});
});
