import { IN_UNIT, JEAN_US_UNIT } from './measurements';
import { FIELDS } from './profileFields';

const FULLNAME_TYPE_STEP = 'fullName';
export const YOUR_ADDRESS_STEP = 'yourAddress';
export const VERIFY_ADDRESS_STEP = 'verifyAddress';
const CLOTHING_TYPE_STEP = 'clothingType';
export const JEANS_SIZE_STEP = 'jeansSize';
const T_SHIRT_SIZE_STEP = 'tShirtSize';
const HEIGHT_STEP = 'height';
const PHONE_NUMBER_STEP = 'phoneNumber';
const VERIFY_PHONE_STEP = 'verifyPhone';
export const PAYMENT_STEP = 'paymentInformation';

/** What a new customer is asked before the first order. */
export const WIZARD_STEPS = [
  FULLNAME_TYPE_STEP,
  YOUR_ADDRESS_STEP,
  VERIFY_ADDRESS_STEP,
  CLOTHING_TYPE_STEP,
  PHONE_NUMBER_STEP,
  VERIFY_PHONE_STEP,
  PAYMENT_STEP,
] as const;
export const WIZARD_STEPS_WITHOUT_PHONE = [
  FULLNAME_TYPE_STEP,
  YOUR_ADDRESS_STEP,
  VERIFY_ADDRESS_STEP,
  CLOTHING_TYPE_STEP,
  PAYMENT_STEP,
] as const;

/** The last three have forms, but stand in neither list. */
export type WizardStep =
  | (typeof WIZARD_STEPS)[number]
  | typeof JEANS_SIZE_STEP
  | typeof T_SHIRT_SIZE_STEP
  | typeof HEIGHT_STEP;

// What a single feature asks for before it opens.
/** @public */
export const MEASUREMENTS_STEPS = [HEIGHT_STEP] as const;
export const EDIT_PROFILE_GATE_STEPS = [FULLNAME_TYPE_STEP] as const;
export const CLOTHING_SIZES_GATE_STEPS = [JEANS_SIZE_STEP, T_SHIRT_SIZE_STEP] as const;
export const SHIPPING_GATE_STEPS = [YOUR_ADDRESS_STEP, VERIFY_ADDRESS_STEP] as const;

/** What each step's form starts with. */
export const initialValues = {
  [FULLNAME_TYPE_STEP]: { [FIELDS.firstName]: '', [FIELDS.lastName]: '' },
  [YOUR_ADDRESS_STEP]: { [FIELDS.area]: '' },
  [VERIFY_ADDRESS_STEP]: {
    [FIELDS.area]: '',
    [FIELDS.street]: '',
    [FIELDS.state]: '',
    [FIELDS.postalCode]: '',
    [FIELDS.city]: '',
  },
  [CLOTHING_TYPE_STEP]: { [FIELDS.clothingType]: null },
  [JEANS_SIZE_STEP]: { [FIELDS.jeansSize]: [], [FIELDS.jeanSizeUnit]: JEAN_US_UNIT },
  [T_SHIRT_SIZE_STEP]: { [FIELDS.tShirtSize]: [] },
  [HEIGHT_STEP]: {
    [FIELDS.heightUnit]: IN_UNIT,
    [FIELDS.heightCm]: '',
    [FIELDS.heightFt]: '',
    [FIELDS.heightIn]: '',
  },
  [PHONE_NUMBER_STEP]: {},
  [VERIFY_PHONE_STEP]: {},
};

/** Whether a step that is left keeps what was typed: only when nothing in it is wrong. */
export const canSetStepValues = (errors: object, status: object) =>
  [...Object.values(errors), ...Object.values(status)].every(complaint => !complaint);
