import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { EmailField } from '@/components/account/EmailField/EmailField';
import { IS_IOS } from '@/config/build';
import { t } from '@/i18n/t';
import { DarkField } from '@/ui/Field/Field';
import type { Form as FormStore } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useFormState } from '@/ui/Form/useForm';
import { IconSection } from '@/ui/IconSection/IconSection';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { StyledModal } from '@/ui/StyledModal/StyledModal';

type Props = { form: FormStore<{ email: string }>; inputRef: Ref<TextInputInstance> };

export function ChangeEmailForm({ form, inputRef }: Props) {
  const isReady = useFormState(form, ({ isDirty, isValid }) => isDirty && isValid);
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  const isUnanswered = useFormState(
    form,
    ({ status, values }) => status.unanswered === values.email,
  );
  return (
    <StyledModal>
      <IconSection Icon={Picture} title={t('changeEmail.title')} style={styles.section} />
      <Form>
        <DarkField label={t('editProfile.email')}>
          <EmailField
            field={form.field('email')}
            innerRef={inputRef}
            autoFocus={IS_IOS}
            disabled={isSubmitting}
            subError={isUnanswered ? t('defaultError') : undefined}
          />
        </DarkField>
      </Form>
      <SubmitButton
        form={form}
        type={isReady ? 'primary' : 'dimmedDarkDisabled'}
        fullyDisabled={!isReady}
      >
        {t('changeEmail.submit')}
      </SubmitButton>
    </StyledModal>
  );
}

const Picture = () => <StepPicture name="envelope" />;

const styles = StyleSheet.create({ section: { marginTop: 32 } });
