/** The signed-in customer's e-mail, and the record of tokens as it was given. */
export type Secret = { email: string; credentials: object };

/** One secret in the phone's secure storage. Both calls may fail. */
export type Keychain = {
  /** False in a browser, which has no secure storage: `read` then always gives null. */
  isAvailable: boolean;
  read(): Promise<Secret | null>;
  /** `null` removes it. */
  write(secret: Secret | null): Promise<void>;
};
