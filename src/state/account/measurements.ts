import type { ClothingSize, Measurement } from '@/api/records/account';
import { FIELDS, FIELDS_UNITS, UNITS_FIELDS } from './profileFields';

export const CM_UNIT = 'cm';
export const IN_UNIT = 'in';
export const FT_UNIT = 'ft';
export const KG_UNIT = 'kg';
export const LB_UNIT = 'lbs';
export const JEAN_US_UNIT = 'us';
export const JEAN_EU_UNIT = 'eu';

const KG_TO_POUNDS = 2.205;
export const INCH_TO_CM = 2.54;
/** Not the exact inverse: 5 ft 7 in come back as a hair less. */
const CM_TO_INCH = 0.3937;
const INCH_IN_FEET = 12;
const UNIT_DECIMAL_PLACES = 2;
const DEC_SEPARATOR = '.';

/** What a form field holds: a text mostly, a number where a stored value was put in. */
type Input = string | number | null | undefined;

export const roundNumber = (places: number, value: number) => {
  const scale = 10 ** places;
  return Math.round((value + Number.EPSILON) * scale) / scale;
};

/** What is no number counts as 0. */
export const convertInputValueToNumber = (input: unknown) => Number(input) || 0;

/** `round(2)` makes a field's text from an input. An empty one, 0 too, stays empty. */
export const round = (places: number) => (input: Input) =>
  input ? String(roundNumber(places, convertInputValueToNumber(input))) : '';

export const inputWithoutDecimalParts = round(0);

/** Leaves the text alone while the customer is about to type the decimals. */
export const inputWithMaxTwoDecimalParts = (text: string) =>
  text.endsWith(DEC_SEPARATOR) ? text : round(UNIT_DECIMAL_PLACES)(text);

export const inputWithMaxTwoDigits = (text: string) => text.slice(0, 2);

const convertMass = (convert: (value: number) => number) => (input: Input) =>
  input && Number.isFinite(Number(input)) ? String(convert(Number(input))) : input;

export const convertKgToLb = convertMass(kg => kg * KG_TO_POUNDS);
export const convertLbToKg = convertMass(lb => lb / KG_TO_POUNDS);

/** `format` makes the result from the centimetres, or from an empty text without any height. */
export function convertFtInToCm(feet: Input, inches: Input): string;
export function convertFtInToCm<Result>(
  feet: Input,
  inches: Input,
  format: (cm: number | '') => Result,
): Result;
export function convertFtInToCm(
  feet: Input,
  inches: Input,
  format: (cm: number | '') => unknown = String,
) {
  if (!feet && !inches) {
    return format('');
  }
  const total = convertInputValueToNumber(feet) * INCH_IN_FEET + convertInputValueToNumber(inches);
  return format(total * INCH_TO_CM);
}

/** Feet and inches, the inches unrounded. */
export const convertCmToFtIn = (cm: Input): [string, string] => {
  if (!cm) {
    return ['', ''];
  }
  const feet = (convertInputValueToNumber(cm) * CM_TO_INCH) / INCH_IN_FEET;
  const whole = Math.floor(feet);
  const inches = (feet - whole) * INCH_IN_FEET;
  return INCH_IN_FEET - inches < 1 / (100 * UNIT_DECIMAL_PLACES)
    ? [String(whole + 1), '0']
    : [String(whole), String(inches)];
};

/** "5ft 7in". Inches that round up to twelve make another foot. */
export const formatHeight = ([feet, inches]: readonly [Input, Input]) => {
  const total =
    Math.round(convertInputValueToNumber(feet)) * INCH_IN_FEET +
    Math.round(convertInputValueToNumber(inches));
  return `${Math.floor(total / INCH_IN_FEET)}ft ${total % INCH_IN_FEET}in`;
};

const HEIGHTS: Readonly<Record<string, { valueFormat: string; heightUnit: string }>> = {
  [FIELDS.heightCm]: { valueFormat: CM_UNIT, heightUnit: CM_UNIT },
  [FIELDS.heightFt]: { valueFormat: FT_UNIT, heightUnit: IN_UNIT },
  [FIELDS.heightIn]: { valueFormat: IN_UNIT, heightUnit: IN_UNIT },
};

/** The measurement form as the server takes it. A height in feet and inches is two entries. */
export const getMappedMeasurements = (
  values: Readonly<Record<string, Input>> | null = {},
): Measurement[] =>
  Object.entries(values ?? {}).flatMap(([field, input]) => {
    if (!input || UNITS_FIELDS.includes(field)) {
      return [];
    }
    const value = convertInputValueToNumber(input);
    const height = HEIGHTS[field];
    if (height) {
      // The form keeps the height in both units; only the chosen one counts.
      return (values?.[FIELDS.heightUnit] ?? height.heightUnit) === height.heightUnit
        ? [{ name: 'height', value: Math.round(value), valueFormat: height.valueFormat }]
        : [];
    }
    const unitField = FIELDS_UNITS[field];
    const valueFormat = unitField && values?.[unitField];
    return [{ name: field, value, ...(valueFormat ? { valueFormat: String(valueFormat) } : {}) }];
  });

const isEmpty = (value: unknown) =>
  value === '' || (typeof value === 'object' && value !== null && Object.keys(value).length === 0);

/** The chosen sizes as the server takes them. */
export const getMappedClothingSizes = (
  sizes: Readonly<Record<string, string | readonly string[]>>,
): ClothingSize[] =>
  Object.entries(sizes).flatMap(([name, value]) =>
    isEmpty(value) ? [] : [{ name, value: typeof value === 'string' ? value : [...value] }],
  );
