import { t } from '@/i18n/t';
import { convertLbToKg, KG_UNIT } from '@/state/account/measurements';
import type { FormOptions } from '@/ui/Form/createForm';
import { VALIDATORS, WEIGHT_KG_MAX, WEIGHT_KG_MIN } from '@/utils/measurementRules';
import { inOrder, required } from '@/utils/validators';
import type { MeasurementValues } from './values';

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
