/** What the phone keeps between runs, as texts by key. Not for secrets. */
export type Storage = {
  readAll(keys: readonly string[]): Promise<Readonly<Record<string, string | null>>>;
  write(key: string, value: string): Promise<void>;
  /** Only in a browser, whose windows all have the same entries. */
  windows?: {
    /** Tells of each entry that another window has written. */
    watch(onWrite: (key: string) => void): void;
    /**
     * Gives this window an entry of its own in place of a common one: what a closed window has left there, or
     * else a new one.
     */
    claim(key: string): Promise<string>;
  };
};
