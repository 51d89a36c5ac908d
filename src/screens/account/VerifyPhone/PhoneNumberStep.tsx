import { StyleSheet, View } from 'react-native';
import { CONTENT_SPACING } from '@/config/phoneVerification';
import { useSendVerificationCode } from '@/hooks/account/phoneVerification/sendCode';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useForm, useFormState } from '@/ui/Form/useForm';
import { Icon } from '@/ui/Icon/Icon';
import { IconSection } from '@/ui/IconSection/IconSection';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { phoneValidationSchema } from '@/ui/PhoneInput/phoneNumbers';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { VerifyPhoneStepLayout } from './VerifyPhoneStepLayout';

export function PhoneNumberStep({ context }: { context: string }) {
  const form = useForm({
    initialValues: { phoneNumber: '' },
    rules: phoneValidationSchema,
    onSubmit: useSendVerificationCode({ context }),
  });
  // A number that the server refused may be sent again as it is.
  const isValid = useFormState(
    form,
    ({ values }) => !phoneValidationSchema.phoneNumber(values.phoneNumber),
  );
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  return (
    <VerifyPhoneStepLayout
      button={{
        title: t('verifyPhone.sendNumber'),
        onPress: form.submit,
        disabled: !isValid || isSubmitting,
        isNumberValid: isValid,
        testID: ACCESSIBILITY.EditPhoneFormSubmitButton,
      }}
    >
      <IconSection
        Icon={Picture}
        title={t('verifyPhone.titleRevision')}
        info={t('verifyPhone.subHeaderRevision')}
      />
      <View style={styles.form}>
        <Form>
          <DarkField label={t('editProfile.phone')}>
            <FormTextField
              field={form.field('phoneNumber')}
              Component={PhoneInput}
              keyboardType="phone-pad"
              RightIcon={isValid ? ValidTick : undefined}
              testID={ACCESSIBILITY.EditPhoneFormInput}
            />
          </DarkField>
        </Form>
      </View>
    </VerifyPhoneStepLayout>
  );
}

const Picture = () => <StepPicture name="send" />;

const ValidTick = () => <Icon name="tick" size={24} color={COLORS.darkGreen} />;

const styles = StyleSheet.create({ form: { marginHorizontal: CONTENT_SPACING, marginBottom: 16 } });
