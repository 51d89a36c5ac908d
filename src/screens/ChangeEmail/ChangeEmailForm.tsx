import type { Ref } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { EmailField } from '@/components/EmailField/EmailField';
import { DarkField } from '@/components/Field/Field';
import { Form } from '@/components/Form/Form';
import { SubmitButton } from '@/components/Form/SubmitButton';
import { IconSection } from '@/components/IconSection/IconSection';
import { StepPicture } from '@/components/StepPicture/StepPicture';
import { StyledModal } from '@/components/StyledModal/StyledModal';
import { IS_IOS } from '@/config/build';
import type { Form as FormStore } from '@/hooks/forms/form';
import { useFormState } from '@/hooks/forms/useForm';
import { t } from '@/i18n/t';

type Props = {
  form: FormStore<{ email: string }>;
  inputRef: Ref<TextInput>;
  isLoading: boolean;
};

export function ChangeEmailForm({ form, inputRef, isLoading }: Props) {
  const isReady = useFormState(form, ({ isDirty, isValid }) => isDirty && isValid);
  return (
    <StyledModal>
      <IconSection Icon={Picture} title={t('changeEmail.title')} style={styles.section} />
      <Form>
        <DarkField label={t('editProfile.email')}>
          <EmailField
            field={form.field('email')}
            innerRef={inputRef}
            autoFocus={IS_IOS}
            disabled={isLoading}
          />
        </DarkField>
      </Form>
      <SubmitButton
        form={form}
        isLoading={isLoading}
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
