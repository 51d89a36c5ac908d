/** The tokens of a sign-in, a sign-up or a refresh. */
export type TokenAnswer = {
  access_token: string;
  /** Milliseconds from now. */
  expires_in: number;
  refresh_token: string;
  token_type: string;
  /** Only from Facebook, Google and Apple: this sign-in made the account. */
  is_new_user?: boolean;
};

/** Who invited the customer, and which shared post led here. */
export type ReferralHashes = { userFollowHash?: string | null; feedReferralHash?: string | null };

export type PasswordGrant = ReferralHashes & {
  grant_type: 'client_credentials';
  /** The e-mail. */
  client_id: string;
  client_secret: string;
};

export type RefreshGrant = {
  grant_type: 'refresh_token';
  refresh_token: string;
  /** The e-mail. */
  client_id: string;
};

export type SignUpBody = ReferralHashes & {
  username: string;
  email: string;
  password: string;
  anonymousId?: string | null;
};

export type FacebookBody = ReferralHashes & { anonymousId?: string | null; access_token: string };

export type GoogleBody = ReferralHashes & { anonymousId?: string | null; id_token: string };

export type AppleBody = ReferralHashes & {
  anonymousId?: string | null;
  code: string;
  name?: string;
  surname?: string;
};

export type EmailCheckAnswer = {
  /** No account has the e-mail yet. */
  isAvailable?: boolean;
  isDisposable?: boolean;
  isExisting?: boolean;
};

export type UsernameCheckAnswer = { available?: boolean; isProfane?: boolean };
