const REMOVED = '[removed]';
/** Whoever knows a stream's name or id, which ends its ingest address, can publish to the show. */
const SECRET_NAMES = 'authorization|token|password|secret|cookie|streamName|streamId|ingestUrl';
const isSecretName = new RegExp(SECRET_NAMES, 'i');

/** `name=value` in addresses and form bodies, where the name says that the value is secret. */
const secretPairs = new RegExp(
  // Begins only where a name begins, and looks into it once: otherwise a long name takes for ever.
  `(?<![\\w-])(?=[\\w-]*(?:${SECRET_NAMES}))([\\w-]+=)[^&\\s"']+`,
  'gi',
);
const bearers = /\b(Bearer\s+)[\w.~+/=-]+/gi;
/** Also matches a first part without the other two, so that it is not searched again and again. */
const webTokens = /\beyJ[\w-]+(\.[\w-]+\.[\w-]*)?/g;
/** The requests and links whose path ends in a secret, or in what somebody types: a name, a ZIP code. */
const secretPaths =
  /((?:auth\/reset|gift\/redeem|redeem-card|new-password|confirm-email|\/ingest|user\/username|api\/city)(?:\/|%(?:25)*2F))[^?#&\s"]+/gi;
const rtmpPaths = /\b(rtmps?:\/\/[^/\s"']+\/)[^\s"']+/gi;
/** A gift card's link may carry the code in its query instead. */
const giftCardQueries = /(redeem-card\/?(?:\?|%(?:25)*3F))[^#\s"']+/gi;

/**
 * Blanks tokens, passwords, login headers, stream names and gift-card codes in what leaves for the crash reporter
 * or analytics, however deep they stand: in records, in JSON bodies and in addresses.
 */
export function maskSecrets<T>(value: T, depth?: number): T;
export function maskSecrets(value: unknown, depth = 10): unknown {
  if (typeof value === 'string') {
    return maskText(value);
  }
  if (typeof value !== 'object' || value === null) {
    return value;
  }
  // The depth limit also stops circular references.
  if (depth === 0) {
    return '[…]';
  }
  if (Array.isArray(value)) {
    return value.map(item => maskSecrets(item, depth - 1));
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      isSecretName.test(name) && isTelling(field) ? REMOVED : maskSecrets(field, depth - 1),
    ]),
  );
}

/** "No token" and "has a token" are worth knowing, and give nothing away. */
const isTelling = (value: unknown) =>
  value !== undefined && value !== null && value !== '' && typeof value !== 'boolean';

function maskText(text: string): string {
  if (/^\s*[[{]/.test(text) && isSecretName.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)));
    } catch {
      // Not JSON after all.
    }
  }
  return text
    .replace(bearers, `$1${REMOVED}`)
    .replace(webTokens, (match, rest) => (rest ? REMOVED : match))
    .replace(secretPairs, `$1${REMOVED}`)
    .replace(giftCardQueries, `$1${REMOVED}`)
    .replace(rtmpPaths, `$1${REMOVED}`)
    .replace(secretPaths, `$1${REMOVED}`);
}
