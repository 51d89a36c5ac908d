/*
 * Runs a freshly started service through real HTTP requests, and in places through its world
 * directly. Tests set up state by writing to `service.world` or by scripting answers with
 * `service.answer`, then compare what comes back, or what the same world objects now hold.
 * Requests go through `ask` where the answer is JSON, and through plain `fetch` where headers, raw
 * bytes or HTML matter. The order of steps inside a test counts, since votes, looks already seen
 * and scripted answers build up until the next start.
 */
import { aCustomer } from './builders/aCustomer';
import { aPost } from './builders/aPost';
import { type Service, startService } from './startService';
import type { Account } from './world/accounts';

let service: Service;
let ann: Account;

beforeEach(async () => {
  service = await startService();
  // `add` keeps this very customer object, so `ann.user` later shows the credits that votes have
  // added to the starting 3.
  ann = service.world.accounts.add(aCustomer({ totalCredits: 3 }));
});
afterEach(() => service.close());

/**
 * One loose shape for several endpoints. Nothing checks it at run time, so a test may read only
 * the fields that its own endpoint sends.
 */
type Body = {
  creditAdded: number;
  posts: unknown[];
  data: { _id: string }[];
  access_token: string;
};

/**
 * Never rejects for a failed exchange: a refused or cut connection gives `isLost` with a null
 * body. Text that is not JSON ends up there too. `path` has no leading slash, because
 * `service.url` ends with one.
 */
const ask = async (method: 'get' | 'put' | 'post', path: string, body?: object, token?: string) => {
  try {
    const response = await fetch(`${service.url}${path}`, {
      method,
      headers: {
        'Content-Type': 'application/json',
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body: body && JSON.stringify(body),
    });
    const text = await response.text();
    // An answer without a body is passed on as it is, since `JSON.parse` throws on empty text and
    // the answer would then count as lost.
    return { status: response.status, isLost: false, body: (text && JSON.parse(text)) as Body };
  } catch {
    return { status: 0, isLost: true, body: null as unknown as Body };
  }
};

test('a look earns credits once, whatever is sent about it later', async () => {
  const { world } = service;
  world.looks = [aPost({ _id: 'a', recommendedCount: 10, voted: 12 }), aPost({ _id: 'b' })];
  world.votes.policy = [
    { votes: 1, credits: 0.05 },
    { votes: 9, credits: 0.02 },
  ];
  const token = world.accounts.issue(ann).access_token;
  const vote = async (votes: object) => (await ask('put', 'api/v1/post/vote', votes, token)).body;

  const first = await vote({ recommended: ['a'] });
  expect(first.creditAdded).toBe(0.05);
  // `voteResult` is the rounded percentage of recommendations: 11 of 13 gives 85. Changing the
  // vote below leaves `voted` at 13 and gives 10 of 13, so 77.
  expect(first.posts).toMatchObject([
    { recommendedCount: 11, voted: 13, voteResult: 85, myVote: 'recommended' },
  ]);

  expect((await vote({ recommended: ['a'] })).creditAdded).toBe(0);
  // Look a is both disapproved and skipped, and the disapproval stands. It has earned already, so
  // the 0.02 is for b, whose skip counts as a vote but returns no post.
  const changed = await vote({ disapproved: ['a'], skipped: ['a', 'b'] });
  expect(changed.creditAdded).toBe(0.02);
  expect(changed.posts).toMatchObject([
    { recommendedCount: 10, disapprovedCount: 1, voted: 13, voteResult: 77, myVote: 'disapproved' },
  ]);
  expect(ann.user.totalCredits).toBe(3.07);

  world.looks.push(aPost({ _id: 'c' }));
  // The vote is counted although its answer never arrives. Sending it again therefore earns 0,
  // while the total has already risen from 3.07 to 3.09.
  service.answer('PUT /api/v1/post/vote', { connection: 'answerLost', times: 1 });
  expect(await vote({ recommended: ['c'] })).toBeNull();
  expect((await vote({ recommended: ['c'] })).creditAdded).toBe(0);
  expect(ann.user.totalCredits).toBe(3.09);
});

test('an expired token is refused until it is refreshed', async () => {
  const { accounts } = service.world;
  const { access_token, refresh_token } = accounts.issue(ann);
  expect(await ask('get', 'api/user/me/v2', undefined, access_token)).toMatchObject({
    status: 200,
  });

  // Only access tokens are revoked, so the refresh token still works. Each issue gets a later
  // `iat` than the last, even within one millisecond, which keeps the new token clear of the
  // revocation.
  accounts.expireTokens();
  expect(await ask('get', 'api/user/me/v2', undefined, access_token)).toMatchObject({
    status: 401,
    body: { code: 'AUTH450' },
  });
  const { body } = await ask('post', 'api/auth/token', {
    grant_type: 'refresh_token',
    refresh_token,
  });
  expect(await ask('get', 'api/user/me/v2', undefined, body.access_token)).toMatchObject({
    status: 200,
  });
});

test("a customer with the id of one of the world's own takes their place", () => {
  const { accounts } = service.world;
  const own = accounts.find('ann@mivo.test');
  const customer = accounts.add(aCustomer({ _id: own?.user._id }));
  // A token carries just the id, so `toBe` shows that the lookup finds the added account and no
  // longer the one it replaced.
  expect(accounts.identify(accounts.issue(customer).access_token)).toBe(customer);
});

test('the feed goes on with new looks, then with those seen longest ago', async () => {
  const fetchIds = async (body: object) =>
    (await ask('post', 'api/v5/feed', body)).body.data.map(({ _id }) => _id);
  service.world.looks = Array.from({ length: 12 }, (_, index) => aPost({ _id: `p${index}` }));
  const first = await fetchIds({ access: 'public' });
  expect(first).toHaveLength(10);
  // The phone names only what it still has to show.
  const more = await fetchIds({ access: 'public', excludeIds: first.slice(5) });
  // The five excluded looks are p5 to p9. Unseen p10 and p11 come first, then the oldest seen; p4,
  // the one just before the excluded looks, is held back as well.
  expect(more).toEqual(['p10', 'p11', 'p0', 'p1', 'p2', 'p3']);
  expect((await fetchIds({ access: 'public', includeIds: ['p7'] }))[0]).toBe('p7');

  service.world.looks = [aPost({ _id: 'a' }), aPost({ _id: 'b' })];
  expect(await fetchIds({ access: 'public' })).toEqual(['a', 'b']);
  expect(await fetchIds({ access: 'public', excludeIds: ['b'] })).toEqual([]);
});

// The file has ten bytes, numbered 0 to 9. An end past the last byte is cut to 9, `-3` means the
// last three, and a start at 10 cannot be met, hence 416.
test.each([
  ['bytes=0-1', 206, 'bytes 0-1/10', '01'],
  ['bytes=7-', 206, 'bytes 7-9/10', '789'],
  ['bytes=-3', 206, 'bytes 7-9/10', '789'],
  ['bytes=5-99', 206, 'bytes 5-9/10', '56789'],
  ['bytes=10-', 416, 'bytes */10', ''],
])('a player that seeks with %s gets that part', async (Range, status, contentRange, text) => {
  const path = await service.world.uploads.keep(new Blob(['0123456789']));
  const response = await fetch(new URL(path, service.url), { headers: { Range } });
  expect(response.status).toBe(status);
  expect(response.headers.get('content-range')).toBe(contentRange);
  expect(await response.text()).toBe(text);
});

test('answers set for some requests come first, in their order, then the lasting one', async () => {
  service.answer('GET /api/config', { inviteCredits: 1 });
  service.answer('GET /api/config', { status: 503, times: 1 });
  service.answer('GET /api/config', { status: 400, body: { code: 'X1' }, times: 1 });
  const askConfig = () => ask('get', 'api/config');
  expect(await askConfig()).toMatchObject({ status: 503, body: '' });
  expect(await askConfig()).toMatchObject({ status: 400, body: { code: 'X1' } });
  expect(await askConfig()).toMatchObject({ status: 200, body: { inviteCredits: 1 } });

  service.answer('GET /api/config', { connection: 'lost', times: 1 });
  expect((await askConfig()).isLost).toBe(true);
  await service.vanish();
  expect((await askConfig()).isLost).toBe(true);
  await service.comeBack();
  // The four are the 503, the 400, the 200 and the lost one, which is recorded before its
  // connection is cut. The request made while the service was away never reached it.
  expect(service.requestsTo('GET /api/config')).toHaveLength(4);
  expect(await askConfig()).toMatchObject({ status: 200 });
});

test.each([
  ['help', 'How can we help?', 'light dark'],
  ['help/price-match-guarantee/', 'Price Match Guarantee', 'light dark'],
  ['terms-static?mobile=true', 'Terms of Service', 'light'],
  ['privacy-static-dark?mobile=true', 'Privacy Policy', 'dark'],
  ['credits-mobile-light?mobile=true', 'Credits', 'light'],
  ['credits-mobile?mobile=true', 'Credits', 'dark'],
])('the web site has the page %s', async (path, title, colorScheme) => {
  const html = await (await fetch(`${service.url}web/${path}`)).text();
  expect(html).toContain(`<title>${title}</title>`);
  expect(html).toContain(`"color-scheme: ${colorScheme}"`);
});
