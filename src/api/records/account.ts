import {
  date,
  either,
  flag,
  list,
  needed,
  nullable,
  number,
  oneOf,
  or,
  record,
  type Shape,
  text,
} from '../shape';
import type { Sparse } from './common';
import { personFields } from './content';
import type { FeedPreference } from './posts';
import type { PersonFields, UserId } from './social';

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

/** An address of the customer. It has no id: the whole list is saved at once. */
export type Residence = Sparse<{
  name: string;
  surname: string;
  /** House number and street; `street` is the apartment or unit. */
  area: string;
  street: string;
  city: string;
  postalCode: string;
  state: string;
  country: string;
  /** For delivery and pickup. */
  instruction: string;
  /** The default address for either. */
  shipping: boolean;
  billing: boolean;
}>;

export type ClothingSize = { name: string; value: string | string[] };

/** A height in feet and inches is two entries named "height". */
export type Measurement = { name: string; value: number; valueFormat?: string };

/** The signed-in customer. */
export type AuthUserRecord = { _id: UserId; id?: string } & PersonFields &
  Sparse<{
    emailVerified: boolean;
    phoneVerified: boolean;
    phoneNumber: string;
    /** The customer's identity in analytics. */
    trackId: string;
    provider: string;
    /** The stylist that the chat talks to. */
    assignedStylist: UserId;
    isCardAuthorized: boolean;
    last4: string;
    feedPreference: FeedPreference;
    residences: Residence[];
    /** Dollars, like the next four fields. */
    totalCredits: number;
    votesCredit: number;
    credit: number;
    signUpCredit: number;
    feedReferralCredit: number;
    /** The part of an order that credits may pay. */
    maxPurchaseCreditsPercentage: number;
    serverSetup: Sparse<{ pickupCharge: number; isCreatorDashboardEnabled: boolean }>;
    clothingSizes: ClothingSize[];
    measurements: Measurement[];
    /** The unit of the jeans sizes. */
    sizing: 'us' | 'eu';
    dateOfBirth: string;
    maxFavouriteItems: number;
    defaultPaymentMethodCode: string;
    streamerZixiEnabled: boolean;
    isCreator: boolean;
    isCustomPlayerEnabled: boolean;
  }>;

export type CurrentUserAnswer = {
  user: AuthUserRecord;
  /** A show that the signed-in host can take up again. */
  liveFittingRoom?: string | null;
};

/** The profile's fields that the customer changes; a field that is left out stays. */
export type ProfileChange = Partial<Omit<AuthUserRecord, '_id' | 'id'>>;

export type ProfileAnswer = { user?: AuthUserRecord };

export type SizesBody = {
  clothingSizes: ClothingSize[];
  sizing?: 'us' | 'eu' | null;
  measurements?: Measurement[];
  isMeasurementsPublic?: boolean;
};

export type DeviceBody = { mobileVersion: string; timezoneOffset: number; deviceID: string };

export const tokenAnswer = record<TokenAnswer>({
  access_token: needed(text),
  expires_in: or(number, 0),
  refresh_token: or(text, ''),
  token_type: or(text, ''),
  is_new_user: flag,
});

export const emailCheckAnswer = record<EmailCheckAnswer>({
  isAvailable: flag,
  isDisposable: flag,
  isExisting: flag,
});

export const usernameCheckAnswer = record<UsernameCheckAnswer>({
  available: flag,
  isProfane: flag,
});

export const residence = record<Residence>({
  name: nullable(text),
  surname: nullable(text),
  area: nullable(text),
  street: nullable(text),
  city: nullable(text),
  postalCode: nullable(text),
  state: nullable(text),
  country: nullable(text),
  instruction: nullable(text),
  shipping: nullable(flag),
  billing: nullable(flag),
});

const authUser = record<AuthUserRecord>({
  ...personFields,
  _id: needed(text),
  id: text,
  phoneNumber: nullable(text),
  trackId: nullable(text),
  provider: nullable(text),
  assignedStylist: nullable(text),
  last4: nullable(text),
  feedPreference: nullable(oneOf('for-men', 'for-women')),
  sizing: nullable(text),
  defaultPaymentMethodCode: nullable(text),
  dateOfBirth: nullable(date),
  emailVerified: nullable(flag),
  phoneVerified: nullable(flag),
  isCardAuthorized: nullable(flag),
  streamerZixiEnabled: nullable(flag),
  isCreator: nullable(flag),
  isCustomPlayerEnabled: nullable(flag),
  totalCredits: nullable(number),
  votesCredit: nullable(number),
  credit: nullable(number),
  signUpCredit: nullable(number),
  feedReferralCredit: nullable(number),
  maxPurchaseCreditsPercentage: nullable(number),
  maxFavouriteItems: nullable(number),
  residences: nullable(list(residence)),
  serverSetup: nullable(
    record({ pickupCharge: nullable(number), isCreatorDashboardEnabled: nullable(flag) }),
  ),
  clothingSizes: nullable(
    list(record<ClothingSize>({ name: needed(text), value: needed(either(text, list(text))) })),
  ),
  measurements: nullable(
    list(record<Measurement>({ name: needed(text), value: needed(number), valueFormat: text })),
  ),
});

/** Without an e-mail the app would take the customer for a guest. */
const signedInUser: Shape<AuthUserRecord> = sent => {
  const user = authUser(sent);
  return user?.email ? user : undefined;
};

export const currentUserAnswer = record<CurrentUserAnswer>({
  user: needed(signedInUser),
  liveFittingRoom: nullable(text),
});

export const profileAnswer = record<ProfileAnswer>({ user: authUser });

export const avatarAnswer = record<{ data?: { picture?: string } }>({
  data: record({ picture: text }),
});
