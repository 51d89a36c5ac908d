import { t } from '@/i18n/t';
import { ifFilled, inOrder, PHONE_NUM_VALIDATOR, required, type Validator } from './validators';

export const HEIGHT_CM_MIN = 100;
/** Not part of a rule here: the height field checks this limit itself. */
export const HEIGHT_CM_MAX = 220;
export const HEIGHT_FT_MIN = 1;
export const HEIGHT_FT_MAX = 10;
const HEIGHT_IN_MAX = 12;
export const WEIGHT_KG_MIN = 35;
export const WEIGHT_KG_MAX = 200;

/** An empty field passes. */
const number = (isAllowed: (value: number) => boolean, refusal: string, notNumber = refusal) =>
  ifFilled(text => {
    const value = Number(text);
    if (!Number.isFinite(value)) {
      return notNumber;
    }
    return isAllowed(value) ? undefined : refusal;
  });

const height = (isAllowed: (value: number) => boolean): Validator =>
  inOrder(number(isAllowed, t('form.heightInvalid')), required());

const length = (notNumber: string) =>
  number(value => value > 0, t('form.positiveNumberInvalid'), notNumber);

/** The rule of each measurement's field. Any unit passes, so the units' fields have none. */
export const VALIDATORS = {
  heightCm: height(cm => cm >= HEIGHT_CM_MIN),
  heightFt: height(feet => feet >= HEIGHT_FT_MIN),
  heightIn: height(inches => inches <= HEIGHT_IN_MAX),
  weight: number(weight => weight > 9, t('form.lowWeightInvalid'), t('form.weightInvalid')),
  bustSize: length(t('form.bustInvalid')),
  waistSize: length(t('form.waistInvalid')),
  hipSize: length(t('form.hipsInvalid')),
  inseamSize: length(t('form.inseamInvalid')),
  chestSize: length(t('form.chestInvalid')),
  phoneNumber: inOrder(
    PHONE_NUM_VALIDATOR,
    required(t('form.fieldRequired', { field: 'Phone number' })),
  ),
};
