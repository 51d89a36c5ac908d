import type { Measurement } from '@/api/records/account';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import {
  CM_UNIT,
  convertCmToFtIn,
  convertFtInToCm,
  convertKgToLb,
  convertLbToKg,
  getMappedMeasurements,
  IN_UNIT,
  INCH_TO_CM,
  KG_UNIT,
  LB_UNIT,
  round,
} from '@/state/account/measurements';
import type { AppState } from '@/state/kit';
import type { FormOptions } from '@/ui/Form/createForm';
import { VALIDATORS, WEIGHT_KG_MAX, WEIGHT_KG_MIN } from '@/utils/measurementRules';
import { inOrder, required } from '@/utils/validators';

const LENGTHS = ['bustSize', 'waistSize', 'hipSize', 'inseamSize', 'chestSize'] as const;
/** In the order in which they are sent. */
const NUMBERS = ['heightCm', 'heightFt', 'heightIn', 'weight', ...LENGTHS] as const;
const STORED_NAMES: readonly string[] = ['height', 'weight', ...LENGTHS];

export type LengthName = (typeof LENGTHS)[number];
export type MeasurementValues = Partial<
  Record<(typeof NUMBERS)[number] | 'heightUnit' | 'weightUnit' | 'unit', string>
>;

export const UNIT_SYSTEMS = {
  imperial: { heightUnit: IN_UNIT, weightUnit: LB_UNIT, unit: IN_UNIT },
  metric: { heightUnit: CM_UNIT, weightUnit: KG_UNIT, unit: CM_UNIT },
} as const;

export type UnitSystem = keyof typeof UNIT_SYSTEMS;

/** The height is filled in both of its forms. Stored lengths keep their unit, whatever the height's. */
export const getInitialValues = (state: AppState): MeasurementValues => {
  const stored = auth.selectors.selectMappedMeasurements(state);
  const heightUnit = stored.heightUnit ?? IN_UNIT;
  const values: MeasurementValues = {
    heightUnit,
    weightUnit: stored.weightUnit ?? LB_UNIT,
    unit: stored.unit ?? heightUnit,
    ...Object.fromEntries(NUMBERS.map(name => [name, stored[name] ?? ''])),
  };
  if (heightUnit === IN_UNIT) {
    return { ...values, heightCm: convertFtInToCm(values.heightFt, values.heightIn) };
  }
  const [heightFt, heightIn] = convertCmToFtIn(values.heightCm);
  return { ...values, heightFt, heightIn };
};

const convertLength = (text: string | undefined, to: string) =>
  Number(text) ? round(2)(Number(text) * (to === CM_UNIT ? INCH_TO_CM : 1 / INCH_TO_CM)) : text;

/** Rounds off only floating-point noise: converting there and back gives the same weight. */
const convertWeight = (text: string | undefined, to: string) =>
  round(10)(to === KG_UNIT ? convertLbToKg(text) : convertKgToLb(text));

/** The changes that show the same body in this system. */
export const toUnitSystem = (values: MeasurementValues, system: UnitSystem): MeasurementValues => {
  const units = UNIT_SYSTEMS[system];
  const { weightUnit, unit } = units;
  return {
    ...units,
    ...(weightUnit !== values.weightUnit && { weight: convertWeight(values.weight, weightUnit) }),
    ...(unit !== values.unit &&
      Object.fromEntries(LENGTHS.map(name => [name, convertLength(values[name], unit)]))),
  };
};

/** What the server holds under names that the form doesn't know goes back as it came. */
export const toMeasurements = (values: MeasurementValues, stored: readonly Measurement[]) => [
  ...getMappedMeasurements(values),
  ...stored.filter(({ name }) => !STORED_NAMES.includes(name)),
];

const heightRequired = required(t('form.heightRequired'));

export const schema: FormOptions<MeasurementValues>['rules'] = {
  heightCm: inOrder(heightRequired, VALIDATORS.heightCm),
  heightFt: inOrder(heightRequired, VALIDATORS.heightFt),
  heightIn: inOrder(heightRequired, VALIDATORS.heightIn),
  weight: inOrder(required(t('form.weightRequired')), VALIDATORS.weight),
  bustSize: VALIDATORS.bustSize,
  waistSize: VALIDATORS.waistSize,
  hipSize: VALIDATORS.hipSize,
  inseamSize: VALIDATORS.inseamSize,
  chestSize: VALIDATORS.chestSize,
};

export const getWeightRangeError = ({ weight, weightUnit }: MeasurementValues) => {
  if (!weight) {
    return undefined;
  }
  const kilograms = Number(weightUnit === KG_UNIT ? weight : convertLbToKg(weight));
  if (kilograms > WEIGHT_KG_MAX) {
    return t('form.weightHigherThanLimit');
  }
  return kilograms < WEIGHT_KG_MIN ? t('form.weightLowerThanLimit') : undefined;
};
