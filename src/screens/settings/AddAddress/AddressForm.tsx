import { StyleSheet, View } from 'react-native';
import {
  getAddressValues,
  getFormmatedAddressName,
} from '@/components/onboarding/address/addressValues';
import { LettersOnlyInput } from '@/components/onboarding/address/LettersOnlyInput';
import { ZipCodeField } from '@/components/onboarding/address/ZipCodeField';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { FormCheckbox } from '@/ui/Form/choiceFields';
import type { Form as FormHandle } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { LightText } from '@/ui/Text/Text';
import type { OnAddressSelect } from '@/ui/TextInput/GooglePlacesAutoInput';
import type { AddressFormValues } from './values';

/** The return key leads on without closing the keyboard. */
const line = { hasValidTick: true, submitBehavior: 'submit' } as const;

type Props = {
  form: FormHandle<AddressFormValues>;
  /** Whether to offer the checkboxes for the defaults: the first address is the default anyway. */
  hasAddress: boolean;
  /** Repeats the screen's introduction. Not needed where the page shows it above the form. */
  withIntro: boolean;
};

export function AddressForm({ form, hasAddress, withIntro }: Props) {
  // The default address can't be unchecked: one makes another address the default instead.
  const { shipping: isShipping, billing: isBilling } = form.getState().initialValues;

  const onAddressSelect: OnAddressSelect = (_, { address_components: components }) => {
    if (components?.length) {
      const { streetNumber, street, ...place } = getAddressValues(components);
      form.setValues({ ...place, area: getFormmatedAddressName(streetNumber, street) });
    }
  };

  return (
    <Form>
      {withIntro && <LightText style={styles.intro}>{t('address.info')}</LightText>}
      <DarkField label={t('address.firstName')}>
        <FormTextField
          {...line}
          field={form.field('name')}
          placeholder={t('address.firstNamePlaceholder')}
          autoComplete="name"
          autoCapitalize="words"
          testID={ACCESSIBILITY.AddAddressFormFirstName}
        />
      </DarkField>
      <DarkField label={t('address.lastName')}>
        <FormTextField
          {...line}
          field={form.field('surname')}
          placeholder={t('address.lastNamePlaceholder')}
          autoComplete="name"
          autoCapitalize="words"
          testID={ACCESSIBILITY.AddAddressFormLastName}
        />
      </DarkField>
      <DarkField label={t('address.address')}>
        <FormTextField
          {...line}
          field={form.field('area')}
          autoInput
          onAddressSelect={onAddressSelect}
          placeholder={t('address.address1Placeholder')}
          autoComplete="street-address"
          autoCapitalize="words"
          testID={ACCESSIBILITY.AddAddressFormAddress}
        />
      </DarkField>
      <View style={styles.row}>
        <DarkField label={t('address.zipcode')} style={styles.half}>
          <ZipCodeField
            hasValidTick
            form={form}
            field={form.field('postalCode')}
            cityField={form.field('city')}
            stateField={form.field('state')}
            checkOnMount={false}
            notHandleSubmitEditing
            placeholder={t('address.zipcodePlaceholder')}
            testID={ACCESSIBILITY.AddAddressFormZip}
          />
        </DarkField>
        <DarkField label={t('address.state')} style={styles.half}>
          <FormTextField
            {...line}
            field={form.field('state')}
            disabled
            testID={ACCESSIBILITY.AddAddressFormState}
          />
        </DarkField>
      </View>
      <DarkField label={t('address.city')}>
        <LettersOnlyInput
          {...line}
          field={form.field('city')}
          placeholder={t('address.cityPlaceholder')}
          testID={ACCESSIBILITY.AddAddressFormCity}
        />
      </DarkField>
      <DarkField label={t('address.address2')}>
        <FormTextField
          {...line}
          field={form.field('street')}
          placeholder={t('address.address2Placeholder')}
          keyboardType="numbers-and-punctuation"
          testID={ACCESSIBILITY.AddAddressFormAddress2}
        />
      </DarkField>
      <DarkField label={t('address.instructions')}>
        <FormTextField
          field={form.field('instruction')}
          multiline
          placeholder={t('address.instructionsPlaceholder')}
          autoCapitalize="sentences"
          testID={ACCESSIBILITY.AddAddressFormInstructions}
        />
      </DarkField>
      {hasAddress && (
        <>
          <FormCheckbox
            field={form.field('shipping')}
            text={t('shipping.defaultShipping')}
            disabled={isShipping}
          />
          <FormCheckbox
            field={form.field('billing')}
            text={t('shipping.defaultBilling')}
            disabled={isBilling}
          />
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  intro: { marginBottom: 24, fontSize: 12, lineHeight: 20 },
  row: { flexDirection: 'row', columnGap: 20 },
  half: { flex: 1 },
});
