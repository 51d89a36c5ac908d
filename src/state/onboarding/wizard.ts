import { createSelector } from 'reselect';
import type { AuthUserRecord, ClothingSize, Residence } from '@/api/records/account';
import { splitFullName } from '@/utils/fullName';
import { uniqueBy } from '@/utils/lists';
import { auth } from '../account/auth';
import { getMappedMeasurements, JEAN_US_UNIT } from '../account/measurements';
import { JEAN_SIZE, TOP_SIZE } from '../account/profileFields';
import {
  initialValues,
  PAYMENT_STEP,
  VERIFY_ADDRESS_STEP,
  type WizardStep,
  YOUR_ADDRESS_STEP,
} from '../account/wizardSteps';
import { type AppState, createLocalSlice } from '../kit';
import { wizardCompletion } from './wizardCompletion';

type Height = Partial<Record<'heightUnit' | 'heightCm' | 'heightFt' | 'heightIn', string>>;

/** What one step's form holds: some of these. */
export type StepValues = Residence &
  Height & {
    firstName?: string;
    lastName?: string;
    phoneNumber?: string;
    gender?: AuthUserRecord['gender'] | null;
    jeansStyle?: ClothingSize['value'];
    sizing?: AuthUserRecord['sizing'];
    tshirtSize?: ClothingSize['value'];
  };

type ValuesByStep = Readonly<Partial<Record<WizardStep, StepValues>>>;
type State = { step: WizardStep | null; wizard: ValuesByStep };

const initialState: State = { step: null, wizard: {} };

/** Both address steps show the street, so what is corrected in one holds for the other. */
const shareStreet = (wizard: ValuesByStep, changed: WizardStep): ValuesByStep => {
  const { yourAddress, verifyAddress } = wizard;
  if (changed === YOUR_ADDRESS_STEP && verifyAddress) {
    return { ...wizard, verifyAddress: { ...verifyAddress, area: yourAddress?.area } };
  }
  return changed === VERIFY_ADDRESS_STEP
    ? { ...wizard, yourAddress: { ...yourAddress, area: verifyAddress?.area } }
    : wizard;
};

const slice = createLocalSlice('wizard', {
  initialState,
  persisted: {},
  actions: {
    setStep: (_, step: WizardStep) => ({ step }),
    setStepValues: ({ step, wizard }, values: StepValues) =>
      step ? { wizard: shareStreet({ ...wizard, [step]: values }, step) } : undefined,
    setAddressValues: ({ wizard }, address: Residence) => ({
      wizard: { ...wizard, yourAddress: address, verifyAddress: address },
    }),
    /** Forgets all that was typed, except in the given steps. */
    reset: ({ wizard }, kept: readonly WizardStep[]) => ({
      step: null,
      wizard: Object.fromEntries(
        kept.flatMap(step => (wizard[step] ? [[step, wizard[step]]] : [])),
      ) as ValuesByStep,
    }),
  },
  selectors: {
    selectStep: ({ step }) => step,
    selectIsPaymentStep: ({ step }) => step === PAYMENT_STEP,
    selectWizard: ({ wizard }) => wizard,
    selectYourAddressStepArea: ({ wizard }) => wizard.yourAddress?.area,
    selectFirstName: ({ wizard }) => wizard.fullName?.firstName ?? '',
    selectLastName: ({ wizard }) => wizard.fullName?.lastName ?? '',
    selectClothingType: ({ wizard }) => wizard.clothingType?.gender,
    selectJeansSizeUnit: ({ wizard }) => wizard.jeansSize?.sizing,
  },
});

const { selectStep, selectWizard, selectFirstName, selectLastName } = slice.selectors;
const { selectWizardSteps } = wizardCompletion;
const customer = auth.selectors;

/** -1 while no step of the list is on the screen. */
const selectIndex = (state: AppState) => {
  const step = selectStep(state);
  return step ? selectWizardSteps(state).indexOf(step) : -1;
};
const selectIsLastStep = (state: AppState) =>
  selectIndex(state) === selectWizardSteps(state).length - 1;

const NO_VALUES: StepValues = {};

/** What each form starts with: the profile as far as the server knows it. */
const selectDefaultValues = createSelector(
  [
    customer.selectOnlyFullName,
    customer.selectShippingAddress,
    customer.selectGender,
    customer.selectMappedClothingSizes,
    customer.selectJeansSizeUnit,
    customer.selectMappedMeasurements,
    slice.selectors.selectYourAddressStepArea,
  ],
  (fullName, address, gender, sizes, sizing, measurements, typedArea): ValuesByStep => {
    const { name, surname } = splitFullName(fullName);
    const area = typedArea ?? address.area ?? '';
    return {
      ...initialValues,
      fullName: { firstName: name, lastName: surname },
      yourAddress: { area },
      verifyAddress: { ...initialValues.verifyAddress, ...address, area },
      clothingType: { gender: gender ?? null },
      jeansSize: { jeansStyle: sizes[JEAN_SIZE] ?? [], sizing: sizing ?? JEAN_US_UNIT },
      tShirtSize: { tshirtSize: sizes[TOP_SIZE] ?? [] },
      height: pickHeight({ ...initialValues.height, ...measurements }),
    };
  },
);

const pickHeight = ({ heightUnit, heightCm, heightFt, heightIn }: Height = {}) => ({
  heightUnit,
  heightCm,
  heightFt,
  heightIn,
});

const ofCurrentStep = (state: AppState, values: ValuesByStep) => {
  const step = selectStep(state);
  return step ? values[step] : undefined;
};
const selectStepDefaultValues = (state: AppState) =>
  ofCurrentStep(state, selectDefaultValues(state)) ?? NO_VALUES;

const selectClothingSizes = createSelector(
  [selectWizard, customer.selectClothingSizes],
  ({ jeansSize, tShirtSize }, known): ClothingSize[] => {
    const chosen = [
      { name: JEAN_SIZE, value: jeansSize?.jeansStyle },
      { name: TOP_SIZE, value: tShirtSize?.tshirtSize },
    ].flatMap(({ name, value }) => (value ? [{ name, value }] : []));
    return uniqueBy([...chosen, ...known], ({ name }) => name);
  },
);

const selectMeasurements = createSelector(
  [selectWizard, customer.selectMeasurements],
  ({ height }, known) =>
    uniqueBy(
      [...getMappedMeasurements(pickHeight(height)), ...known],
      ({ name, valueFormat }) => `${name} ${valueFormat}`,
    ),
);

const selectResidences = createSelector(
  [selectWizard, selectFirstName, selectLastName],
  ({ verifyAddress: address }, name, surname): Residence[] | null =>
    address?.area && address.state && address.postalCode && address.city
      ? [{ ...address, shipping: true, billing: true, name, surname }]
      : null,
);

/** The steps that complete a new customer's profile: which one shows, and what was typed in each. */
export const wizard = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...wizardCompletion,
    selectIsFirstStep: (state: AppState) => selectIndex(state) === 0,
    selectIsLastStep,
    selectNextStep: (state: AppState) => selectWizardSteps(state)[selectIndex(state) + 1],
    selectPrevStep: (state: AppState) => selectWizardSteps(state)[selectIndex(state) - 1],
    /** Per cent. */
    selectStepProgress: (state: AppState) =>
      (selectIndex(state) / selectWizardSteps(state).length) * 100,
    selectHideBackButtonOnLastStep: (state: AppState) =>
      selectIsLastStep(state) && slice.selectors.selectIsPaymentStep(state),
    selectStepDefaultValues,
    selectStepValues: (state: AppState) =>
      ofCurrentStep(state, selectWizard(state)) ?? selectStepDefaultValues(state),
    selectFullName: (state: AppState) =>
      `${selectFirstName(state)} ${selectLastName(state)}`.trim(),
    /** The chosen sizes, and the profile's other ones. */
    selectClothingSizes,
    /** The measurements entered, and the profile's other ones. */
    selectMeasurements,
    /** Null until the address is complete. */
    selectResidences,
  },
};
