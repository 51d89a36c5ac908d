import type { Residence } from '@/api/records/user';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import type { FormOptions } from '@/ui/Form/createForm';
import { splitFullName } from '@/utils/fullName';
import {
  APT_REG_EXP,
  AREA_VALIDATOR,
  ifFilled,
  inOrder,
  matches,
  required,
  ZIP_CODE_VALIDATOR,
} from '@/utils/validators';

const TEXT_FIELDS = [
  'name',
  'surname',
  'area',
  'street',
  'city',
  'postalCode',
  'state',
  'instruction',
] as const;

export type AddressFormValues = Pick<Residence, (typeof TEXT_FIELDS)[number]> & {
  shipping: boolean;
  billing: boolean;
};

const requiredField = (field: string) => required(t('form.fieldRequired', { field }));

export const addressFormSchema: FormOptions<AddressFormValues>['rules'] = {
  name: requiredField('First Name'),
  surname: requiredField('Last Name'),
  city: requiredField('City'),
  area: AREA_VALIDATOR,
  postalCode: inOrder(requiredField('Zip code'), ZIP_CODE_VALIDATOR),
  state: requiredField('State'),
  street: ifFilled(matches(APT_REG_EXP, t('form.aptInvalid'))),
};

const pickInitialData = (address: Residence): AddressFormValues => ({
  ...Object.fromEntries(
    TEXT_FIELDS.filter(key => address[key] != null).map(key => [key, String(address[key])]),
  ),
  shipping: !!address.shipping,
  billing: !!address.billing,
});

const addSurnameIfMissing = (values: AddressFormValues) =>
  values.surname === '' ? { ...values, ...splitFullName(values.name) } : values;

/** The address at this index, or a new one in the customer's name. A first one is the default. */
export const getStartingValues = (state: AppState, index: number | undefined) => {
  const { selectUser, selectOnlyFullName, selectAddresses, selectHasAddress } = auth.selectors;
  const isFirst = !selectHasAddress(state);
  return addSurnameIfMissing(
    pickInitialData({
      name: selectOnlyFullName(state),
      surname: selectUser(state).surname,
      shipping: isFirst,
      billing: isFirst,
      ...(index !== undefined && selectAddresses(state)[index]),
    }),
  );
};

/** The whole list with this address in it. A default that it takes is lost by the others. */
export const mapValuesToResidences = (
  { street, ...values }: AddressFormValues,
  stored: readonly Residence[],
  index: number | undefined,
) => {
  const residences = stored.map(
    (other): Residence => ({
      ...other,
      ...(values.shipping && { shipping: false }),
      ...(values.billing && { billing: false }),
    }),
  );
  residences.splice(index ?? stored.length, 1, { ...values, ...(street && { street }) });
  return { residences };
};
