import type { Tell } from '../sockets';
import type { Account } from '../world/accounts';
import type { World } from '../world/world';
import { countNames, matchPath, type PathValues, type RoutePath } from './paths';
import { Refusal } from './refusal';
import type { ServiceRequest } from './request';

export type Call<Values = unknown> = ServiceRequest & {
  /** What the path names, decoded. */
  values: Values;
  world: World;
  /** Who asks; null for a guest. */
  account: Account | null;
  tell: Tell;
};

export type Route = { path: RoutePath; answer: (call: Call<never>) => unknown };

/** One path and what the service answers on it. A `Refusal` thrown inside becomes an error answer. */
export const route = <Path extends RoutePath>(
  path: Path,
  answer: (call: Call<PathValues<Path>>) => object | Promise<object>,
): Route => ({ path, answer });

/** The answer of the routes that say no more than this. */
export const DONE = { success: true };

/** The fields of the JSON body. A caller may leave out any of them. */
export const readBody = <Body extends object>({ body }: Pick<Call, 'body'>): Partial<Body> =>
  typeof body === 'object' && body !== null ? body : {};

/** One value of the query as text; empty when it is absent. */
export const readQuery = ({ query }: Pick<Call, 'query'>, name: string) => {
  const value = query[name] ?? '';
  return typeof value === 'string' ? value : (value[0] ?? '');
};

export const signedIn = ({ account }: Pick<Call, 'account'>) => {
  if (!account) {
    throw new Refusal(401, 'AUTH001', 'Please sign in first.');
  }
  return account;
};

/** Finds the route of a request. Where two fit, the one with fewer named values is meant. */
export const createRouter = (routes: readonly Route[]) => {
  const ordered = [...routes].sort((a, b) => countNames(a.path) - countNames(b.path));
  return (method: string, path: string) => {
    for (const { path: pattern, answer } of ordered) {
      const values = matchPath(pattern, method, path);
      if (values) {
        return (call: Omit<Call, 'values'>) => answer({ ...call, values } as Call<never>);
      }
    }
    return null;
  };
};
