/*
 * Keeps the customer's record in the auth fetch slice and answers questions about it. The record
 * arrives through fetchCurrentUser; between those answers, answerHandlers listens to actions of
 * other slices and merges the fields they change into data.user, so screens need not wait for
 * another fetch. Reading goes the other way: the selectors built with fromUser and listFromUser
 * start from selectUser, which puts an empty record in place of a missing one. A guest has no
 * record, so total credits and feed preference come from other slices then.
 */
import { createSelector } from 'reselect';
import { fetchCurrentUser } from '@/api/endpoints/account';
import type {
  AuthUserRecord,
  ClothingSize,
  CurrentUserAnswer,
  Measurement,
  Residence,
} from '@/api/records/account';
import type { CosmeticsPreference, Gender } from '@/api/records/social';
import { app } from '@/state/shell/app';
import { formatAmount } from '@/utils/money';
import { guestVotes } from '../feed/guestVotes';
import {
  type Action,
  type AppState,
  actionType,
  createFetchEpics,
  createFetchSlice,
  type ErrorAction,
  type FetchAction,
  getIsReplayed,
  type Handlers,
  type ResultAction,
  stateActionType,
} from '../kit';
import { mergeMapsOfRecords } from '../kit/immutable';
import {
  CM_UNIT,
  convertCmToFtIn,
  convertInputValueToNumber,
  FT_UNIT,
  formatHeight,
  IN_UNIT,
} from './measurements';
import { PAYMENT_METHOD_CODES } from './paymentMethodCodes';
import { BOTTOM_SIZE, FIELDS, FIELDS_UNITS, JEAN_SIZE, SHOE_SIZE, TOP_SIZE } from './profileFields';
import { getSentFields, type ProfileUpdate, revertUpdateMe, updateMe } from './profileUpdate';
import { createUserSelectors } from './userSelectors';

type User = Partial<AuthUserRecord>;
type State = { data?: CurrentUserAnswer | null };

/**
 * Used while serverSetup is missing or has no pickupCharge. A charge of 0 from the server is kept,
 * because the fallback uses ?? and not ||.
 */
const PICKUP_CHARGE = 9;
const MAX_FAVOURITE_ITEMS = 6;

/** Writes fields of the customer's record, which another slice's request has changed. */
const onUser =
  <Incoming>(getChanges: (user: User, action: Incoming) => User | undefined) =>
  ({ data }: State, action: Incoming) => {
    // Without a record the handler gets an empty user, so it can destructure fields at once. A
    // handler that returns undefined has nothing to write, and then no merge takes place.
    const changes = getChanges(data?.user ?? {}, action);
    return (
      changes && { data: mergeMapsOfRecords<object>(data as never, { user: changes }) as never }
    );
  };

/**
 * The count moves with the fetch action, before the server has answered. A replayed action is
 * skipped, so that one follow is not counted twice. A missing count starts at 0: the first follow
 * gives 1.
 */
const follow = (difference: number) =>
  onUser(({ following }, action: Action) =>
    getIsReplayed(action) ? undefined : { following: (following ?? 0) + difference },
  );

/** Dollars. What the server leaves out, or sends as a text, still adds up. */
const add = (total: unknown, more: unknown) =>
  convertInputValueToNumber(total) + convertInputValueToNumber(more);

/**
 * The stage in the key decides what a handler can read: a fetch action has only what is being
 * sent, while setData has the answer along with its request. updateMe listens to three stages: its
 * fields are written as the request starts, written again from the request if the answer was
 * overtaken, and handed to revertUpdateMe on an error.
 */
const answerHandlers: Handlers<State> = {
  [actionType('votePosts', 'setData')]: onUser(
    (user, { payload }: ResultAction<{ creditAdded?: number }>) => {
      // Votes count in two sums, which must grow by the same amount: with 12.5 in total and 2 from
      // votes, an added 0.5 makes 13 and 2.5.
      const { creditAdded } = payload.data;
      return {
        totalCredits: add(user.totalCredits, creditAdded),
        votesCredit: add(user.votesCredit, creditAdded),
      };
    },
  ),
  [stateActionType('keychain', 'setKeychain')]: onUser(
    (_, { payload }: Action<{ email?: string | null }>) => ({ email: payload?.email ?? null }),
  ),
  [actionType('updateEmail', 'setData')]: onUser(
    (_, { payload }: ResultAction<{ success?: boolean }>) =>
      payload.data.success === true ? { emailVerified: false } : undefined,
  ),
  [actionType('updateMe', 'fetch')]: onUser((_, { payload }: FetchAction<ProfileUpdate>) =>
    updateMe(payload?.data),
  ),
  // The record in such an answer is left out, and fetched again once nothing changes it: after the upload
  // of a picture, for example.
  [actionType('updateMe', 'setData')]: onUser(
    (_, { payload, request }: ResultAction<unknown, ProfileUpdate>) =>
      payload.isOvertaken ? getSentFields(request.payload) : undefined,
  ),
  [actionType('updateMe', 'setError')]: onUser((_, { request }: ErrorAction<ProfileUpdate>) =>
    revertUpdateMe(request.payload?.data),
  ),
  [actionType('followUser', 'fetch')]: follow(1),
  [actionType('unfollowUser', 'fetch')]: follow(-1),
  [actionType('updateAvatar', 'setData')]: onUser(
    (_, { payload }: ResultAction<{ data?: { picture?: string } }>) => ({
      picture: payload.data.data?.picture ?? null,
    }),
  ),
  [actionType('removeAvatar', 'setData')]: onUser(() => ({ picture: null, blurHash: null })),
  [actionType('updateGender', 'setData')]: onUser(
    (_, { request }: ResultAction<unknown, { gender: Gender }>) => ({
      gender: request.payload.gender,
    }),
  ),
  [actionType('redeemGiftCard', 'setData')]: onUser(
    (user, { payload }: ResultAction<{ credits?: number }>) => {
      // A gift card raises the total and the gift part alike; votesCredit stays as it is.
      const { credits } = payload.data;
      return { totalCredits: add(user.totalCredits, credits), credit: add(user.credit, credits) };
    },
  ),
  [actionType('updateSizes', 'setData')]: onUser(
    (_, { request }: ResultAction<unknown, Pick<User, 'sizing' | 'clothingSizes'>>) => ({
      sizing: request.payload.sizing,
      clothingSizes: request.payload.clothingSizes,
    }),
  ),
  [actionType('updateCosmeticsPreference', 'setData')]: onUser(
    (_, { request }: ResultAction<unknown, CosmeticsPreference>) => ({
      cosmeticsPreference: request.payload,
    }),
  ),
};

const slice = createFetchSlice('auth', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchCurrentUser, reads: 'me', newestWins: true }),
  // Hooks the handlers above into this slice's reducer, which is how actions of other slices reach
  // the record.
  extendReducer: () => answerHandlers,
  persisted: {},
});

/**
 * One shared object instead of a new {} per call: the reference stays the same while there is no
 * record, so readers that compare by reference see no change.
 */
const NO_USER: User = {};
const NO_ADDRESS: Residence = {};
/**
 * The lists are inputs of createSelector, which compares them by reference. A fresh [] on each
 * call would make it rebuild the mapped sizes and measurements every time.
 */
const NO_ENTRIES: readonly never[] = [];

/**
 * Covers three gaps at once: data still undefined, data null, and an answer without a user.
 */
const selectUser = (state: AppState): User => slice.selectors.selectData(state)?.user ?? NO_USER;

/**
 * Turns a reader of the user into a selector of the state. Nothing is memoised here, so a reader
 * that builds a new object or array would return a new reference on each call.
 */
const fromUser =
  <Result>(read: (user: User) => Result) =>
  (state: AppState) =>
    read(selectUser(state));

/**
 * Anything but a list counts as an empty one: the record is kept on the phone, and what stops the app
 * once would stop it at every start.
 */
const listFromUser = <Item>(read: (user: User) => readonly Item[] | null | undefined) =>
  fromUser((user): readonly Item[] => {
    const list = read(user);
    return Array.isArray(list) ? list : NO_ENTRIES;
  });

const userSelectors = createUserSelectors(selectUser);
/**
 * The setKeychain handler writes a null email when its payload has none. That alone turns this
 * false, even if other fields of the record are still there.
 */
const selectIsAuthenticated = fromUser(({ email }) => !!email);

const selectAddresses = listFromUser<Residence>(({ residences }) => residences);
/**
 * The first address marked for billing, or undefined; the selectors that use it supply their own
 * empty text.
 */
const findBilling = (state: AppState) => selectAddresses(state).find(({ billing }) => billing);

const selectClothingSizes = listFromUser<ClothingSize>(({ clothingSizes }) => clothingSizes);
/**
 * Asks only whether an entry has that name, whatever its value holds.
 */
const hasSize = (size: string) => (state: AppState) =>
  selectClothingSizes(state).some(({ name }) => name === size);
/**
 * If two entries share a name, the later one wins, as Object.fromEntries overwrites the earlier.
 */
const selectMappedClothingSizes = createSelector(
  selectClothingSizes,
  (sizes): Readonly<Record<string, ClothingSize['value']>> =>
    Object.fromEntries(sizes.map(({ name, value }) => [name, value])),
);
/**
 * A value may be one size or a list, and flat evens that out: 'M' gives "M", ['S', 'M'] gives "S,
 * M", and a size without an entry gives an empty text.
 */
const selectSizesInline = (size: string) => (state: AppState) =>
  [selectMappedClothingSizes(state)[size] ?? []].flat().join(', ');

const selectMeasurements = listFromUser<Measurement>(({ measurements }) => measurements);
/**
 * Looks at the saved entries and not at the form values, where a height is spread over fields with
 * other names.
 */
const hasMeasurement = (measurement: string) => (state: AppState) =>
  selectMeasurements(state).some(({ name }) => name === measurement);

/** A measurement as the fields of its form. */
const toFormValues = ({ name, value, valueFormat }: Measurement): Record<string, string> => {
  const text = String(value);
  if (name !== FIELDS.height) {
    // One field for the value, plus a unit field if FIELDS_UNITS knows the name and a unit was
    // saved. Otherwise the spread gets an empty value and adds nothing.
    const unitField = FIELDS_UNITS[name];
    return { [name]: text, ...(unitField && valueFormat && { [unitField]: valueFormat }) };
  }
  // Feet and inches are separate entries that fill different fields but name the same unit: 5 in
  // FT_UNIT and 7 in IN_UNIT merge into "5" feet, "7" inches and IN_UNIT. A missing or unknown
  // unit is read as centimetres.
  switch (valueFormat) {
    case FT_UNIT:
      return { [FIELDS.heightFt]: text, [FIELDS.heightUnit]: IN_UNIT };
    case IN_UNIT:
      return { [FIELDS.heightIn]: text, [FIELDS.heightUnit]: IN_UNIT };
    default:
      return { [FIELDS.heightCm]: text, [FIELDS.heightUnit]: CM_UNIT };
  }
};
/**
 * Merges the fields of all entries into one object. Where two entries write the same field, the
 * later one wins; an empty list gives {}.
 */
const selectMappedMeasurements = createSelector(
  selectMeasurements,
  (measurements): Readonly<Record<string, string>> =>
    Object.assign({}, ...measurements.map(toFormValues)),
);

/**
 * toFixed turns the sum into a text with two decimals: 12.5 gives "12.50".
 */
const selectUserTotalCredits = fromUser(({ totalCredits }) =>
  convertInputValueToNumber(totalCredits).toFixed(2),
);
/**
 * Without an e-mail there is no customer's sum to show, so guestVotes supplies it.
 */
const selectTotalCredits = (state: AppState) =>
  selectIsAuthenticated(state)
    ? selectUserTotalCredits(state)
    : guestVotes.selectors.selectCredits(state);
const selectTotalCreditsFormatted = (state: AppState) => formatAmount(selectTotalCredits(state));

/**
 * A record without a code counts as paying by credit card, and so does a missing record;
 * isDefaultPayment is then true for CREDIT_CARD alone.
 */
const selectDefaultPaymentMethodCode = fromUser(
  ({ defaultPaymentMethodCode }) => defaultPaymentMethodCode ?? PAYMENT_METHOD_CODES.CREDIT_CARD,
);
const isDefaultPayment = (code: string) => (state: AppState) =>
  selectDefaultPaymentMethodCode(state) === code;

/**
 * The signed-in customer, as the server last described them. The app counts as signed in exactly
 * while the record has an e-mail; the tokens are not asked.
 */
export const auth = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...userSelectors,
    selectUser,
    selectIsAuthenticated,
    selectIsEmailVerified: fromUser(({ emailVerified }) => emailVerified),
    selectAssignedStylist: fromUser(({ assignedStylist }) => assignedStylist),
    selectCardAuthorized: fromUser(({ isCardAuthorized }) => isCardAuthorized),
    selectHasAddress: (state: AppState) => selectAddresses(state).length > 0,
    // Falls back to an empty address, so that readers can take its fields without a check.
    selectShippingAddress: (state: AppState) =>
      selectAddresses(state).find(({ shipping }) => shipping) ?? NO_ADDRESS,
    // Gives -1 when no address is marked for shipping, the case in which selectShippingAddress
    // gives an empty one.
    selectShippingAddressIndex: (state: AppState) =>
      selectAddresses(state).findIndex(({ shipping }) => shipping),
    // A customer without a preference gets null, not the choice made while browsing as a guest.
    selectFeedPreference: (state: AppState) =>
      selectIsAuthenticated(state)
        ? (selectUser(state).feedPreference ?? null)
        : app.selectors.selectAnonymousUserFeedPreference(state),
    selectAddresses,
    /** Dollars: a text for the customer's, a number for a guest's. */
    selectTotalCredits,
    selectUserTotalCredits,
    selectTotalCreditsFormatted,
    // The part before the first dot: "12" if the formatted text is "12.50".
    selectTotalCreditsFormattedIntegers: (state: AppState) =>
      selectTotalCreditsFormatted(state).split('.')[0],
    // The part after the dot, "50" in the same example; undefined if the formatted text has no
    // dot.
    selectTotalCreditsFormattedDecimals: (state: AppState) =>
      selectTotalCreditsFormatted(state).split('.')[1],
    selectInviteCredits: fromUser(({ feedReferralCredit }) => feedReferralCredit),
    selectVotingCredits: fromUser(({ votesCredit }) => votesCredit),
    selectGiftsCredits: fromUser(({ credit }) => credit),
    selectSignUpCredits: fromUser(({ signUpCredit }) => signUpCredit),
    selectProvider: fromUser(({ provider }) => provider),
    // The first word of the short name: "Ann Lee" gives "Ann". Without a short name the result is
    // an empty text.
    selectFirstName: (state: AppState) => userSelectors.selectShortName(state)?.split(' ')[0] ?? '',
    /** Who this is to analytics; after a sign-out, still who it was. */
    selectTrackId: (state: AppState) => {
      // The order matters: trackId first, then the last e-mail from the app slice, which does not
      // depend on this record, then the record's own. Lower case keeps a difference in capitals
      // from making two people of one.
      const { trackId, email } = selectUser(state);
      return (trackId || app.selectors.selectLastEmail(state) || email || '').toLowerCase();
    },
    selectIsPhoneVerified: fromUser(({ phoneVerified }) => phoneVerified),
    selectPhoneVerified: fromUser(({ phoneVerified }) => phoneVerified),
    selectLast4: fromUser(({ last4 }) => last4),
    selectPickupCharge: fromUser(({ serverSetup }) => serverSetup?.pickupCharge ?? PICKUP_CHARGE),
    selectMaxPurchaseCredits: fromUser(user => user.maxPurchaseCreditsPercentage),
    selectHasClothingPreference: fromUser(({ gender }) => !!gender),
    selectHasShirtSize: hasSize(TOP_SIZE),
    selectHasJeansSize: hasSize(JEAN_SIZE),
    selectHasHeight: hasMeasurement(FIELDS.height),
    selectHasWeight: hasMeasurement(FIELDS.weight),
    selectHasDateOfBirth: fromUser(({ dateOfBirth }) => !!dateOfBirth),
    selectDateOfBirth: fromUser(({ dateOfBirth }) => dateOfBirth),
    // Also true for a height saved in feet, because toFormValues names IN_UNIT for both.
    selectIsHeightInInches: (state: AppState) =>
      selectMappedMeasurements(state)[FIELDS.heightUnit] === IN_UNIT,
    /** Every size that may fit, each once. */
    selectProductSizes: createSelector(selectMappedClothingSizes, sizes => [
      ...new Set([TOP_SIZE, BOTTOM_SIZE, JEAN_SIZE, SHOE_SIZE].flatMap(name => sizes[name] ?? [])),
    ]),
    selectClothingSizes,
    selectIsMenClothingType: fromUser(({ gender }) => gender === 'male'),
    selectMappedClothingSizes,
    selectMeasurements,
    selectMappedMeasurements,
    // Strict equality: an id of another type, such as 7 against "7", does not match.
    selectIsMe: (state: AppState, userId: unknown) => userId === selectUser(state)._id,
    // Without a billing address this and the postal code are empty texts, never undefined.
    selectBillingArea: (state: AppState) => findBilling(state)?.area ?? '',
    selectPostalCode: (state: AppState) => findBilling(state)?.postalCode ?? '',
    selectMaxFavouriteItems: fromUser(user => user.maxFavouriteItems ?? MAX_FAVOURITE_ITEMS),
    /** "5ft 7in", whichever unit the height was saved in. */
    selectHeightInlineValue: (state: AppState) => {
      // These names must equal the FIELDS values under which toFormValues stores a height.
      // Centimetres win if present and are converted; otherwise the saved feet and inches go to
      // formatHeight as they are.
      const { heightCm, heightFt, heightIn } = selectMappedMeasurements(state);
      return formatHeight(heightCm ? convertCmToFtIn(heightCm) : [heightFt, heightIn]);
    },
    selectShirtSizesInline: selectSizesInline(TOP_SIZE),
    selectJeansSizesInline: selectSizesInline(JEAN_SIZE),
    selectPhoneNumber: fromUser(({ phoneNumber }) => phoneNumber ?? ''),
    selectJeansSizeUnit: fromUser(({ sizing }) => sizing),
    /** The show that the host can take up again. */
    selectStreamToContinue: (state: AppState) => slice.selectors.selectData(state)?.liveFittingRoom,
    selectDefaultPaymentMethodCode,
    selectIsUserDefaultCardPayment: isDefaultPayment(PAYMENT_METHOD_CODES.CREDIT_CARD),
    selectIsUserDefaultNativePayment: isDefaultPayment(PAYMENT_METHOD_CODES.NATIVE),
    selectIsUserDefaultKlarnaPayment: isDefaultPayment(PAYMENT_METHOD_CODES.KLARNA),
    selectStreamerZixiEnabled: fromUser(({ streamerZixiEnabled }) => streamerZixiEnabled),
    selectIsCreator: fromUser(({ isCreator }) => isCreator),
    selectIsCreatorDashboardEnabled: fromUser(
      ({ serverSetup }) => serverSetup?.isCreatorDashboardEnabled,
    ),
    // Ignores the state: the answer is true for everyone.
    selectIsCustomPlayerEnabled: () => true,
  },
};
