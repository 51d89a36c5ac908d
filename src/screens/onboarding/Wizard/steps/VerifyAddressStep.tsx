/*
 * Shows the full shipping address for checking and completing. All fields belong to the wizard's
 * form, whose rules cover the five of them. ZipCodeField is also handed the city and state fields,
 * which ties those two to the zip code. The outer component reports that the step was loaded, the
 * inner one draws the fields.
 */
import { StyleSheet, View } from 'react-native';
import { LettersOnlyInput } from '@/components/onboarding/address/LettersOnlyInput';
import { ZipCodeField } from '@/components/onboarding/address/ZipCodeField';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useShippingAddressLoaded } from '@/hooks/onboarding/addressTracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useWizardForm } from '../formContext';

/**
 * Submitting with the keyboard's key leaves the keyboard open, which suits fields that are
 * followed by another one.
 */
const TYPED = { hasResetButton: true, enableAccessory: true, submitBehavior: 'submit' } as const;

export function VerifyAddressStep() {
  // The hook is called on every render, as hooks must be, but the callback it returns runs only on
  // mount.
  useMountEffect(useShippingAddressLoaded(TRACKING_CONTEXT.WIZARD));
  return <VerifyAddressForm />;
}

function VerifyAddressForm() {
  // Mind the field names: area holds the street address and street holds the apartment. The state
  // can't be typed, yet its rule requires it, so its value has to come from the stored answers or
  // through the stateField given to ZipCodeField.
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

/**
 * Both halves grow equally from zero, so they share what the gap leaves: a row 328 wide gives 160
 * to each.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 8 },
  half: { flex: 1 },
});
