import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { DarkField } from '@/ui/Field/Field';
import type { Form as FormStore } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useFormState } from '@/ui/Form/useForm';
import { Title } from '@/ui/Text/Text';

type Props = {
  form: FormStore<{ name: string; surname: string }>;
  /** The names are saved with an address: without one, they can't be confirmed. */
  hasAddress: boolean;
  isLoading: boolean;
};

export function NamesForm({ form, hasAddress, isLoading }: Props) {
  const isReady = useFormState(form, ({ isValid }) => isValid) && hasAddress;
  const input = { autoCapitalize: 'words', disabled: isLoading } as const;
  return (
    <KeyboardAvoidingView style={styles.screen}>
      <BottomSheetModal style={styles.sheet}>
        <Title role="heading" style={styles.title}>
          {t('address.namesTitle')}
        </Title>
        <Form>
          <DarkField label={t('address.firstName')}>
            <FormTextField
              {...input}
              field={form.field('name')}
              autoComplete="given-name"
              placeholder={t('address.firstNamePlaceholder')}
            />
          </DarkField>
          <DarkField label={t('address.lastName')}>
            <FormTextField
              {...input}
              field={form.field('surname')}
              autoComplete="family-name"
              placeholder={t('address.lastNamePlaceholder')}
            />
          </DarkField>
        </Form>
        <SubmitButton
          form={form}
          isLoading={isLoading}
          type={isReady ? 'primary' : 'dimmedDarkDisabled'}
          fullyDisabled={!isReady}
        >
          {t('address.confirm')}
        </SubmitButton>
      </BottomSheetModal>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  sheet: { alignItems: 'stretch' },
  title: { marginBottom: 28 },
});
