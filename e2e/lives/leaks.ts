import type { Service } from '../../service/startService';
import type { Output } from './outlets';

/** The secrets that can be told by their form. */
const FORMS = {
  token: /eyJ[\w-]+\.eyJ[\w-]+|\btok_\w+/,
  'card number': /(?<![\w.-])(?:4242|4000|5555|3782)(?:[ -]?\d){11,12}\b/,
  'gift code': /\bGIFT\d\d\b/i,
};

/** The server takes these two secrets in the path of the very request that uses them. */
const TAKEN_IN_PATH = /^(http:\/\/[^/]+\/+(?:api\/v2\/gift\/redeem|ingest)\/)[^/?]+/;

const passwordsIn = (body: unknown) =>
  [...JSON.stringify(body).matchAll(/password\w*":"([^"]+)"/gi)].map(([, password]) => password);

/** The secrets that only the service can name. The requests also know those of a deleted account. */
const getKnownSecrets = ({ world, requests }: Service) => ({
  password: [
    ...world.accounts.all.map(({ password }) => password),
    ...requests.flatMap(({ body }) => (Buffer.isBuffer(body) ? [] : passwordsIn(body))),
  ],
  'stream name': [
    ...world.shows.map(({ liveChannel }) => liveChannel?.options?.ingestUrl?.split('/').at(-1)),
    ...requests.map(({ path }) => /^\/ingest\/([^/]+)/.exec(path)?.[1]),
  ],
});

/** Describes each secret in the outputs, with the text around it. */
export const findLeaks = (outputs: readonly Output[], service: Service) => {
  const known = Object.entries(getKnownSecrets(service)).flatMap(([kind, values]) =>
    [...new Set(values)].flatMap(value =>
      value ? [value, encodeURIComponent(value)].map(secret => ({ kind, secret })) : [],
    ),
  );
  const leaks = outputs.flatMap(({ outlet, text: whole }) => {
    const text = outlet === 'address' ? whole.replace(TAKEN_IN_PATH, '$1') : whole;
    return [
      ...Object.entries(FORMS).map(([kind, form]) => ({ kind, at: text.search(form) })),
      ...known.map(({ kind, secret }) => ({ kind, at: text.indexOf(secret) })),
    ]
      .filter(({ at }) => at >= 0)
      .map(({ kind, at }) => `${kind} in ${outlet}: ${text.slice(Math.max(0, at - 100), at + 50)}`);
  });
  return [...new Set(leaks)];
};
