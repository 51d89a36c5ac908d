import type { Runtime } from './runtime';

export const PLATFORMS = ['android', 'ios'] as const;
export type Platform = (typeof PLATFORMS)[number];

/** What stand-ins work with: the app's JavaScript world, and what the phone holds. */
export type Device = Runtime & {
  os: Platform;
  /** The local service, which is all that the phone can reach. */
  serviceUrl: string;
  storage: Map<string, string>;
  keychain: Map<string, string>;
  /** Behind the lock the app is in the background, and the keychain cannot be read. */
  isLocked: boolean;
  /** By address, such as "file:///photos/look.jpg". */
  files: Map<string, Uint8Array>;
};

/** Native modules by the name that JavaScript asks for. */
export type Modules = Readonly<Record<string, object>>;

/** Modules whose methods all do nothing. */
export const silent = (...names: string[]): Modules =>
  Object.fromEntries(names.map(name => [name, {}]));

/** Libraries read constants either as fields or through `getConstants`. */
export const withConstants = ({ adopt }: Device, values: object = {}) => ({
  ...values,
  getConstants: () => adopt(values),
});
