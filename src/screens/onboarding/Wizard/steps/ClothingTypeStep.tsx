/*
 * Asks for the clothing type as a choice bound to the wizard form's gender field, which the step's
 * rules in FORMS make required.
 */
import { t } from '@/i18n/t';
import { CLOTHING_TYPE_OPTIONS } from '@/state/account/profileTexts';
import { FormChoice } from '@/ui/Form/FormChoice';
import { useWizardForm } from '../formContext';
import { WizardStepTitle } from './WizardStepTitle';

export function ClothingTypeStep() {
  const form = useWizardForm();
  return (
    <>
      <WizardStepTitle>{t('wizard.clothingTypeTitle')}</WizardStepTitle>
      <FormChoice field={form.field('gender')} options={CLOTHING_TYPE_OPTIONS} />
    </>
  );
}
