/** What the phone keeps between runs, as texts by key. Not for secrets. */
export type Storage = {
  readAll(keys: readonly string[]): Promise<Readonly<Record<string, string | null>>>;
  write(key: string, value: string): Promise<void>;
};
