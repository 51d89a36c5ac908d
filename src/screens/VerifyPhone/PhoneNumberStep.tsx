import { StyleSheet, View } from 'react-native';
import { DarkField } from '@/components/Field/Field';
import { Form } from '@/components/Form/Form';
import { FormTextField } from '@/components/Form/FormTextField';
import { Icon } from '@/components/Icon/Icon';
import { IconSection } from '@/components/IconSection/IconSection';
import { PhoneInput } from '@/components/PhoneInput/PhoneInput';
import { phoneValidationSchema } from '@/components/PhoneInput/phoneNumbers';
import { StepPicture } from '@/components/StepPicture/StepPicture';
import { CONTENT_SPACING } from '@/config/phoneVerification';
import { useForm, useFormState } from '@/hooks/forms/useForm';
import { useSendVerificationCode } from '@/hooks/phoneVerification/sendCode';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { VerifyPhoneButton } from './VerifyPhoneButton';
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
    <VerifyPhoneStepLayout>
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
      <VerifyPhoneButton
        title={t('verifyPhone.sendNumber')}
        onPress={form.submit}
        disabled={!isValid || isSubmitting}
        isNumberValid={isValid}
        testID={ACCESSIBILITY.EditPhoneFormSubmitButton}
      />
    </VerifyPhoneStepLayout>
  );
}

const Picture = () => <StepPicture name="send" />;

const ValidTick = () => <Icon name="tick" size={24} color={COLORS.darkGreen} />;

const styles = StyleSheet.create({ form: { marginHorizontal: CONTENT_SPACING, marginBottom: 16 } });
