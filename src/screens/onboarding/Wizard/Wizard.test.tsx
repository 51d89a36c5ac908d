/*
 * Drives the whole wizard over the feed as a customer would, by typing and pressing, against a
 * test service. The outcome is read from four sides: the bodies of the requests, the store, the
 * notices and the analytics events. Which step a test starts at follows from what its customer's
 * profile lacks, so the fixtures decide the path; steps outside that path are set directly in the
 * store.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AuthUserRecord } from '@/api/records/account';
import { track } from '@/platform/analytics/track';
import { places } from '@/platform/places';
import { navigate } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import type { WizardStep } from '@/state/account/wizardSteps';
import { wizard } from '@/state/onboarding/wizard';
import { app } from '@/state/shell/app';
import { aCustomer } from '~/service/builders/aCustomer';
import { openOverFeed } from '~/test/openOverFeed';
import { type } from '~/test/press';
import { eventually } from '~/test/startApp';
import Wizard from '.';

jest.mock('@/platform/analytics/track');
// The mock is shared by the tests, and calls left from an earlier one would show up in
// `getEvents`.
beforeEach(() => jest.mocked(track).mockClear());

const PROFILE = 'PUT /api/user/me/v2';
const SEND_CODE = 'PUT /api/v3/user/phone-number-verification';
const AUSTIN = { area: '12 Main St', city: 'Austin', state: 'TX', postalCode: '78701' };
/**
 * The recipient is Nan, not the Ann of `NAMED`, so that a test can tell whether an address kept
 * its own name or took the customer's.
 */
const HOME = { ...AUSTIN, name: 'Nan', surname: 'Lee', shipping: true, billing: true };
const NAMED = { name: 'Ann', surname: 'Lee' };
/**
 * Has all that the wizard asks for by default; only a required phone number still opens a step.
 */
const COMPLETE = { ...NAMED, gender: 'female' as const, residences: [HOME] };

/**
 * The phone requirement is stored before the wizard opens, since it helps decide which steps there
 * are.
 */
const open = (customer: Partial<AuthUserRecord> = {}, needsPhone = false) =>
  openOverFeed(
    { Wizard },
    {
      signedInAs: aCustomer(customer),
      before: ({ store }) =>
        store.dispatch(app.creators.setData({ isPhoneVerificationForOrderRequired: needsPhone })),
    },
  );
/**
 * Opens as a newcomer and then jumps. The step at which the wizard opened is therefore still the
 * first one, which matters for what it keeps on leaving.
 */
const openAt = async (step: WizardStep) => {
  const opened = await open();
  act(() => void opened.store.dispatch(wizard.creators.setStep(step)));
  return opened;
};

const valueIn = (id: string) => screen.getByTestId(id).props.value;
const nextButton = () => screen.getByTestId('stepSubmitButton');
/**
 * Waits for the button first, because a press on a disabled one does nothing and the test would
 * fail later, far from the cause.
 */
const pressNext = async () => {
  await eventually(() => expect(nextButton()).toBeEnabled());
  await act(async () => void fireEvent.press(nextButton()));
};
/**
 * Any text that the press brings up will do, so some tests pass an error message instead of a
 * title.
 */
const goOnTo = async (title: string) => {
  await pressNext();
  await screen.findByText(title);
};
const getProgress = () => screen.getByRole('progressbar').props['aria-valuenow'];
/**
 * Keeps the events whose names begin with `quiz_` or `add_`, so that those of the rest of the app
 * do not disturb the exact lists.
 */
const getEvents = () => jest.mocked(track).mock.calls.filter(([name]) => /^(quiz|add)_/.test(name));

test('a newcomer walks every step, with the address typed by hand', async () => {
  const { bodiesOf, getRoutes, getNotice, opened, store } = await open();
  screen.getByText('Let’s Get Started');
  expect(getProgress()).toBe(0);
  expect(screen.queryByTestId('BackButton')).toBeNull();
  // With the blanks that keyboards put behind a word.
  type('firstNameInput', 'Ann ');
  type('lastNameInput', 'L ');
  // The blank does not count: a last name of a single letter is refused, and 'Lee ' passes.
  expect(nextButton()).toBeDisabled();
  type('lastNameInput', 'Lee ');
  await goOnTo('Your Shipping Address');
  // Both names go out as one string, without the blanks typed behind them.
  expect(bodiesOf(PROFILE)).toEqual([{ name: 'Ann Lee', clothingSizes: [], measurements: [] }]);
  // One step of the five on this walk is done.
  expect(getProgress()).toBe(20);

  type('addressInput', '12 Main St');
  await goOnTo('Verify Your Shipping Address');
  // The error shows before anything is typed here, as the form validates on mount.
  screen.getByText('Zip code is required');
  // City and state are not typed in this test; they come from the lookup of the ZIP code, and the
  // request below has them.
  type('zipCodeInput', '78701');
  await goOnTo('Products preferences');
  expect(nextButton()).toBeDisabled();
  fireEvent.press(screen.getByText('Women'));
  await goOnTo('Payment Options');
  // The latest update carries the gender and the address together. With no other address around,
  // this one serves for both shipping and billing.
  expect(bodiesOf(PROFILE).at(-1)).toMatchObject({
    gender: 'female',
    residences: [{ ...AUSTIN, ...NAMED, street: '', shipping: true, billing: true }],
  });
  screen.getByText('Skip');
  expect(screen.queryByTestId('BackButton')).toBeNull();

  await pressNext();
  expect(getRoutes()).toEqual(['Feed']);
  expect(opened).toMatchObject([{ name: 'VirtualCloset' }, { name: 'MyClosetToTry' }]);
  expect(getNotice()).toMatch('Your profile is complete');
  // No step is left once the wizard is finished.
  expect(wizard.selectors.selectStep(store.getState())).toBeNull();
  // The whole list is compared, so an extra, missing or reordered event fails the test.
  expect(getEvents()).toEqual([
    ['quiz_loaded', { step: 'fullName' }],
    ['quiz_next_fullName', { firstName: 'Ann', lastName: 'Lee', changed: 'yes' }],
    ['quiz_next_yourAddress', { area: '12 Main St', changed: 'yes' }],
    ['add_shipping_address_success', { context: 'quiz' }],
    ['quiz_next_verifyAddress', { ...AUSTIN, street: '', changed: 'yes' }],
    ['quiz_next_clothingType', { gender: 'female', changed: 'yes' }],
    ['quiz_saved'],
  ]);
});

test('with nothing lacking it closes at once', async () => {
  const { getRoutes } = await open(COMPLETE);
  expect(getRoutes()).toEqual(['Feed']);
  // `toEqual` disregards undefined properties, so this would also hold if the event had no `step`
  // at all.
  expect(getEvents()).toEqual([['quiz_loaded', { step: undefined }]]);
});

test("a picked address takes a street changed by hand, and the customer's name", async () => {
  const parts = {
    street_number: '12',
    route: 'Main St',
    locality: 'Austin',
    administrative_area_level_1: 'Texas',
    postal_code: '78701',
  };
  // Both place calls are replaced: the first offers one suggestion, the second gives the parts of
  // its address.
  jest.spyOn(places, 'suggest').mockResolvedValue([{ place_id: 'p', description: 'Main, Austin' }]);
  jest.spyOn(places, 'fetchDetails').mockResolvedValue({
    address_components: Object.entries(parts).map(([kind, name]) => ({
      long_name: name,
      short_name: name,
      types: [kind],
    })),
  });
  // The name is known, so the wizard opens at the address.
  const { bodiesOf } = await open(NAMED);
  type('addressInput', 'Ma');
  fireEvent.press(await screen.findByText('Main, Austin'));
  // The field takes the number and the route, joined by a blank.
  await eventually(() => expect(valueIn('addressInput')).toBe('12 Main St'));
  // Only the street changes; city, state and ZIP code must stay those of the picked place.
  type('addressInput', '14 Main St');
  await goOnTo('Verify Your Shipping Address');
  expect(valueIn('addressInput')).toBe('14 Main St');
  // The state is 'Texas' because the replaced call gives the full name as the short one too.
  // Arrays must match in length, so this also proves that a single update was sent.
  expect(bodiesOf(PROFILE)).toMatchObject([
    { residences: [{ ...HOME, ...NAMED, area: '14 Main St', state: 'Texas' }] },
  ]);
});

test('other addresses stay, and a shipping address keeps its recipient', async () => {
  const work = { ...AUSTIN, area: '1 Office Rd', billing: true };
  const { bodiesOf } = await open({ ...NAMED, residences: [work, HOME] });
  // Only the gender is lacking, so the wizard opens at the clothing type, and going back leads to
  // the verification of the address.
  fireEvent.press(screen.getByTestId('BackButton'));
  await goOnTo('Products preferences');
  // The shipping address comes first and keeps Nan as its recipient. The other one stays in the
  // list but gives up its billing role.
  expect(bodiesOf(PROFILE)).toMatchObject([
    { residences: [HOME, { ...work, shipping: false, billing: false }] },
  ]);
  // An untouched address is sent all the same; only the event tells that nothing changed.
  expect(track).toHaveBeenCalledWith(
    'quiz_next_verifyAddress',
    expect.objectContaining({ changed: 'no' }),
  );
});

test('a ZIP code blocks the step until it is known; an answer for an older one is dropped', async () => {
  const { service, store } = await openAt('verifyAddress');
  type('addressInput', '12 Main St');
  // Filled in by the answer below, so that the test can settle the first lookup whenever it likes.
  let answerOld = (_answer: object) => {};
  service.answer('GET /api/city/10001', () => new Promise(resolve => (answerOld = resolve)));
  type('zipCodeInput', '10001');
  // The first lookup must have reached the service before the code changes, or there would be no
  // late answer to drop.
  await eventually(() => expect(service.requestsTo('GET /api/city/10001')).toHaveLength(1));
  type('zipCodeInput', '78701');
  await eventually(() => expect(valueIn('cityInput')).toBe('Austin'));
  // New York arrives after Austin. The city is checked further down, where it must still be
  // Austin.
  answerOld({ address: { city: 'New York', state: 'NY' } });
  expect(nextButton()).toBeEnabled();

  type('zipCodeInput', '00000');
  // Blocked at once, before the service has said whether the code exists.
  expect(nextButton()).toBeDisabled();
  await screen.findByText('Please enter a valid zip code');
  // A failed lookup does not wipe the city found before.
  expect(valueIn('cityInput')).toBe('Austin');
  expect(nextButton()).toBeDisabled();
  type('cityInput', ' 1New York 10');
  // Digits and the leading blank go, while the trailing blank stays: ' 1New York 10' becomes 'New
  // York '.
  expect(valueIn('cityInput')).toBe('New York ');
  fireEvent.press(screen.getByTestId('BackButton'));
  // The wizard opened at the name, so what was typed in this later step is not kept.
  expect(wizard.selectors.selectWizard(store.getState())).toEqual({});
});

test('leaving keeps only what was typed in the step at which it opened', async () => {
  const { store, getRoutes } = await open(NAMED);
  type('addressInput', '12 Main St');
  fireEvent.press(screen.getByTestId('BackButton'));
  // The earlier step fills its fields from the profile, although nothing was typed there.
  expect([valueIn('firstNameInput'), valueIn('lastNameInput')]).toEqual(['Ann', 'Lee']);
  await act(async () => fireEvent.press(screen.getByText('Exit')));
  expect(getRoutes()).toEqual(['Feed']);
  expect(wizard.selectors.selectWizard(store.getState())).toEqual({
    yourAddress: { area: '12 Main St' },
  });
  // The first event, which reports the opening, is left out.
  expect(getEvents().slice(1)).toEqual([
    ['quiz_back', { step: 'yourAddress' }],
    ['quiz_aborted', { step: 'fullName' }],
  ]);
});

test('what the profile got since does not give way to what was typed before it', async () => {
  const { store, bodiesOf } = await open();
  // Leaves the wizard, changes the profile by another way, waits until the store has the change,
  // and comes back.
  const changeMeanwhile = async (data: Partial<AuthUserRecord>) => {
    await act(async () => fireEvent.press(screen.getByText('Exit')));
    act(() => void store.dispatch(updateMe.creators.fetch({ data })));
    await eventually(() => expect(auth.selectors.selectUser(store.getState())).toMatchObject(data));
    await act(async () => navigate('Wizard'));
  };
  type('firstNameInput', 'Ann');
  type('lastNameInput', 'Lee');
  await goOnTo('Your Shipping Address');
  await changeMeanwhile({ name: 'Eva Lane' });
  type('addressInput', '12 Main St');
  await goOnTo('Verify Your Shipping Address');
  type('zipCodeInput', '78701');
  await goOnTo('Products preferences');
  const sent = bodiesOf(PROFILE).at(-1);
  // The recipient is the new name, split in two, and not the 'Ann Lee' typed earlier.
  expect(sent).toMatchObject({ residences: [{ ...AUSTIN, name: 'Eva', surname: 'Lane' }] });
  // The typed name must not be sent again either, or it would overwrite the newer one.
  expect(sent).not.toHaveProperty('name');

  await changeMeanwhile({ residences: [{ ...HOME, area: '9 Fir St' }] });
  fireEvent.press(screen.getByTestId('BackButton'));
  // The address now in the profile wins over the '12 Main St' typed before.
  expect(valueIn('addressInput')).toBe('9 Fir St');
});

test('a street that was corrected stays so in both steps', async () => {
  const { bodiesOf } = await open(NAMED);
  const pressBack = () => fireEvent.press(screen.getByTestId('BackButton'));
  type('addressInput', '12 Main St');
  await goOnTo('Verify Your Shipping Address');
  type('addressInput', '14 Main St');
  type('zipCodeInput', '78701');
  await goOnTo('Products preferences');
  // The first press leads to the verification, the second to the street.
  pressBack();
  pressBack();
  expect(valueIn('addressInput')).toBe('14 Main St');
  // Going forward again must not bring back the first street, 12 Main St.
  await goOnTo('Verify Your Shipping Address');
  expect(valueIn('addressInput')).toBe('14 Main St');
  expect(bodiesOf(PROFILE).at(-1)).toMatchObject({ residences: [{ area: '14 Main St' }] });
});

test('a step whose update is refused can be sent again, and one that hangs goes with the next', async () => {
  const { service, store, getNotice, bodiesOf } = await open(NAMED);
  type('addressInput', '12 Main St');
  // Refuses one request only; later ones get the service's usual answer.
  service.answer(PROFILE, { status: 400, body: { message: 'Not now' }, times: 1 });
  await pressNext();
  await eventually(() => expect(getNotice()).toBe('Not now'));

  // This request never gets an answer, so the step stays pending and its button disabled.
  service.answer(PROFILE, { connection: 'endless', times: 1 });
  await pressNext();
  // The refused update and the hanging one.
  await eventually(() => expect(bodiesOf(PROFILE)).toHaveLength(2));
  expect(nextButton()).toBeDisabled();
  // A different update that succeeds takes the waiting step along, and the wizard moves on without
  // another press.
  act(() => void store.dispatch(updateMe.creators.fetch({ data: { feedPreference: 'for-men' } })));
  await screen.findByText('Verify Your Shipping Address');
  expect(valueIn('addressInput')).toBe('12 Main St');
});

describe('the phone', () => {
  test('is verified by one check of its code, also after a failed update', async () => {
    // The phone number is all that is lacking, so the wizard opens there.
    const { service, bodiesOf, getNotice } = await open(COMPLETE, true);
    service.answer(PROFILE, { status: 400, body: { message: 'Not now' }, times: 1 });
    type('phoneInput', '202555014');
    // Nine digits are too few; the tenth enables the button.
    expect(nextButton()).toBeDisabled();
    type('phoneInput', '2025550143');
    await pressNext();
    await eventually(() => expect(getNotice()).toBe('Not now'));
    // The refusal leaves the step as it was, so a second press is enough. The next step shows the
    // number formatted for reading, while the request has it with +1 and no separators.
    await goOnTo('+1 (202) 555-0143');
    expect(bodiesOf(SEND_CODE).at(-1)).toEqual({ phoneNumber: '+12025550143' });

    const code = screen.getByLabelText(/verif/i);
    fireEvent.changeText(code, '9999');
    await pressNext();
    // A wrong code keeps the customer at this step, free to try another.
    await screen.findByText(/^Wrong verification number/);
    fireEvent.changeText(code, '1234');
    // Both presses share one `act`, so no render comes between them to disable the button; the
    // second must still not send another check.
    act(() => {
      fireEvent.press(nextButton());
      fireEvent.press(nextButton());
    });
    await screen.findByText('Payment Options');
    expect(getNotice()).toBe('Your phone number has been successfully verified');
    // The first check, with the code 9999, is left out.
    expect(bodiesOf(`${SEND_CODE}/check`).slice(1)).toEqual([
      { phoneNumber: '+12025550143', verificationCode: '1234' },
    ]);
  });

  test('that gets no code must wait', async () => {
    const { service, bodiesOf, getNotice } = await open(COMPLETE, true);
    // Set without `times`, so sending the code is refused for the whole test.
    service.answer(SEND_CODE, { status: 400, body: { message: 'No such number' } });
    type('phoneInput', '2025550143');
    // The wizard still goes on to the code, where the customer has to wait before asking again.
    await goOnTo('Please try again in 1 minute');
    screen.getByText('No such number');
    expect(getNotice()).toBe('No such number');
    expect(nextButton()).toBeDisabled();
    // A number that got no code is not saved to the profile.
    expect(bodiesOf(PROFILE)).toEqual([]);
  });
});

describe('the steps that no list names', () => {
  test('a jeans size follows its unit, and goes to the sizes', async () => {
    const { bodiesOf } = await openAt('jeansSize');
    // The sizes have to load first. The second press then replaces 26 with 28.
    fireEvent.press(await screen.findByTestId('SizeSelection26'));
    fireEvent.press(screen.getByTestId('SizeSelection28'));
    fireEvent.press(screen.getByText('EU sizes'));
    await pressNext();
    // Switching to EU turns 28 into 36, and the unit goes along as `sizing`. This goes to the
    // measurements, not to the profile.
    await eventually(() =>
      expect(bodiesOf('PUT /api/customer/user-profile/measurements/v2')).toEqual([
        { clothingSizes: [{ name: 'jeansSize', value: ['36'] }], sizing: 'eu' },
      ]),
    );
  });

  test('a height must be whole and in range, in either unit', async () => {
    const { bodiesOf } = await openAt('height');
    type('heightFeetInput', '7');
    // Feet alone are not enough: without inches the press brings up the error instead of a next
    // step.
    await goOnTo('Please enter a valid height.');
    type('heightInchInput', '3');
    screen.getByText('Height value exceeds the limit.');
    expect(nextButton()).toBeDisabled();

    fireEvent.press(screen.getByText('Centimeters'));
    // 7 feet 3 inches are 87 inches, or 220.98 cm, rounded to 221.
    expect(valueIn('heightCmInput')).toBe('221');
    type('heightCmInput', '175');
    fireEvent.press(screen.getByText('Inches'));
    // 175 cm are 68.9 inches, which round to 69: 5 feet and 9 inches.
    expect([valueIn('heightFeetInput'), valueIn('heightInchInput')]).toEqual(['5', '9']);
    await pressNext();
    // One height goes out as two entries of the same name, told apart by their format.
    const measurements = [
      { name: 'height', value: 5, valueFormat: 'ft' },
      { name: 'height', value: 9, valueFormat: 'in' },
    ];
    await eventually(() => expect(bodiesOf(PROFILE)).toMatchObject([{ measurements }]));
  });
});
