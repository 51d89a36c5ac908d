import type { AuthUserRecord } from '@/api/records/account';
import { aCustomer } from '~/service/builders/aCustomer';
import { startApp } from '~/test/startApp';
import { SHIPPING_GATE_STEPS, WIZARD_STEPS } from '../account/wizardSteps';
import { SIGN_OUT } from '../kit';
import { app } from '../shell/app';
import { wizard } from './wizard';

const { setStep, setStepValues, setAddressValues, reset } = wizard.creators;
const of = wizard.selectors;

const ADDRESS = { area: '12 Main St', city: 'Austin', state: 'Texas', postalCode: '78701' };
const BLANK = { name: '', gender: undefined, residences: [], phoneVerified: false };
const KNOWN: Partial<AuthUserRecord> = {
  name: 'Ann van Lee',
  surname: '',
  gender: 'female',
  residences: [{ ...ADDRESS, shipping: true }],
  phoneVerified: false,
};

const open = (customer: Partial<AuthUserRecord>) => startApp({ signedInAs: aCustomer(customer) });

test.each([
  { customer: KNOWN, needsPhone: false, unseen: [], progress: 100 },
  { customer: KNOWN, needsPhone: true, unseen: ['phoneNumber', 'verifyPhone'], progress: 71.43 },
  { customer: BLANK, needsPhone: true, unseen: WIZARD_STEPS.slice(0, 6), progress: 14.29 },
  { customer: BLANK, needsPhone: false, unseen: WIZARD_STEPS.slice(0, 4), progress: 20 },
])('a profile that lacks $unseen', async ({ customer, needsPhone, unseen, progress }) => {
  const { store } = await open(customer);
  store.dispatch(app.creators.setData({ isPhoneVerificationForOrderRequired: needsPhone }));
  const state = store.getState();
  expect(of.selectUnseenSteps(state)).toEqual(unseen);
  expect(of.selectWizardCompleted(state)).toBe(unseen.length === 0);
  expect(of.selectWizardProgress(state)).toBeCloseTo(progress);
  expect(of.selectIsCompleted(state, SHIPPING_GATE_STEPS)).toBe(customer === KNOWN);
});

test.each([
  ['fullName', undefined, 'yourAddress', 0],
  ['clothingType', 'verifyAddress', 'paymentInformation', 60],
  ['paymentInformation', 'clothingType', undefined, 80],
  ['height', undefined, 'fullName', -20],
] as const)('%s stands between %s and %s', async (step, before, after, progress) => {
  const { store } = await open(BLANK);
  store.dispatch(setStep(step));
  const state = store.getState();
  expect([of.selectPrevStep(state), of.selectNextStep(state)]).toEqual([before, after]);
  expect(of.selectStepProgress(state)).toBeCloseTo(progress);
  expect(of.selectHideBackButtonOnLastStep(state)).toBe(!after);
});

test('a form starts from the profile, and then from what was typed', async () => {
  const { store } = await open(KNOWN);
  const valuesOf = (step: Parameters<typeof setStep>[0]) => {
    store.dispatch(setStep(step));
    return of.selectStepValues(store.getState());
  };
  expect(valuesOf('fullName')).toEqual({ firstName: 'Ann', lastName: 'van Lee' });
  expect(valuesOf('yourAddress')).toEqual({ area: '12 Main St' });
  store.dispatch(setStepValues({ area: '14 Main St' }));
  expect(valuesOf('verifyAddress')).toMatchObject({ ...ADDRESS, area: '14 Main St', street: '' });
  expect(valuesOf('yourAddress')).toEqual({ area: '14 Main St' });
});

test('what was typed is laid over the profile that is to be sent', async () => {
  const { store } = await open({
    clothingSizes: [
      { name: 'shirtSize', value: ['S'] },
      { name: 'shoesSize', value: ['8'] },
    ],
    measurements: [
      { name: 'height', value: 160, valueFormat: 'cm' },
      { name: 'weight', value: 60, valueFormat: 'kg' },
    ],
  });
  store.dispatch(setAddressValues({ ...ADDRESS, city: '' }));
  expect(of.selectResidences(store.getState())).toBeNull();
  for (const action of [
    setAddressValues(ADDRESS),
    setStep('fullName'),
    setStepValues({ firstName: 'Ann', lastName: 'Lee' }),
    setStep('tShirtSize'),
    setStepValues({ tshirtSize: ['M'] }),
    setStep('height'),
    setStepValues({ heightUnit: 'cm', heightCm: '170.2', heightFt: '5' }),
  ]) {
    store.dispatch(action);
  }
  const state = store.getState();
  expect(of.selectFullName(state)).toBe('Ann Lee');
  expect(of.selectResidences(state)).toEqual([
    { ...ADDRESS, name: 'Ann', surname: 'Lee', shipping: true, billing: true },
  ]);
  expect(of.selectClothingSizes(state).map(({ value }) => value)).toEqual([['M'], ['8']]);
  expect(of.selectMeasurements(state).map(({ value }) => value)).toEqual([170, 60]);
});

test('typed values outlast a restart; leaving keeps one step’s, and signing out none', async () => {
  const first = await open(BLANK);
  first.store.dispatch(setAddressValues(ADDRESS));
  const store = await first.restart();
  store.dispatch(reset(['yourAddress']));
  expect(of.selectState(store.getState())).toEqual({
    step: null,
    wizard: { yourAddress: ADDRESS },
  });
  store.dispatch({ type: SIGN_OUT });
  expect(of.selectWizard(store.getState())).toEqual({});
});
