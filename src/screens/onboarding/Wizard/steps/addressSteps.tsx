/*
 * Draws the two address steps of the wizard: one finds an address by autocompletion, the other
 * shows its parts for correction. Both work on the same wizard form. A picked place goes through
 * `takeAddress` into the store as separate values, and the second step edits the form's `area`,
 * `street`, `postalCode`, `city` and `state`. The names need care: `area` is the street line with
 * its number, while the form's `street` is the apartment.
 */
import { StyleSheet, View } from 'react-native';
import {
  getAddressValues,
  getFormmatedAddressName,
} from '@/components/onboarding/address/addressValues';
import { LettersOnlyInput } from '@/components/onboarding/address/LettersOnlyInput';
import { ZipCodeField } from '@/components/onboarding/address/ZipCodeField';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction } from '@/hooks/core/store';
import { useShippingAddressLoaded } from '@/hooks/onboarding/addressTracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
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
    // Covers both a missing and an empty list: the store keeps what it had, and the field is
    // handed no text.
    if (!components?.length) {
      return undefined;
    }
    // `street` is taken out of the rest on purpose: the form uses that name for the apartment, so
    // a street name left in `place` would turn up in the apartment's field.
    const { streetNumber, street, ...place } = getAddressValues(components);
    const area = getFormmatedAddressName(streetNumber, street);
    setAddressValues({ ...place, area });
    // For the field itself: the same place picked again changes no values, and refills no form.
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

/**
 * Shared by the inputs that are typed one after another. With `submitBehavior: 'submit'` the
 * return key submits without blurring the input, so the keyboard stays up while the focus moves
 * on.
 */
const TYPED = { hasResetButton: true, enableAccessory: true, submitBehavior: 'submit' } as const;

/**
 * Focus starts at the apartment, the part that `takeAddress` never fills. The state is disabled
 * and can't be typed; its field is handed to `ZipCodeField` together with the city's, next to the
 * postal code that they belong to.
 */
export function VerifyAddressStep() {
  // The inner hook runs on each render and returns the function that the mount effect calls.
  useMountEffect(useShippingAddressLoaded(TRACKING_CONTEXT.WIZARD));
  const form = useWizardForm();
  return (
    <Form>
      <DarkField label={t('wizard.streetAddress')}>
        <FormTextField
          {...TYPED}
          field={form.field('area')}
          keyboardType="numbers-and-punctuation"
          autoComplete="street-address"
          testID={TEST_IDS.addressInput}
        />
      </DarkField>
      <View style={styles.row}>
        <DarkField label={t('wizard.apt')} style={styles.half}>
          <FormTextField
            {...TYPED}
            field={form.field('street')}
            autoFocus
            keyboardType="numbers-and-punctuation"
            testID={TEST_IDS.aptUnitInput}
          />
        </DarkField>
        <DarkField label={t('address.zipcode')} style={styles.half}>
          <ZipCodeField
            {...TYPED}
            form={form}
            field={form.field('postalCode')}
            cityField={form.field('city')}
            stateField={form.field('state')}
            autoFocusNext
            testID={TEST_IDS.zipCodeInput}
          />
        </DarkField>
      </View>
      <View style={styles.row}>
        <DarkField label={t('address.city')} style={styles.half}>
          <LettersOnlyInput
            field={form.field('city')}
            hasResetButton
            enableAccessory
            testID={TEST_IDS.cityInput}
          />
        </DarkField>
        <DarkField label={t('address.state')} style={styles.half}>
          <FormTextField
            field={form.field('state')}
            disabled
            enableAccessory
            testID={TEST_IDS.stateInput}
          />
        </DarkField>
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 8 },
  half: { flex: 1 },
});
