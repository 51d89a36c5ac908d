/** The social provider's credential, for our server to verify. */
export type TokenProof = { email: string; accessToken: string };
/** Apple tells name and e-mail only the first time. */
export type AppleProof = { code: string; name?: string; surname?: string };

export type Outcome<Proof> =
  | { kind: 'proved'; proof: Proof }
  /** A service that counts this among its errors says so in `message`. */
  | { kind: 'cancelled'; message?: string }
  /** The service knows the customer, but does not vouch for them. */
  | { kind: 'notAuthorized'; state: string }
  | { kind: 'failed'; message: string; notice: string; unexpected?: unknown };

export type SocialProvider<Proof> = {
  /**
   * Shows the service's own sign-in. `onReturn` comes once the customer is back from it, where the
   * proof takes a moment longer.
   */
  signIn(onReturn: () => void): Promise<Outcome<Proof>>;
  /** Forgets the customer, so that the next sign-in asks who it is. Never fails. */
  signOut(): Promise<void>;
};

/** A provider that is unavailable on this platform is absent. */
export type SocialSignIn = {
  readonly apple?: SocialProvider<AppleProof>;
  readonly google?: SocialProvider<TokenProof>;
  readonly facebook?: SocialProvider<TokenProof>;
};
