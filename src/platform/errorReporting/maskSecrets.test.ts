/*
 * Pins down what `maskSecrets` blanks, what it must leave alone, and that it copes with circular
 * records and very long texts. The secrets share a few recognisable pieces, so one pattern can
 * search any result for them.
 */
import { maskSecrets } from './maskSecrets';

const jwt = 'eyJhbGciOiJIUzI1NiJ9.eyJpZCI6MX0.c2lnbmF0dXJl';

// The rows differ in where the secret sits: under a telling key, in JSON within a string, in a
// path or query, in an address encoded inside another, or in plain prose.
test.each([
  ['a login header', { headers: { Authorization: 'Bearer s3cret', 'App-Version': '1.0' } }],
  ['a login body', { config: { data: '{"client_id":"a@b.com","client_secret":"s3cret"}' } }],
  ['a body inside a body', JSON.stringify({ data: '{"password":"s3\\"cret"}' })],
  ['the tokens of an answer', { data: { access_token: 's3cret', refresh_token: 's3cret' } }],
  ['an address with a token', 'GET https://api/x?token=s3cret&page=2'],
  ['the address of a new password', 'POST https://api/api/auth/reset/s3cret'],
  ['the address of a gift card', 'post /api/v2/gift/redeem/s3cret'],
  ['the link of a gift card', 'ostivan://redeem-card/s3cret'],
  ['that link with the code in its query', 'ostivan://redeem-card?from=mail&initialValue=s3cret'],
  ['that link inside another', 'https://x.test/?to=ostivan%3A%2F%2Fredeem-card%2Fs3cret'],
  ['a token inside a harmless value', 'https://x.test/?to=/feed?accessToken=s3cret'],
  ['a text about a header', 'Refused: Bearer s3cret'],
  ['the name of a stream', { liveId: 'l1', streamName: 's3cret' }],
  [
    'the channel of a show',
    { options: { ingestUrl: 'https://x.test/s3cret', streamId: 's3cret' } },
  ],
  ['an ingest address in a text', 'No answer from rtmps://x.test:443/app/s3cret'],
  ['the address of a segment', 'PUT http://x.test/ingest/s3cret/1/4'],
  ['the name of a friend who is looked for', "GET https://api/api/user/username/O's3cret"],
  ['a typed ZIP code', 'GET https://api/api/city/s3cret'],
  ['a token on its own', [`socket opened with ${jwt}`]],
])('blanks %s', (_name, value) => {
  const masked = JSON.stringify(maskSecrets(value));
  expect(masked).toContain('[removed]');
  // A secret that is only half removed fails too: `s3` finds its beginning, `cret"` an end left
  // before a quote, and `eyJ` the start of a token.
  expect(masked).not.toMatch(/s3|cret"|eyJ/);
});

test('leaves everything else as it is', () => {
  // Near misses: a key that mentions a token but holds a boolean, a token that is null, and JSON
  // text whose spacing has to survive.
  const report = {
    data: '{"email": "a@b.com"}',
    hasToken: true,
    refresh_token: null,
    status: 401,
    url: '/api/v1/post?page=2',
    list: ['a', undefined],
  };
  expect(maskSecrets(report)).toEqual(report);
});

test('a record that contains itself comes to an end', () => {
  const request: Record<string, unknown> = { password: 's3cret' };
  // A plain recursive walk would never leave this circle, and `JSON.stringify` throws on one, so
  // the masked result must not contain it either.
  request.self = request;
  expect(JSON.stringify(maskSecrets(request))).not.toContain('s3cret');
});

test.each(['iVBORw0KGgo', 'token', 'eyJ-'])('a long text that repeats "%s" takes no time', part => {
  // The text has 240,000 to 660,000 characters. A pattern that scanned the rest again from each
  // repeated part would need quadratic time and miss the limit of one second. With no secret in
  // it, the text must come back unchanged.
  const text = `ostivan://feed/${part.repeat(60_000)}`;
  const start = Date.now();
  expect(maskSecrets(text)).toBe(text);
  expect(Date.now() - start).toBeLessThan(1000);
});
