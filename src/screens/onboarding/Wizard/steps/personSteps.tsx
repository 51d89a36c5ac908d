/*
 * Draws the wizard's steps about the person: the full name and the clothing type. Both take the
 * shared wizard form from context and bind their inputs to its fields, so they keep no values and
 * have no submit of their own. The name step also times its first focus through `useLateFocus`.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { CLOTHING_TYPE_OPTIONS } from '@/state/account/profileTexts';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { FormChoice } from '@/ui/Form/choiceFields';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { Title } from '@/ui/Text/Text';
import { useWizardForm } from '../formContext';
import { useLateFocus } from './useLateFocus';

function StepTitle({ children }: { children: string }) {
  return (
    <Title role="heading" style={styles.title}>
      {children}
    </Title>
  );
}

/**
 * What both name inputs share; props written after the spread would win over these.
 */
const NAME = { autoCapitalize: 'words', hasResetButton: true, enableAccessory: true } as const;

export function FullNameStep() {
  const form = useWizardForm();
  // The first name is focused after a delay. Whoever taps the last name before that cancels the
  // timer through `onFocus`, or the focus would jump back to the first name while they type.
  const focus = useLateFocus();
  return (
    <Form>
      <StepTitle>{t('wizard.fullNameTitle')}</StepTitle>
      <DarkField label={t('wizard.firstNameLabel')}>
        <FormTextField
          {...NAME}
          field={form.field('firstName')}
          innerRef={focus.input}
          autoComplete="given-name"
          submitBehavior="submit"
          testID={TEST_IDS.firstNameInput}
        />
      </DarkField>
      <DarkField label={t('wizard.lastNameLabel')}>
        <FormTextField
          {...NAME}
          field={form.field('lastName')}
          onFocus={focus.cancel}
          autoComplete="family-name"
          testID={TEST_IDS.lastNameInput}
        />
      </DarkField>
    </Form>
  );
}

/**
 * The choice is stored under the form's `gender`, though the step asks for a clothing type.
 */
export function ClothingTypeStep() {
  const form = useWizardForm();
  return (
    <>
      <StepTitle>{t('wizard.clothingTypeTitle')}</StepTitle>
      <FormChoice field={form.field('gender')} options={CLOTHING_TYPE_OPTIONS} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8, marginBottom: 24, fontSize: 16, lineHeight: 24 },
});
