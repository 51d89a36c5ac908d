/*
 * Translates between the stored customer, the values of the sizes form and the body of the save
 * request. selectStartingValues fills the form, hasChanges compares it with that start, and
 * toSizesBody prepares it for sending. Height is edited in feet and inches but sent in
 * centimetres.
 */
import type { SizesBody } from '@/api/records/account';
import type { HeightValues } from '@/components/onboarding/measurements/HeightFieldView';
import { initialValues, type SizesValues, toSizes } from '@/components/onboarding/sizes/sizesForm';
import { auth } from '@/state/account/auth';
import {
  convertCmToFtIn,
  convertFtInToCm,
  getMappedClothingSizes,
  IN_UNIT,
} from '@/state/account/measurements';
import { FIELDS, JEAN_SIZE, TOP_SIZE } from '@/state/account/profileFields';
import type { AppState } from '@/state/kit';
import { diff } from '@/utils/diff';

export type Values = SizesValues & HeightValues & { isMeasurementsPublic: boolean };

const customer = auth.selectors;

export function selectStartingValues(state: AppState): Values {
  const sizes = customer.selectMappedClothingSizes(state);
  const stored = customer.selectMappedMeasurements(state);
  const isInInches = stored[FIELDS.heightUnit] === IN_UNIT;
  // A height stored in inches is taken as it is; otherwise it is converted from centimetres. A
  // missing part becomes an empty field.
  const [heightFt = '', heightIn = ''] = isInInches
    ? [stored[FIELDS.heightFt], stored[FIELDS.heightIn]]
    : convertCmToFtIn(stored[FIELDS.heightCm]);
  return {
    ...initialValues,
    [TOP_SIZE]: toSizes(sizes[TOP_SIZE]),
    [JEAN_SIZE]: toSizes(sizes[JEAN_SIZE]),
    sizing: customer.selectJeansSizeUnit(state),
    isMeasurementsPublic: customer.selectIsMeasurementsPublic(state),
    heightUnit: IN_UNIT,
    heightFt,
    heightIn,
    heightCm: convertFtInToCm(heightFt, heightIn),
  };
}

/** Another unit of jeans sizes is no change by itself. */
export function hasChanges(values: Values, starting: Values) {
  const { heightFt, heightIn, jeansSize, shirtSize, isMeasurementsPublic } = values;
  // The sizing, heightUnit and heightCm values are left out of the comparison. Going from US 28 to
  // EU 36 still counts, because jeansSize itself differs.
  const compared = { heightFt, heightIn, jeansSize, shirtSize, isMeasurementsPublic };
  return Object.keys(diff(compared, starting)).length > 0;
}

export function toSizesBody(values: Values): SizesBody {
  // Number keeps the result unrounded: a stored 170 cm goes out as about 169.9997, not as a whole
  // number of inches converted back.
  const height = convertFtInToCm(values.heightFt, values.heightIn, Number);
  // Each selection is copied into a plain array for the request.
  return {
    clothingSizes: getMappedClothingSizes({
      [JEAN_SIZE]: [...values[JEAN_SIZE]],
      [TOP_SIZE]: [...values[TOP_SIZE]],
    }),
    // A height of 0 would count as too low the next time, and block the form.
    measurements: height ? [{ name: FIELDS.height, value: height }] : [],
    isMeasurementsPublic: values.isMeasurementsPublic,
    sizing: values.sizing,
  };
}
