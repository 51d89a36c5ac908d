import { t } from '@/i18n/t';
import { CM_UNIT, IN_UNIT, JEAN_EU_UNIT, JEAN_US_UNIT, KG_UNIT, LB_UNIT } from './measurements';
import type { CustomBoxAvailability } from './userSelectors';

// What the profile's forms and buttons say. The app's start needs only `profileFields.ts`.

export const LENGTH_UNITS = [
  { value: IN_UNIT, label: t('labels.in') },
  { value: CM_UNIT, label: t('labels.cm') },
];
/** @public */
export const MASS_UNITS = [
  { value: LB_UNIT, label: t('labels.lb') },
  { value: KG_UNIT, label: t('labels.kg') },
];
export const JEAN_UNITS = [
  { value: JEAN_EU_UNIT, label: t('labels.jeanEU') },
  { value: JEAN_US_UNIT, label: t('labels.jeanUS') },
] as const;

export const CLOTHING_TYPE_OPTIONS = [
  { value: 'female', label: t('wizard.clothingTypeWomen') },
  { value: 'male', label: t('wizard.clothingTypeMen') },
] as const;

const toOptions = (sizes: readonly string[]) => sizes.map(size => ({ value: size, label: size }));

export const TOP_SIZE_OPTIONS = toOptions(['XS', 'S', 'M', 'L', 'XL', 'XXL', '3XL', '4XL']);
export const BOTTOM_SIZE_OPTIONS = TOP_SIZE_OPTIONS;
/** "5" to "14 1/2". */
export const SHOE_SIZE_OPTIONS = toOptions(
  Array.from({ length: 10 }, (_, i) => [`${i + 5}`, `${i + 5} 1/2`]).flat(),
);

export const CUSTOM_BOX_BUTTON_TEXTS: Readonly<Record<CustomBoxAvailability, string>> = {
  available: t('profile.getMyBox'),
  unavailable: t('profile.viewMyBox'),
  boxAlreadyOrdered: t('profile.ordered'),
};

/** By the customer's `gender`. */
export const CLOTHING_TYPES = {
  female: t('howItWorks.closeTypeFemale'),
  male: t('howItWorks.closeTypeMale'),
} as const;
