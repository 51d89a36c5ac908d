import type { DeviceBody, TokenAnswer } from '@/api/records/account';
import type { CustomerRecord } from '../builders/aCustomer';
import { Refusal } from '../http/refusal';

/** A customer who can sign in. */
export type Account = {
  user: CustomerRecord;
  password: string;
  /** The phone that they last used. */
  device?: Partial<DeviceBody>;
};

type Claims = { sub: string; use: 'access' | 'refresh'; iat: number; exp: number };

const HOUR = 3_600_000;
const EXPIRED = 'AUTH450';

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

const readClaims = (token: string): Claims | null => {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()) as Claims;
  } catch {
    return null;
  }
};

/**
 * Who can sign in, and their tokens. A token carries all that the service needs to know of it, so
 * that the app stays signed in when the local service starts anew. Nobody signs these tokens: they
 * open nothing but this play world.
 */
export const createAccounts = () => {
  let accounts: readonly Account[] = [];
  let tokenLifetime = HOUR;
  let lastIssued = 0;
  let revokedUntil = 0;

  const find = (email: string) =>
    accounts.find(({ user }) => user.email.toLowerCase() === email.trim().toLowerCase());

  const issue = (account: Account): TokenAnswer => {
    lastIssued = Math.max(Date.now(), lastIssued + 1);
    const make = (use: Claims['use'], lifetime: number) => {
      const claims: Claims = {
        sub: account.user._id,
        use,
        iat: lastIssued,
        exp: lastIssued + lifetime,
      };
      return `${encode({ alg: 'none', typ: 'JWT' })}.${encode(claims)}.`;
    };
    return {
      access_token: make('access', tokenLifetime),
      expires_in: tokenLifetime,
      refresh_token: make('refresh', 1000 * HOUR),
      token_type: 'Bearer',
    };
  };

  const readToken = (token: string, use: Claims['use']) => {
    const claims = readClaims(token);
    const account = accounts.find(({ user }) => claims?.use === use && user._id === claims.sub);
    if (!claims || !account) {
      throw new Refusal(401, 'AUTH001', 'Please sign in again.');
    }
    const isRevoked = use === 'access' && claims.iat <= revokedUntil;
    if (isRevoked || claims.exp <= Date.now()) {
      throw new Refusal(401, EXPIRED, 'The session has expired.');
    }
    return account;
  };

  return {
    get all() {
      return accounts;
    },
    find,
    findById: (id: string | undefined) => accounts.find(({ user }) => user._id === id),
    /** Takes the place of an account with the same id: the world has some customers of its own. */
    add(user: CustomerRecord, password = 'welcome1'): Account {
      const account = { user, password };
      accounts = [...accounts.filter(other => other.user._id !== user._id), account];
      return account;
    },
    remove(account: Account) {
      accounts = accounts.filter(other => other !== account);
    },
    issue,
    refresh: (refreshToken: string) => issue(readToken(refreshToken, 'refresh')),
    /** Whose access token it is. Refuses one that has expired or that nobody holds. */
    identify: (accessToken: string) => readToken(accessToken, 'access'),
    /** From now on every access token handed out so far counts as expired. */
    expireTokens() {
      revokedUntil = lastIssued;
    },
    setTokenLifetime(milliseconds: number) {
      tokenLifetime = milliseconds;
    },
  };
};

export type Accounts = ReturnType<typeof createAccounts>;
