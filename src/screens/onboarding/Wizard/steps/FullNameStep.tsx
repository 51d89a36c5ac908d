/*
 * Asks for the first and last name, both bound to the wizard's form. The first field is handed to
 * useLateFocus, and focusing the last name calls its cancel, so that a focus still pending can't
 * pull the user back.
 */
import { t } from '@/i18n/t';
import { TEST_IDS } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { useWizardForm } from '../formContext';
import { useLateFocus } from './useLateFocus';
import { WizardStepTitle } from './WizardStepTitle';

/**
 * Spread before the other props, so a field could override one. The const assertion keeps 'words'
 * a literal type instead of a plain string.
 */
const NAME = { autoCapitalize: 'words', hasResetButton: true, enableAccessory: true } as const;

export function FullNameStep() {
  const form = useWizardForm();
  const focus = useLateFocus();
  return (
    <Form>
      <WizardStepTitle>{t('wizard.fullNameTitle')}</WizardStepTitle>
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
