/*
 * Puts changes to the customer's own account through testInAllWeathers, one row for each story,
 * from profile fields and sizes to the picture, following and a quiz answer. A row's `act` and
 * `next` are functions that give the actions to dispatch, and `expected` and `expectedNext` say
 * what should hold after each. `seen` reads that from the app's store and `held` from the
 * service's account, both cut to one shape so that a single expected value fits either. The
 * helpers before the table build these parts, which leaves a row to name what is its own.
 */
import { convertToFormData } from '@/api/client';
import type { AuthUserRecord } from '@/api/records/account';
import type { CosmeticsPreference } from '@/api/records/social';
import { auth } from '@/state/account/auth';
import { checkPhoneCredentials } from '@/state/account/checkPhoneCredentials';
import type { ProfileUpdate } from '@/state/account/profileUpdate';
import { removeAvatar } from '@/state/account/removeAvatar';
import { updateAvatar } from '@/state/account/updateAvatar';
import { updateCosmeticsPreference } from '@/state/account/updateCosmeticsPreference';
import { updateEmail } from '@/state/account/updateEmail';
import { updateGender } from '@/state/account/updateGender';
import { updateMe } from '@/state/account/updateMe';
import { updateSizes } from '@/state/account/updateSizes';
import { answerQuestion } from '@/state/onboarding/answerQuestion';
import { quizPreferences } from '@/state/onboarding/quizPreferences';
import { followUser, unfollowUser } from '@/state/social/followUser';
import { user } from '@/state/social/user';
import type { CustomerRecord } from '../../service/builders/aCustomer';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

jest.mock('expo-file-system', () => ({
  File: jest.fn(() => ({ bytes: async () => Buffer.from('a picture') })),
}));

/**
 * Gives nothing when the service has no account 'me', hence the `?.` and `&&` where it is used.
 */
const accountOf = ({ service }: WeatherApp) => service.world.accounts.findById('me');

/** A row about some fields of the customer's record, with what they hold before. */
const about = (before: Partial<CustomerRecord>) => {
  // Keeps just the fields named in `before`: with `{ following: 0 }` a whole record shrinks to `{
  // following: 1 }` after a follow. A field that the record lacks stays as a key that holds
  // undefined, and without a record they all do.
  const pick = (user: Partial<AuthUserRecord> = {}) =>
    Object.fromEntries(
      Object.keys(before).map(field => [field, user[field as keyof AuthUserRecord]]),
    );
  // `satisfies` checks these parts but keeps their exact type, so a row that spreads them still
  // counts as having `read`, `seen` and the rest. What a row writes after the spread wins over it.
  return {
    customer: before,
    read: [auth.creators.fetch()],
    readRoute: 'GET /api/user/me/v2',
    seen: state => pick(auth.selectors.selectUser(state)),
    held: app => pick(accountOf(app)?.user),
  } satisfies Partial<Row>;
};

const PROFILE = 'PUT /api/user/me/v2';
/**
 * The data holds just the fields to change, and the others have to survive: after the name 'Eva'
 * the description is still 'Hi'.
 */
const change = (data: ProfileUpdate) => () => [updateMe.creators.fetch({ data })];

/**
 * Addresses are sent as a whole list, with the list before it as `_prevResidencies`: first [home,
 * work] with [home], then all three with [home, work].
 */
const [home, work, lake] = [{ area: 'Home' }, { area: 'Work' }, { area: 'Lake' }];

/**
 * Serves the request and the expected record alike, so the two cannot drift apart.
 */
const shirt = (size: string) => [{ name: 'shirtSize', value: [size] }];
const sizes = (size: string) => () => [
  updateSizes.creators.fetch({ data: { clothingSizes: shirt(size) } }),
];

const gender = (chosen: 'male' | 'female') => () => [
  updateGender.creators.fetch({ data: { gender: chosen } }),
];

/**
 * Takes the whole preference, so the second change repeats the skin type 'Dry' while it turns
 * `isPublic` on.
 */
const cosmetics = (preference: CosmeticsPreference) => () => [
  updateCosmeticsPreference.creators.fetch({ data: preference }),
];

/** As the screens do after a success. */
const fetchMe = ({ store }: WeatherApp) => ({
  // Dispatched only once the change has succeeded, so the record fetched is the one after it. The
  // rows that use this expect fields that their request does not carry, such as `previousEmails`
  // and `phoneVerified`.
  onSuccess: () => void store.dispatch(auth.creators.fetch()),
});
const email = (address: string) => (app: WeatherApp) => [
  updateEmail.creators.fetch({ data: address, ...fetchMe(app) }),
];

const photo = { uri: 'file:///me.png', name: 'me.png', type: 'image/png' };
/**
 * A picture is compared as there or not, so a row need not know the address that an upload gets:
 * '/media/old' gives true; null, an empty text or no record gives false.
 */
const hasPicture = ({ picture }: Partial<AuthUserRecord> = {}) => !!picture;
const avatar = {
  read: [auth.creators.fetch()],
  readRoute: 'GET /api/user/me/v2',
  seen: state => hasPicture(auth.selectors.selectUser(state)),
  held: app => hasPicture(accountOf(app)?.user),
} satisfies Partial<Row>;
const upload = () => [updateAvatar.creators.fetch({ data: convertToFormData({ photo }) })];
const remove = () => [removeAvatar.creators.fetch()];

/** As a profile does: only who is followed, or asked, can be left. */
const toggleFollow = ({ service, store }: WeatherApp) => {
  // The store is read when the actions are asked for, not when the table is built. That lets one
  // function serve as both `act` and `next`.
  const userId = service.world.people[0]?._id ?? '';
  const { isFollowing, requestId } = user.selectors.selectItem(store.getState(), userId) ?? {};
  // A follow that was only requested can be taken back too. In the row, the first call finds
  // neither sign and follows, 0 to 1; the second finds one and leaves, 1 to 0.
  const { creators } = isFollowing || requestId ? unfollowUser : followUser;
  return [creators.fetch({ data: { userId, myUserId: 'me' } })];
};

const PHONE = '+12125550100';

const QUESTION = 'mainSkinConcerns';
/**
 * Takes the answers first and the app later, because the table is built before there is an app.
 */
const answer =
  (...answersIds: string[]) =>
  (app: WeatherApp) => [
    answerQuestion.creators.fetch({
      data: { questionId: QUESTION, answersIds },
      // `seen` reads from quizPreferences and not from the answer just sent, so the question is
      // fetched again after a success.
      onSuccess: () => {
        app.store.dispatch(quizPreferences.creators.fetch({ data: { questionName: QUESTION } }));
      },
    }),
  ];

// `expected` has to name each field given to `about`, changed or not, because both sides are cut
// to exactly those. A row without `next` has no `expectedNext` either.
testInAllWeathers([
  {
    ...about({ name: 'Ada', bioDescription: 'Hi' }),
    name: 'a name is changed, and then the description',
    act: change({ name: 'Eva' }),
    route: PROFILE,
    next: change({ bioDescription: 'Hello' }),
    expected: { name: 'Eva', bioDescription: 'Hi' },
    expectedNext: { name: 'Eva', bioDescription: 'Hello' },
  },
  {
    ...about({ isPublic: true }),
    name: 'the profile is made private, and public again',
    act: change({ isPublic: false }),
    route: PROFILE,
    next: change({ isPublic: true }),
    expected: { isPublic: false },
    expectedNext: { isPublic: true },
  },
  {
    ...about({ feedPreference: 'for-women' }),
    name: 'the feed preference is changed, and changed back',
    act: change({ feedPreference: 'for-men' }),
    route: PROFILE,
    next: change({ feedPreference: 'for-women' }),
    expected: { feedPreference: 'for-men' },
    expectedNext: { feedPreference: 'for-women' },
  },
  {
    ...about({ residences: [home] }),
    name: 'an address is added, and another',
    act: change({ residences: [home, work], _prevResidencies: [home] }),
    route: PROFILE,
    next: change({ residences: [home, work, lake], _prevResidencies: [home, work] }),
    expected: { residences: [home, work] },
    expectedNext: { residences: [home, work, lake] },
  },
  {
    ...about({ clothingSizes: shirt('S') }),
    name: 'sizes are saved, and saved again',
    act: sizes('M'),
    route: 'PUT /api/customer/user-profile/measurements/v2',
    next: sizes('L'),
    expected: { clothingSizes: shirt('M') },
    expectedNext: { clothingSizes: shirt('L') },
  },
  {
    ...about({ gender: 'female' }),
    name: 'a gender is chosen, and chosen back',
    act: gender('male'),
    route: 'PUT /api/user/gender/v1',
    next: gender('female'),
    expected: { gender: 'male' },
    expectedNext: { gender: 'female' },
  },
  {
    ...about({ cosmeticsPreference: { isPublic: false } }),
    name: 'a skin type is chosen, and shown to others',
    act: cosmetics({ isPublic: false, skinType: 'Dry' }),
    route: 'PUT /api/customer/user-profile/cosmetics-preference/v1',
    next: cosmetics({ isPublic: true, skinType: 'Dry' }),
    expected: { cosmeticsPreference: { isPublic: false, skinType: 'Dry' } },
    expectedNext: { cosmeticsPreference: { isPublic: true, skinType: 'Dry' } },
  },
  {
    ...about({ email: 'old@mivo.test', previousEmails: [] }),
    name: 'the e-mail is changed, once',
    act: email('new@mivo.test'),
    route: 'PUT /api/v3/user/update-email',
    expected: { email: 'new@mivo.test', previousEmails: ['old@mivo.test'] },
  },
  {
    ...about({ phoneNumber: null, phoneVerified: false }),
    name: 'a phone number is proved',
    // `act` sends this same number and code, so the message has to be in the outbox before it.
    prepare: ({ service }) => service.world.outbox.send({ to: PHONE, text: '', code: '1234' }),
    act: app => [
      checkPhoneCredentials.creators.fetch({
        data: { phoneNumber: PHONE, verificationCode: '1234' },
        ...fetchMe(app),
      }),
    ],
    route: 'PUT /api/v3/user/phone-number-verification/check',
    expected: { phoneNumber: PHONE, phoneVerified: true },
  },
  {
    ...avatar,
    name: 'a picture is sent, and removed',
    act: upload,
    route: 'POST /api/user/picture',
    next: remove,
    expected: true,
    expectedNext: false,
  },
  {
    ...avatar,
    customer: { picture: '/media/old' },
    name: 'the picture is removed, and another is sent',
    act: remove,
    route: 'DELETE /api/user/picture',
    next: upload,
    expected: false,
    expectedNext: true,
  },
  {
    ...about({ following: 0 }),
    name: 'the customer follows one more, and no longer',
    act: toggleFollow,
    route: 'POST /api/v1/follow/:id',
    next: toggleFollow,
    expected: { following: 1 },
    expectedNext: { following: 0 },
  },
  {
    name: 'a question is answered, and answered anew',
    read: [quizPreferences.creators.fetch({ data: { questionName: QUESTION } })],
    readRoute: 'GET /social/quiz/questions/:name/v1',
    seen: quizPreferences.selectors.selectUserAnswerIds,
    // A missing account and a missing answer both give an empty list, so the result can be
    // compared as a list in either case.
    held: app => {
      const account = accountOf(app);
      return (account && app.service.world.quizAnswers(account).get(QUESTION)) ?? [];
    },
    act: answer('dryness'),
    route: 'POST /social/quiz/questions/:id/answers/v1',
    next: answer('redness'),
    expected: ['dryness'],
    expectedNext: ['redness'],
  },
]);
