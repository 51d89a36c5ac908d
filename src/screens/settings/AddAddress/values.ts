import type { Residence } from '@/api/records/account';
import { ADDRESS_TEXTS } from '@/components/onboarding/address/findAddress';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import type { FormOptions } from '@/ui/Form/createForm';
import { splitFullName } from '@/utils/fullName';
import {
  APT_VALIDATOR,
  AREA_VALIDATOR,
  inOrder,
  required,
  ZIP_CODE_VALIDATOR,
} from '@/utils/validators';

export type AddressFormValues = Pick<Residence, (typeof ADDRESS_TEXTS)[number]> & {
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
  street: APT_VALIDATOR,
};

const pickInitialData = (address: Residence): AddressFormValues => ({
  ...Object.fromEntries(
    ADDRESS_TEXTS.filter(key => address[key] != null).map(key => [key, String(address[key])]),
  ),
  shipping: !!address.shipping,
  billing: !!address.billing,
});

/** A record may hold the whole name in `name`. */
const splitNames = ({ name, surname }: Pick<Residence, 'name' | 'surname'>) =>
  surname ? { name, surname } : splitFullName(name);

/** This address, or a new one in the customer's name. A first one is the default. */
export const getStartingValues = (state: AppState, address: Residence | undefined) => {
  const isFirst = !auth.selectors.selectHasAddress(state);
  const own = splitNames(auth.selectors.selectUser(state));
  const { name, surname } = address?.name ? splitNames(address) : own;
  return pickInitialData({
    shipping: isFirst,
    billing: isFirst,
    ...address,
    name,
    surname: surname || (address?.surname ?? own.surname),
  });
};

/**
 * The whole list, as the server takes it, with this address at its place or, for -1, at the end. If it
 * becomes the default, the others no longer are.
 */
export const mapValuesToResidences = (
  { street, ...values }: AddressFormValues,
  stored: readonly Residence[],
  place: number,
) => {
  const current = stored[place];
  const address = {
    ...values,
    ...(street && { street }),
    // It may have become a default since the form opened, and one must stay.
    shipping: values.shipping || !!current?.shipping,
    billing: values.billing || !!current?.billing,
  };
  const residences = stored.map(
    (other): Residence => ({
      ...other,
      ...(address.shipping && { shipping: false }),
      ...(address.billing && { billing: false }),
    }),
  );
  residences.splice(current ? place : stored.length, 1, address);
  return { residences };
};
