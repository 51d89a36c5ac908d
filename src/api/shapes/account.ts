/*
 * Fits the answers about signing in and the customer's account to their record types. `authUser`
 * builds on the person fields that other profiles share, and both `currentUserAnswer` and
 * `profileAnswer` rest on it, the former through a stricter check. A field marked as needed
 * decides whether its record survives; the others may be absent.
 */
import type { EmailCheckAnswer, TokenAnswer, UsernameCheckAnswer } from '../records/auth';
import type {
  AuthUserRecord,
  ClothingSize,
  CurrentUserAnswer,
  Measurement,
  ProfileAnswer,
  Residence,
} from '../records/user';
import { personFields } from './content';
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
} from './shape';

/**
 * An access token alone is enough: the lifetime then becomes 0 and the other two texts get their
 * defaults, so callers needn't check them for undefined.
 */
export const tokenAnswer = record<TokenAnswer>({
  access_token: needed(text),
  expires_in: or(number, 0),
  refresh_token: or(text, ''),
  token_type: or(text, ''),
  is_new_user: flag,
});

/**
 * A flag that is missing or not a boolean stays undefined and doesn't turn into false, so a caller
 * has to tell "no" from "not said".
 */
export const emailCheckAnswer = record<EmailCheckAnswer>({
  isAvailable: flag,
  isDisposable: flag,
  isExisting: flag,
});

export const usernameCheckAnswer = record<UsernameCheckAnswer>({
  available: flag,
  isProfane: flag,
});

/**
 * No field is needed here, so an address with just a city is kept. Null is let through, as the
 * value of a field that has been emptied.
 */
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

/**
 * `personFields` comes first so that an entry below wins under the same name. `_id` is needed even
 * if `id` is there. A size or measurement without a name or a usable value is left out of its
 * list, and the others stay. A size's value may be one text or a list of them. `sizing` takes any
 * text, whereas `feedPreference` drops words other than its two.
 */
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

/**
 * A user without an e-mail fails the whole answer, not just the field.
 */
export const currentUserAnswer = record<CurrentUserAnswer>({
  user: needed(signedInUser),
  liveFittingRoom: nullable(text),
});

/**
 * Uses `authUser` directly, so a profile without an e-mail passes here, and an unfit user merely
 * leaves `user` out.
 */
export const profileAnswer = record<ProfileAnswer>({ user: authUser });

export const avatarAnswer = record<{ data?: { picture?: string } }>({
  data: record({ picture: text }),
});
