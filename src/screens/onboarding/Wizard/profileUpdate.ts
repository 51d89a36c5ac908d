import type { Residence } from '@/api/records/account';
import { auth } from '@/state/account/auth';
import type { ProfileUpdate } from '@/state/account/profileUpdate';
import type { AppState } from '@/state/kit';
import { wizard } from '@/state/onboarding/wizard';
import { splitFullName } from '@/utils/fullName';

const customer = auth.selectors;
const gathered = wizard.selectors;

/** The server replaces the whole list, so the customer's other addresses go along. */
function selectAllResidences(state: AppState): Residence[] | undefined {
  const [verified] = gathered.selectResidences(state) ?? [];
  if (!verified) {
    return undefined;
  }
  const shipping = customer.selectShippingAddress(state);
  // A wizard that opened after the name's step has no name for the recipient.
  const own = splitFullName(customer.selectOnlyFullName(state));
  return [
    {
      ...verified,
      name: verified.name || shipping.name || own.name,
      surname: verified.surname || shipping.surname || own.surname,
    },
    ...customer
      .selectAddresses(state)
      .filter(address => address !== shipping)
      .map(address => ({ ...address, shipping: false, billing: false })),
  ];
}

/** All that the steps have gathered so far, as the server takes it. */
export function selectProfileUpdate(state: AppState): ProfileUpdate {
  const name = gathered.selectFullName(state);
  const gender = gathered.selectClothingType(state);
  const residences = selectAllResidences(state);
  return {
    ...(name && { name }),
    ...(gender && { gender }),
    clothingSizes: gathered.selectClothingSizes(state),
    measurements: gathered.selectMeasurements(state),
    ...(residences && { residences }),
  };
}
