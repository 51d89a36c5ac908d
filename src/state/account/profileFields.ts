/** The form fields of the profile. Each value is the server's name of the field. */
export const FIELDS = {
  firstName: 'firstName',
  lastName: 'lastName',
  clothingType: 'gender',
  brands: 'brands',
  jeansSize: 'jeansStyle',
  jeansSizes: 'jeansUpDownSize',
  jeanSizeUnit: 'sizing',
  tShirtSize: 'tshirtSize',
  tShirtSizes: 'tshirtsUpDownSize',
  heightUnit: 'heightUnit',
  height: 'height',
  heightCm: 'heightCm',
  heightFt: 'heightFt',
  heightIn: 'heightIn',
  weightUnit: 'weightUnit',
  weight: 'weight',
  unit: 'unit',
  bust: 'bustSize',
  waist: 'waistSize',
  hips: 'hipSize',
  inseam: 'inseamSize',
  chest: 'chestSize',
  birthday: 'dateOfBirth',
  phoneNumber: 'phoneNumber',
  area: 'area',
  street: 'street',
  state: 'state',
  postalCode: 'postalCode',
  city: 'city',
  zipCode: 'zipCode',
  number: 'number',
  expiration: 'expiration',
  cvc: 'cvc',
} as const;

/** The field that holds the unit of a measurement. */
export const FIELDS_UNITS: Readonly<Record<string, string>> = {
  [FIELDS.weight]: FIELDS.weightUnit,
  [FIELDS.bust]: FIELDS.unit,
  [FIELDS.waist]: FIELDS.unit,
  [FIELDS.hips]: FIELDS.unit,
  [FIELDS.inseam]: FIELDS.unit,
  [FIELDS.chest]: FIELDS.unit,
};
export const UNITS_FIELDS: readonly string[] = [FIELDS.heightUnit, FIELDS.weightUnit, FIELDS.unit];

/**
 * How many sizes a question lets the customer pick.
 * @public
 */
export const MAX_SIZE_SELECT = 1;
export const IS_MEASUREMENTS_PUBLIC = 'isMeasurementsPublic';
export const TOP_SIZE = 'shirtSize';
/** The size of trousers and skirts travels under this name. */
export const BOTTOM_SIZE = 'blazerSize';
export const JEAN_SIZE = 'jeansSize';
export const SHOE_SIZE = 'shoesSize';

/** The quiz question that the app asks for at start. */
export const QUESTION_NAME = 'mainSkinConcerns';
