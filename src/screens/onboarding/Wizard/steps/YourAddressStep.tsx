/*
 * Asks for the street address in one autocompleting field and turns the picked place into the
 * wizard's address values. A pick runs through `takeAddress`, which splits the place into parts,
 * stores them in a single action and hands the street line back to the field. The field is bound
 * to the form's `area`, the same name under which that line is stored.
 */
import {
  getAddressValues,
  getFormmatedAddressName,
} from '@/components/onboarding/address/addressValues';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { wizard } from '@/state/onboarding/wizard';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import type { OnAddressSelect } from '@/ui/TextInput/GooglePlacesAutoInput';
import { useWizardForm } from '../formContext';

export function YourAddressStep() {
  const form = useWizardForm();
  const setAddressValues = useAction(wizard.creators.setAddressValues);
  const takeAddress: OnAddressSelect = (_, { address_components: components }) => {
    // A place without components stores nothing and gives the field no text.
    if (!components?.length) {
      return undefined;
    }
    const { streetNumber, street, ...place } = getAddressValues(components);
    const area = getFormmatedAddressName(streetNumber, street);
    setAddressValues({ ...place, area });
    // The same place picked again changes nothing in the store, and so refills nothing.
    return area;
  };
  return (
    <Form>
      <DarkField label={t('wizard.streetAddress')}>
        <FormTextField
          field={form.field('area')}
          autoInput
          onAddressSelect={takeAddress}
          autoFocus
          hasResetButton
          enableAccessory
          autoCapitalize="words"
          autoComplete="street-address"
          testID={TEST_IDS.addressInput}
        />
      </DarkField>
    </Form>
  );
}
