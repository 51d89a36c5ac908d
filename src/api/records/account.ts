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
  type ValueOf,
  word,
} from '../shape';
import { personFields } from './content';

/** The tokens of a sign-in, a sign-up or a refresh. */
export const tokenAnswer = record({
  access_token: needed(text),
  /** Milliseconds from now. */
  expires_in: or(number, 0),
  refresh_token: or(text, ''),
  token_type: or(text, ''),
  /** Only from Facebook, Google and Apple: this sign-in made the account. */
  is_new_user: flag,
});
export type TokenAnswer = ValueOf<typeof tokenAnswer>;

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

export const emailCheckAnswer = record({
  /** No account has the e-mail yet. */
  isAvailable: flag,
  isDisposable: flag,
  isExisting: flag,
});
export type EmailCheckAnswer = ValueOf<typeof emailCheckAnswer>;

export const usernameCheckAnswer = record({ available: flag, isProfane: flag });
export type UsernameCheckAnswer = ValueOf<typeof usernameCheckAnswer>;

/** An address of the customer. It has no id: the whole list is saved at once. */
export const residence = record({
  name: nullable(text),
  surname: nullable(text),
  /** House number and street. */
  area: nullable(text),
  /** The apartment or unit. */
  street: nullable(text),
  city: nullable(text),
  postalCode: nullable(text),
  state: nullable(text),
  country: nullable(text),
  /** For delivery and pickup. */
  instruction: nullable(text),
  /** The default address for deliveries. */
  shipping: nullable(flag),
  /** The default address for bills. */
  billing: nullable(flag),
});
export type Residence = ValueOf<typeof residence>;

const clothingSize = record({ name: needed(text), value: needed(either(text, list(text))) });
export type ClothingSize = ValueOf<typeof clothingSize>;

/** A height in feet and inches is two entries named "height". */
const measurement = record({ name: needed(text), value: needed(number), valueFormat: text });
export type Measurement = ValueOf<typeof measurement>;

const authUser = record({
  ...personFields,
  _id: needed(text),
  id: text,
  emailVerified: nullable(flag),
  phoneVerified: nullable(flag),
  phoneNumber: nullable(text),
  /** The customer's identity in analytics. */
  trackId: nullable(text),
  provider: nullable(text),
  /** The stylist that the chat talks to. */
  assignedStylist: nullable(text),
  isCardAuthorized: nullable(flag),
  last4: nullable(text),
  feedPreference: nullable(oneOf('for-men', 'for-women')),
  residences: nullable(list(residence)),
  /** Dollars, like the next four fields. */
  totalCredits: nullable(number),
  votesCredit: nullable(number),
  credit: nullable(number),
  signUpCredit: nullable(number),
  feedReferralCredit: nullable(number),
  /** The part of an order that credits may pay. */
  maxPurchaseCreditsPercentage: nullable(number),
  serverSetup: nullable(
    record({ pickupCharge: nullable(number), isCreatorDashboardEnabled: nullable(flag) }),
  ),
  clothingSizes: nullable(list(clothingSize)),
  measurements: nullable(list(measurement)),
  /** The unit of the jeans sizes. */
  sizing: nullable(word<'us' | 'eu'>()),
  dateOfBirth: nullable(date),
  maxFavouriteItems: nullable(number),
  defaultPaymentMethodCode: nullable(text),
  streamerZixiEnabled: nullable(flag),
  isCreator: nullable(flag),
  isCustomPlayerEnabled: nullable(flag),
});

/** The signed-in customer. */
export type AuthUserRecord = ValueOf<typeof authUser>;

/** Without an e-mail the app would take the customer for a guest. */
const signedInUser: Shape<AuthUserRecord> = sent => {
  const user = authUser(sent);
  return user?.email ? user : undefined;
};

export const currentUserAnswer = record({
  user: needed(signedInUser),
  /** A show that the signed-in host can take up again. */
  liveFittingRoom: nullable(text),
});
export type CurrentUserAnswer = ValueOf<typeof currentUserAnswer>;

/** The profile's fields that the customer changes; a field that is left out stays. */
export type ProfileChange = Partial<Omit<AuthUserRecord, '_id' | 'id'>>;

export const profileAnswer = record({ user: authUser });
export type ProfileAnswer = ValueOf<typeof profileAnswer>;

export const avatarAnswer = record({ data: record({ picture: text }) });

export type SizesBody = {
  clothingSizes: ClothingSize[];
  sizing?: 'us' | 'eu' | null;
  measurements?: Measurement[];
  isMeasurementsPublic?: boolean;
};

export type DeviceBody = { mobileVersion: string; timezoneOffset: number; deviceID: string };
