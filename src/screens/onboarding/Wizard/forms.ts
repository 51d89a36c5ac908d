/*
 * Holds the blank values and validation rules for the wizard steps that have a form. The wizard
 * screen hands a step's schema to its form as rules, and the footer compares the current values
 * with initialValues to keep Next disabled on an untouched step. A rule returns a message for a
 * wrong value and undefined for a good one. Steps may be absent, so readers must allow for a
 * missing entry.
 */
import { t } from '@/i18n/t';
import { CM_UNIT, IN_UNIT } from '@/state/account/measurements';
import { initialValues, type WizardStep } from '@/state/account/wizardSteps';
import type { StepValues } from '@/state/onboarding/wizard';
import type { FormOptions } from '@/ui/Form/createForm';
import { VALIDATORS } from '@/utils/measurementRules';
import {
  APT_VALIDATOR,
  AREA_VALIDATOR,
  FIRST_NAME_VALIDATOR,
  LAST_NAME_VALIDATOR,
  required,
  type Validator,
  ZIP_CODE_VALIDATOR,
} from '@/utils/validators';

type StepForm = { initialValues: StepValues; schema: FormOptions<StepValues>['rules'] };

/**
 * An undefined list and an empty one both fail; one chosen size is enough.
 */
const hasSize = (sizes: StepValues['jeansStyle']) =>
  sizes?.length ? undefined : t('form.required');

/**
 * Applies a rule only while its unit is selected. With IN_UNIT chosen, feet and inches are checked
 * and heightCm passes whatever it holds, so leftovers in the hidden unit can't block the step.
 */
const whenUnitIs =
  (unit: string, validate: Validator) =>
  (value: string | undefined, { heightUnit }: StepValues) =>
    heightUnit === unit ? validate(value) : undefined;

/** Each step's blank values and its rules. The phone and payment steps have none. */
export const FORMS: Readonly<Partial<Record<WizardStep, StepForm>>> = {
  fullName: {
    initialValues: initialValues.fullName,
    schema: { firstName: FIRST_NAME_VALIDATOR, lastName: LAST_NAME_VALIDATOR },
  },
  yourAddress: { initialValues: initialValues.yourAddress, schema: { area: AREA_VALIDATOR } },
  verifyAddress: {
    initialValues: initialValues.verifyAddress,
    schema: {
      area: AREA_VALIDATOR,
      street: APT_VALIDATOR,
      state: required(t('form.fieldRequired', { field: 'State' })),
      postalCode: ZIP_CODE_VALIDATOR,
      city: required(t('form.fieldRequired', { field: 'City' })),
    },
  },
  clothingType: { initialValues: initialValues.clothingType, schema: { gender: required() } },
  jeansSize: {
    initialValues: { ...initialValues.jeansSize, sizing: 'us' },
    schema: { jeansStyle: hasSize },
  },
  tShirtSize: { initialValues: initialValues.tShirtSize, schema: { tshirtSize: hasSize } },
  height: {
    initialValues: initialValues.height,
    schema: {
      heightFt: whenUnitIs(IN_UNIT, VALIDATORS.heightFt),
      heightIn: whenUnitIs(IN_UNIT, VALIDATORS.heightIn),
      heightCm: whenUnitIs(CM_UNIT, VALIDATORS.heightCm),
    },
  },
};
